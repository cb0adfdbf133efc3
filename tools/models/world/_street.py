"""A picture of a street as the runner sees it:
blender -b --factory-startup --python _street.py -- PICTURE.png Town|Jungle
"""
import math
import os
import random
import sys

import bpy
import numpy
from mathutils import Vector

numpy.bool = bool  # the importer still asks for it
picture, theme = sys.argv[sys.argv.index("--") + 1:][:2]
root = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "..", "content")
bpy.ops.wm.read_factory_settings(use_empty=True)
scene = bpy.context.scene


def surface(name, image=None, scale=1.0, glow=False):
    made = bpy.data.materials.new(name)
    made.use_nodes = True
    nodes, links = made.node_tree.nodes, made.node_tree.links
    shader = nodes["Principled BSDF"]
    shader.inputs["Roughness"].default_value, shader.inputs["Specular"].default_value = 1, 0
    if image:
        place, paint = nodes.new("ShaderNodeTexCoord"), nodes.new("ShaderNodeTexImage")
        grow = nodes.new("ShaderNodeMapping")
        grow.inputs["Scale"].default_value = (scale, scale, scale)
        grow.inputs["Location"].default_value = (0.5, 0, 0)
        paint.image = bpy.data.images.load(image)
        links.new(place.outputs["Object"], grow.inputs[0])
        links.new(grow.outputs[0], paint.inputs[0])
    else:
        paint = nodes.new("ShaderNodeVertexColor")
        paint.layer_name = "Col"
    links.new(paint.outputs[0], shader.inputs["Base Color"])
    if glow:
        light = nodes.new("ShaderNodeEmission")
        links.new(paint.outputs[0], light.inputs[0])
        links.new(light.outputs[0], nodes["Material Output"].inputs["Surface"])
    return made


paint, sky = surface("Paint"), surface("Sky", glow=True)
known = {}


def put(name, x, z, turn=0, y=0.0, size=1.0):
    """Game axes: x to the right, z ahead."""
    if name not in known:
        before = set(scene.objects)
        bpy.ops.import_scene.gltf(filepath=os.path.join(root, "Models", "World", name + ".glb"))
        known[name] = [o for o in scene.objects if o not in before]
        for o in known[name]:
            o.data.materials.clear()
            o.data.materials.append(sky if "Sky" in name else paint)
            o.data.color_attributes[0].name = "Col"
            o.rotation_mode = "XYZ"
            o.hide_render = True
    copies = {}
    for o in known[name]:
        c = o.copy()
        c.hide_render = False
        scene.collection.objects.link(c)
        copies[o] = c
        if o.parent:
            c.parent = copies[o.parent]
            c.matrix_parent_inverse = o.matrix_parent_inverse.copy()
        else:
            c.location = Vector((-x, -z, y)) + o.location
            c.rotation_euler = (0, 0, math.radians(turn))
            c.scale = (size, size, size)


def strip(x0, x1, image, scale, y=0.0):
    mesh = bpy.data.meshes.new("strip")
    mesh.from_pydata([(-x1, 30, y), (-x0, 30, y), (-x0, -400, y), (-x1, -400, y)], [], [(0, 3, 2, 1)])
    thing = bpy.data.objects.new("strip", mesh)
    mesh.materials.append(surface("strip", os.path.join(root, "Textures", "Road", image + ".png"), scale))
    scene.collection.objects.link(thing)


rnd = random.Random(4)
put(f"Sky/Sky_{theme}", 0, 0, size=8)
if theme == "Town":
    strip(-4.8, 4.8, "RoadTown", 1 / 9.6)
    for side in (-1, 1):
        strip(*sorted((side * 4.8, side * 8.0)), "Stone", 0.3, 0.05)
    strip(8, 60, "Grass", 0.2, -0.05)
    strip(-16, -8, "Sand", 0.2, -0.05)
    strip(-400, -16, "Water", 0.1, -0.1)
    right = [
        "HouseGableCream", "ShopIce", "HouseTallRose", "HouseRound", "HouseWhite", "ShopFish",
        "HouseGableMint", "HouseTallLemon", "HouseGableLilac", "ShopCafe", "HouseRoundCream", "HouseTallBlue"
    ]
    for i in range(24):
        put("Town/" + right[i % 12], 12.3, 8 + i * 7.6, -90)
        if i % 3 == 1:
            put("Town/" + ("TreeBlossom", "TreeOrange", "TreeRound")[i // 3 % 3], 7.2, 4.5 + i * 7.6)
        put("Town/Lamp", -5.6, 14 + i * 15, -90)
        put("Town/" + ("TreePalm", "BushFlower", "TreePalmSmall", "Bench", "FlowerBed")[i % 5], -7, 8 + i * 7,
            -90)
    for i in range(40):
        put("Town/Railing", -8.2, 2 + i * 4)
    for name, x, z, turn in (("Beach", -12, 22, 30), ("BeachHut", -12, 34, -70), ("BeachHutPink", -12.4, 38,
                                                                                  -70), ("Boat", -28, 60, 30),
                             ("BoatBlue", -48, 90, -20), ("Lighthouse", -34, 120, 0), ("Beach", -13, 52, 0)):
        put("Town/" + name, x, z, turn)
    put("Town/Balloon", -16, 75, y=22)
    put("Town/Windmill", 30, 150, size=1.6)
    put("Town/Bunting", 0, 21)
    put("Town/TownGate", 0, 62)
    put("Town/FerrisWheel", -26, 62, 25)
    put("Town/FarHills", 60, 330)
    put("Town/FarCity", 60, 270, -10)
    put("Town/FarIsland", -110, 300)
else:
    strip(-4.8, 4.8, "RoadJungle", 1 / 9.6)
    for side in (-1, 1):
        strip(*sorted((side * 4.8, side * 60.0)), "Grass", 0.2, -0.05)
    trees = ["TreeCanopy", "TreePalm", "TreeCanopyTeal", "Banana", "TreeCanopyPink"]
    small = [
        "Fern", "BigLeaf", "Mushrooms", "Bush", "Flower", "Rocks", "Crystals", "FernBlue", "MushroomsBlue",
        "Drums"
    ]
    for i in range(36):
        for side in (-1, 1):
            put("Jungle/" + rnd.choice(trees), side * (12 + rnd.uniform(0, 7)), 6 + i * 6,
                rnd.uniform(0, 360))
            put("Jungle/" + rnd.choice(small), side * rnd.uniform(6, 8.5), 5 + i * 4, rnd.uniform(-30, 30))
    for name, x, z, turn in (("Hut", 11, 22, -60), ("HutTall", -12, 40, 60), ("Statue", -8, 16, 35),
                             ("Arch", 0, 52, 0), ("Totem", 7, 14, -20), ("Pillar", 6.5, 30, 0),
                             ("PillarBroken", -6.5, 27, 0), ("Waterfall", -16, 70, 50),
                             ("Temple", 22, 85, -40), ("Torch", 5.6, 20, 0), ("Torch", -5.6, 20,
                                                                              0), ("Arch", 0, 110, 0)):
        put("Jungle/" + name, x, z, turn)
    put("Jungle/VineBridge", 0, 26)
    put("Jungle/FarJungle", 0, 240)
    put("Jungle/FarVolcano", -60, 330)
    put("Jungle/FarHills", 30, 340)

for z in range(5):
    put("Pickups/Coin", -3, 10 + 2 * z)
    put("Pickups/Coin", 0, 24 + 2 * z, y=2.2 if z > 1 else 0)
for name, lane, z in (("BarrierLow" if theme == "Town" else "BarrierLog", 0,
                       14), ("BarHigh" if theme == "Town" else "BarHighJungle", 1,
                             18), ("Truck" if theme == "Town" else "RuinBlock", -1, 34),
                      ("TruckRamp" if theme == "Town" else "RuinRamp", -1, 27.5), ("KillerBlock", 1, 30),
                      ("SpeedPad", 0, 9), ("FenceStriped", 0, 38), ("Crate", 1, 40), ("BusOncoming", 1, 58)):
    put("Obstacles/" + name, lane * 3, z)
put("Pickups/Magnet", 3, 12)

world = bpy.data.worlds.new("World")
scene.world = world
world.use_nodes = True
world.node_tree.nodes["Background"].inputs[0].default_value = (0.7, 0.84, 1, 1)
world.node_tree.nodes["Background"].inputs[1].default_value = 0.8
sun = bpy.data.objects.new("Sun", bpy.data.lights.new("Sun", "SUN"))
sun.data.energy, sun.data.angle, sun.data.color = 2.8, 0.05, (1, 0.94, 0.82)
sun.rotation_euler = (math.radians(-38), math.radians(-30), 0)
scene.collection.objects.link(sun)
for o in scene.objects:
    if o.type == "MESH" and o.data.materials and o.data.materials[0] == sky:
        o.visible_shadow = o.visible_diffuse = False

camera = bpy.data.objects.new("Camera", bpy.data.cameras.new("Camera"))
camera.data.clip_end, camera.data.angle = 3000, math.radians(70)
camera.location = (0, 3, 4.6)
camera.rotation_euler = (math.radians(80), 0, math.pi)
scene.collection.objects.link(camera)
scene.camera = camera
scene.render.resolution_x, scene.render.resolution_y = 720, 1280
scene.render.engine = "CYCLES"
scene.cycles.samples, scene.cycles.use_denoising, scene.cycles.max_bounces = 16, False, 2
scene.render.threads_mode, scene.render.threads = "FIXED", 3
scene.view_settings.view_transform = "Standard"
scene.render.filepath = os.path.abspath(picture)
bpy.ops.render.render(write_still=True)
