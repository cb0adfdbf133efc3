"""What the queen throws: a lump of red amber with a spark in it."""
import os
import sys

sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from _hornet import *

lump = rock(0.46, 0.46, 0.46, seed=5, detail=2, rough=0.10).paint(lambda v: mix("A3124E", "FF5FB0", (v.z + 0.4) / 0.8), glow=True)
shards = [rock(0.17, seed=n, detail=1, rough=0.2).move(*(0.44 * c for c in d)).paint("FFC0E8", glow=True)
          for n, d in enumerate([(0.8, 0.5, 0.3), (-0.7, 0.2, 0.7), (0.1, -0.9, 0.4), (-0.3, 0.6, -0.7), (0.5, -0.3, -0.8)])]
build("Amber", [lump] + shards, light=0.5)
export("Bosses/Amber")
