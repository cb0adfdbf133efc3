"""Takes a picture of a finished model, to judge it by eye:

    blender -b --factory-startup -P tools/models/look.py -- NAME OUT.png [CLIP ...]

Without clips: the model from several sides, big and at phone size. With clips: a row of moments for each,
from behind and above, then from the side. CLIP:front shows that row from the front instead.
"""
import math
import os
import sys

import bpy
import numpy
from mathutils import Euler, Matrix, Vector

numpy.bool = bool  # the glTF importer of Blender 3.4 still asks for it

name, out, *clips = sys.argv[sys.argv.index("--") + 1 :]
bpy.ops.wm.read_factory_settings(use_empty=True)
scene = bpy.context.scene
scene.render.fps = 30
models = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "content", "Models")
bpy.ops.import_scene.gltf(filepath=os.path.join(models, name + ".glb"))
rig = next((o for o in scene.objects if o.type == "ARMATURE"), None)
things = [o for o in scene.objects if o.type == "MESH" and o.data.color_attributes]
source = list(scene.objects)
for thing in things:
    thing.data.color_attributes.active_color_index = 0

if rig and rig.animation_data:
    for track in rig.animation_data.nla_tracks:
        track.mute = True


def show(clip, frame):
    if rig:
        rig.animation_data_create()
        for bone in rig.pose.bones:
            bone.matrix_basis = Matrix()
        rig.animation_data.action = None
        if clip:
            names = [a.name for a in bpy.data.actions]
            action = next(n for n in names if n == clip or n.startswith(clip + "_" + rig.name))
            rig.animation_data.action = bpy.data.actions[action]
    scene.frame_set(frame)
    bpy.context.view_layer.update()


def stamp(x, z, view, size=1.0, centre=None):
    """Leaves a still copy of the model as it stands now."""
    graph = bpy.context.evaluated_depsgraph_get()
    turn = Euler([math.radians(a) for a in view]).to_matrix().to_4x4()
    heights = []
    for thing in things:
        mesh = bpy.data.meshes.new_from_object(thing.evaluated_get(graph))
        heights += [(thing.matrix_world @ v.co).z for v in mesh.vertices]
        mesh.transform(turn @ Matrix.Translation(-centre) @ thing.matrix_world)
        mesh.transform(Matrix.Translation((x, 0, z)) @ Matrix.Scale(size, 4))
        copy = bpy.data.objects.new("still", mesh)
        scene.collection.objects.link(copy)
    return min(heights), max(heights)


show(None, 0)
corners = [t.matrix_world @ Vector(c) for t in things for c in t.bound_box]
low = Vector([min(c[i] for c in corners) for i in range(3)])
high = Vector([max(c[i] for c in corners) for i in range(3)])
cell = max(high - low) * 1.25
middle = (low + high) / 2

views = {"behind": (-20, 0, 180), "side": (0, 0, -90), "front": (10, 0, 0)}
if clips:
    columns, row = 8, 0
    for word in clips:
        clip, _, only = word.partition(":")
        show(clip, 0)
        last = rig.animation_data.action.frame_range[1]
        for view in [only] if only else ["behind", "side"]:
            spans = []
            for column in range(columns):
                show(clip, round(last * column / (columns - 1)))
                spans.append(stamp(column * cell, -row * cell, views[view], 1, middle))
            row += 1
        print("%s: %.2f s, heights" % (clip, last / 30), "  ".join("%.2f-%.2f" % span for span in spans))
    width, height = columns, row
else:
    for i, view in enumerate([(8, 0, 0), (8, 0, 40), (0, 0, -90), (-25, 0, 180), (-25, 0, 145)]):
        stamp(i * cell, 0, view, 1, middle)
    for i, view in enumerate([(-25, 0, 180), (10, 0, 0), (-25, 0, 145), (10, 0, 35)]):
        stamp((i + 0.5) * cell * 0.3 - cell * 0.5, -cell * 0.65, view, 0.2, middle)
    width, height = 5, 1.35

for thing in source:
    thing.hide_render = True
camera = bpy.data.objects.new("Camera", bpy.data.cameras.new("Camera"))
scene.collection.objects.link(camera)
camera.data.type, camera.data.ortho_scale = "ORTHO", max(width, height) * cell
camera.location = ((width - 1) / 2 * cell, -50, -(height - 1) / 2 * cell)
camera.rotation_euler = (math.pi / 2, 0, 0)
scene.camera = camera
world = bpy.data.worlds.new("World")
world.color = (0.25, 0.29, 0.39)
scene.world = world
scene.render.engine = "BLENDER_WORKBENCH"
scene.display.shading.light = "FLAT"
scene.display.shading.color_type = "VERTEX"
scene.display.shading.show_backface_culling = True
scene.display.shading.show_object_outline = False
scene.display.shading.background_type = "WORLD"
scene.display.render_aa = "16"
scene.view_settings.view_transform = "Standard"
scale = 1900 / max(width, height)
scene.render.resolution_x, scene.render.resolution_y = round(width * scale), round(height * scale)
scene.render.filepath = os.path.abspath(out)
bpy.ops.render.render(write_still=True)
