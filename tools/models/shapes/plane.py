"""One unit square, seen and felt from above only: roofs that one runs on and passes from below and beside."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
from lib import *

build("Plane", [Part([(-0.5, -0.5, 0), (0.5, -0.5, 0), (0.5, 0.5, 0), (-0.5, 0.5, 0)], [(0, 1, 2, 3)]).paint("white")])
export("Plane")
