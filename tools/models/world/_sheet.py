"""A picture of models as the runner sees them:
blender -b --factory-startup --python _sheet.py -- PICTURE.png MODEL.glb..."""
import math
import os
import sys

import bpy
import numpy
from mathutils import Vector

numpy.bool = bool  # the importer still asks for it
picture, *files = sys.argv[sys.argv.index("--") + 1:]
bpy.ops.wm.read_factory_settings(use_empty=True)
scene = bpy.context.scene

paint = bpy.data.materials.new("Paint")
paint.use_nodes = True
nodes, links = paint.node_tree.nodes, paint.node_tree.links
colour = nodes.new("ShaderNodeVertexColor")
colour.layer_name = "Col"
shader = nodes["Principled BSDF"]
shader.inputs["Roughness"].default_value = 1
shader.inputs["Specular"].default_value = 0
links.new(colour.outputs["Color"], shader.inputs["Base Color"])
# Back faces are not drawn, as in the game.
side, clear, choice = (nodes.new("ShaderNode" + kind)
                       for kind in ("NewGeometry", "BsdfTransparent", "MixShader"))
links.new(side.outputs["Backfacing"], choice.inputs[0])
links.new(shader.outputs[0], choice.inputs[1])
links.new(clear.outputs[0], choice.inputs[2])
links.new(choice.outputs[0], nodes["Material Output"].inputs["Surface"])

cells = []
for file in files:
    before = set(scene.objects)
    bpy.ops.import_scene.gltf(filepath=file)
    new = [o for o in scene.objects if o not in before]
    bpy.context.view_layer.update()
    corners = []
    for o in new:
        if o.type == "MESH":
            o.data.materials.clear()
            o.data.materials.append(paint)
            o.data.color_attributes[0].name = "Col"
            corners += [o.matrix_world @ Vector(c) for c in o.bound_box]
    lo = Vector([min(c[i] for c in corners) for i in range(3)])
    hi = Vector([max(c[i] for c in corners) for i in range(3)])
    cells.append((os.path.basename(file)[:-4], [o for o in new if not o.parent], lo, hi))

# Rows of about equal length, low ones in front.
gap = 1.0
total = sum(hi.x - lo.x + gap for _, _, lo, hi in cells)
area = sum((hi.x - lo.x + gap) * (hi.y - lo.y + (hi.z - lo.z) * 1.2 + gap) for _, _, lo, hi in cells)
width = max(math.sqrt(area * 1.7), max(hi.x - lo.x for _, _, lo, hi in cells))
x = y = deep = 0.0
right = 0
ink = bpy.data.materials.new("Ink")
ink.diffuse_color = (0, 0, 0, 1)
ink.use_nodes = True
ink.node_tree.nodes["Principled BSDF"].inputs["Base Color"].default_value = (0.02, 0.02, 0.05, 1)
rows, row = [], []
for cell in cells:
    w = cell[3].x - cell[2].x + gap
    if row and x + w > width:
        rows.append(row)
        row, x = [], 0.0
    row.append(cell)
    x += w
rows.append(row)
y = 0.0
for row in rows:
    x = 0.0
    y -= max(hi.y for _, _, _, hi in row) - 0.0
    for name, objects, lo, hi in row:
        for o in objects:
            o.location += Vector((-x - hi.x, y, 0))
        text = bpy.data.curves.new(name, "FONT")
        text.body, text.size = name, 0.045 * width**0.8 * 0.45
        label = bpy.data.objects.new(name, text)
        label.location = (-x, y + hi.y + 0.2 + text.size, 0.03)
        label.rotation_euler = (0, 0, math.pi)
        text.materials.append(ink)
        scene.collection.objects.link(label)
        x += hi.x - lo.x + gap
        right = max(right, x)
    y -= max((hi.z - min(0, lo.z)) * 1.15 - lo.y for _, _, lo, hi in row) + gap
bpy.ops.mesh.primitive_plane_add(size=2000, location=(0, 0, -0.02))
ground = bpy.data.materials.new("Ground")
ground.use_nodes = True
ground.node_tree.nodes["Principled BSDF"].inputs["Base Color"].default_value = (0.26, 0.29, 0.38, 1)
bpy.context.object.data.materials.append(ground)

world = bpy.data.worlds.new("World")
scene.world = world
world.use_nodes = True
world.node_tree.nodes["Background"].inputs[0].default_value = (0.62, 0.78, 1, 1)
world.node_tree.nodes["Background"].inputs[1].default_value = 0.75
sun = bpy.data.objects.new("Sun", bpy.data.lights.new("Sun", "SUN"))
sun.data.energy, sun.data.angle, sun.data.color = 2.6, 0.1, (1, 0.95, 0.85)
sun.rotation_euler = (math.radians(-42), math.radians(-25), 0)
scene.collection.objects.link(sun)

tilt = math.radians(40)
height = -y * math.sin(tilt) + 2
camera = bpy.data.objects.new("Camera", bpy.data.cameras.new("Camera"))
camera.data.type = "ORTHO"
camera.data.clip_end = 5000
aim = Vector((-right / 2, y / 2, 0))
camera.location = aim + Vector((0, math.cos(tilt), math.sin(tilt))) * 500
camera.rotation_euler = (math.pi / 2 - tilt, 0, math.pi)
scene.collection.objects.link(camera)
scene.camera = camera
across = right + 1.5
tall = (-y + 2) * math.sin(tilt) + max(hi.z for _, _, _, hi in cells[:1]) * 0.3 + 1
scene.render.resolution_x = 1400
scene.render.resolution_y = max(300, min(1400, int(1400 * tall / across)))
camera.data.ortho_scale = max(across, tall * 1400 / scene.render.resolution_y) if tall < across else tall
scene.render.engine = "CYCLES"
scene.cycles.samples = 12
scene.cycles.use_denoising = False
scene.cycles.max_bounces = 2
scene.cycles.transparent_max_bounces = 16
scene.render.threads_mode, scene.render.threads = "FIXED", 3
scene.view_settings.view_transform = "Standard"
scene.render.filepath = os.path.abspath(picture)
bpy.ops.render.render(write_still=True)
