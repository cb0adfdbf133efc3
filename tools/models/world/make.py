"""Writes the world's models: blender -b --factory-startup --python make.py [-- PART_OF_A_NAME...]"""
import importlib
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path += [here, os.path.join(here, "..")]
import lib
from _parts import make

only = sys.argv[sys.argv.index("--") + 1:] if "--" in sys.argv else []
for folder in ("Obstacles", "Pickups", "Town", "Jungle", "Sky"):
    if not os.path.exists(os.path.join(here, f"_{folder.lower()}.py")): continue
    source = importlib.import_module("_" + folder.lower())
    for name, draw in source.MODELS.items():
        path = f"World/{folder}/{name}"
        if only and not any(word in path for word in only):
            continue
        shape = draw()
        make(name, shape, **getattr(source, "LIGHT", {}).get(name, {}))
        lib.export(path)
        size = os.path.getsize(os.path.join(lib.CONTENT, path + ".glb"))
        print(f"{path}: {shape.triangles()} triangles, {size / 1024:.0f} KB")
