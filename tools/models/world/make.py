"""Writes the world's models, road surfaces and clouds:
blender -b --factory-startup --python make.py [-- PART_OF_A_NAME...]
"""
import importlib
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path += [here, os.path.join(here, "..")]
import _textures
import lib
from _parts import make

only = sys.argv[sys.argv.index("--") + 1:] if "--" in sys.argv else []


def wanted(path):
    return not only or any(word in path for word in only)


for name, paint in _textures.PICTURES.items():
    if wanted("Textures/" + name):
        file = os.path.join(lib.CONTENT, "..", "Textures", name + ".png")
        os.makedirs(os.path.dirname(file), exist_ok=True)
        _textures.save(file, paint(), 160 if "Sky" in name or "Rainbow" in name else 64)
        print(f"Textures/{name}: {os.path.getsize(file) / 1024:.0f} KB")

for folder in ("Obstacles", "Pickups", "Town", "Jungle", "Rainbow", "Skills", "Thrown", "Weapons", "Gear", "Bags", "Wings", "Title",
               "Flight", "Stage", "Race", "Map", "Fish", "Plays", "Animals", "Surprises"):
    source = importlib.import_module("_" + folder.lower())
    for name, draw in source.MODELS.items():
        path = f"World/{folder}/{name}"
        if not wanted(path):
            continue
        shape = draw()
        make(name, shape, **getattr(source, "LIGHT", {}).get(name, {}))
        lib.export(path)
        size = os.path.getsize(os.path.join(lib.CONTENT, path + ".glb"))
        print(f"{path}: {shape.triangles()} triangles, {size / 1024:.0f} KB")
