"""The island of the playground scene: ground, plaza, terrace with steps and ramp, pier, sea."""
import math
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
import bpy
from lib import *

# Places are the game's: x to the right, z ahead, y up.
SHORE = 24
MOUND, MOUND_WIDTH, MOUND_HEIGHT = (-13.5, 3), 7, 2.6


def soft(t):
    t = min(1, max(0, t))
    return t * t * (3 - 2 * t)


def shore(angle):
    return SHORE + 1.1 * math.sin(3 * angle + 1) + 0.7 * math.sin(5 * angle)


def height(x, z):
    away = math.hypot(x - MOUND[0], z - MOUND[1]) / MOUND_WIDTH
    mound = MOUND_HEIGHT * (0.5 + 0.5 * math.cos(math.pi * away)) if away < 1 else 0
    edge = math.hypot(x, z) - shore(math.atan2(x, z))
    return mound - 3 * soft((edge + 1) / 10)


def disc(radii, height_at, count=56):
    """A round net of ground, seen from above."""
    verts = [(0, 0, height_at(0, 0))]
    for radius in radii:
        for i in range(count):
            angle = 2 * math.pi * i / count
            r = radius(angle) if callable(radius) else radius
            x, z = r * math.sin(angle), r * math.cos(angle)
            verts.append((-x, -z, height_at(x, z)))
    faces = [(0, 1 + (i + 1) % count, 1 + i) for i in range(count)]
    for ring in range(len(radii) - 1):
        a = 1 + ring * count
        for i in range(count):
            j = (i + 1) % count
            faces.append((a + i, a + j, a + count + j, a + count + i))
    part = Part(verts, faces, smooth=True)
    return part.flip() if part.normal(0).z < 0 else part


def block(x0, x1, z0, z1, top, bottom=-0.6, bevel=0.05):
    part = box(x1 - x0, z1 - z0, top - bottom, bevel=bevel)
    return part.move(-(x0 + x1) / 2, -(z0 + z1) / 2, (top + bottom) / 2)


def surface(name, parts, material, light=0.7):
    """A mesh whose texture lies flat on it, one repeat a metre; the material sets the real size."""
    thing = build(name, parts, reach=0.8, light=light)
    made = bpy.data.materials.get(material) or bpy.data.materials.new(material)
    made.use_backface_culling = True
    thing.data.materials[0] = made
    spots = thing.data.uv_layers.new(name="UV").data
    for face in thing.data.polygons:
        n = face.normal
        for loop in face.loop_indices:
            v = thing.data.vertices[thing.data.loops[loop].vertex_index].co
            spots[loop].uv = (v.x, v.y) if abs(n.z) > 0.5 else (v.y, v.z) if abs(n.x) > abs(n.y) else (v.x, v.z)


def steps():
    """Ten steps from the west up to the terrace."""
    return [block(4.5 + i * 0.35, 8.1, 6.5, 9.5, 0.24 * (i + 1), bevel=0.03) for i in range(10)]


def ramp():
    outline = [(-1.5, 0), (4.6, 0), (4.6, 2.4)]  # along z, height
    loop = [[(-x, -z, y) for z, y in outline] for x in (13, 16)]
    part = rings(loop, smooth=False)
    return part if part.normal(1).dot(Vector((0, 0, 1))) >= 0 else part.flip()


def planks(x0, x1, z0, z1, top, count):
    width = (x1 - x0) / count
    return [block(x0 + i * width, x0 + (i + 1) * width - 0.06, z0, z1, top, top - 0.14, bevel=0.02) for i in range(count)]


def posts(places, top):
    return [cylinder(0.14, top + 3, 8, bevel=0.03).move(-x, -z, -3) for x, z in places]


grass = [shore_at for shore_at in (2, 4, 6, 8, 10, 12, 14, 16, 18, 20, 22)] + [lambda a: shore(a)]
surface("Ground", [disc(grass, height)], "Playground/Grass", light=0)
beach = disc([lambda a, d=d: shore(a) + d for d in (0, 1.5, 3, 5, 7, 9.5)], height)
beach.cut(lambda centre, normal: math.hypot(centre.x, centre.y) < SHORE - 2.5)
surface("Beach", [beach], "Playground/Sand", light=0)
surface("Sea", [disc([20, 40, 80, 160, 400], lambda x, z: -0.75, 40)], "Playground/Sea", light=0)

stones = [(4.9, 5.3), (3.4, -8.6), (-6.8, -2.4), (-8.3, -3.6), (-10, -4.4), (-11.8, -5), (-13.7, -5.4)]
pavement = [cylinder(6.6, 0.5, 40, bevel=0.05, smooth=False).move(0, 0, -0.42)]
pavement += [block(-1.6, 1.6, -17, -6.3, 0.07), block(-1.4, 1.4, 6.3, 12.6, 0.07)]
pavement += [cylinder(0.62, 0.4, 9, bevel=0.05, smooth=False).turn(0, 0, i * 40).move(-x, -z, -0.33) for i, (x, z) in enumerate(stones)]
surface("Pavement", pavement, "Playground/Brick")

surface("Terrace", [block(8, 16.5, 4.5, 12, 2.4), *steps()], "Playground/Stone")
wood = [ramp(), *planks(-36, -20, -7.5, -4.5, 0.12, 22)]
wood += posts([(x, z) for x in (-35.6, -31, -26.5, -22) for z in (-7.5, -4.5)], 0.7)
surface("Wood", wood, "Playground/Wood")

# What the second camera sees is shown on it.
frame = [box(5.2, 0.3, 3.1, bevel=0.08).paint("night").move(0, 0, 2.55)]
frame += [cylinder(0.16, 1.3, 8).paint("night").move(x, 0, 0) for x in (-1.9, 1.9)]
build("Frame", frame)
screen = Part([(-2.4, 0.16, 1.2), (2.4, 0.16, 1.2), (2.4, 0.16, 3.9), (-2.4, 0.16, 3.9)], [(1, 0, 3, 2)])
build("Screen", [screen], light=0)
picture = bpy.data.objects["Screen"].data
picture.materials[0] = bpy.data.materials.new("Playground/Screen")
spots = picture.uv_layers.new(name="UV").data
for loop in picture.loops:
    v = picture.vertices[loop.vertex_index].co
    spots[loop.index].uv = ((2.4 - v.x) / 4.8, (v.z - 1.2) / 2.7)
export("../Playground/Island", textured=True)
