"""Shapes, colours, bones and clips for the models, made in Blender without a window.

A model script begins with

    import os, sys
    sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), ".."))
    from lib import *

and goes: shapes -> paint -> join -> build -> export. Example:

    crate = box(1, 1, 1, bevel=0.06).move(0, 0, 0.5).paint("brown")
    lid = box(1.1, 1.1, 0.1, bevel=0.03).move(0, 0, 1.05).paint("yellow")
    build("Crate", [crate, lid])
    export("Crate")                         # content/Models/Crate.glb

Blender's axes: z up, the front looks along -y, the model's own right hand is at -x. Units are metres.
Several build() calls before one export() give several meshes in one file.
"""
import json
import math
import os
import random
import struct

import bmesh
import bpy
from mathutils import Euler, Matrix, Quaternion, Vector
from mathutils.bvhtree import BVHTree

FPS = 30
CONTENT = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "content", "Models")

PALETTE = {
    "sky": "6EC6FF",
    "blue": "1F4E9E",
    "sea": "2BB7C9",
    "grass": "7BD34F",
    "leaf": "2F9E58",
    "sand": "F7DFA3",
    "road": "8A93A8",
    "edge": "F4F1E8",
    "white": "FFF8EC",
    "yellow": "FFC93C",
    "orange": "FF8A3D",
    "red": "F2545B",
    "pink": "FF8FB1",
    "purple": "7A5CE0",
    "night": "232B5D",
    "brown": "9A6B43",
    "ink": "2A2F45",
}


# ---------------------------------------------------------------- colours


def colour(value):
    """A palette name, "RRGGBB", or a linear (r, g, b) -> linear Vector."""
    if not isinstance(value, str):
        return Vector(value)
    digits = PALETTE.get(value, value)
    parts = [int(digits[i : i + 2], 16) / 255 for i in (0, 2, 4)]
    return Vector([c / 12.92 if c <= 0.04045 else ((c + 0.055) / 1.055) ** 2.4 for c in parts])


def mix(a, b, share):
    """Between two colours; share 0 is the first."""
    return colour(a).lerp(colour(b), min(1, max(0, share)))


# ---------------------------------------------------------------- shapes


class Part:
    """A piece of mesh. Every operation changes it and returns it, so they chain; copy() first to keep it."""

    def __init__(self, verts, faces, smooth=False):
        self.verts = [Vector(v) for v in verts]
        self.faces = [tuple(f) for f in faces]
        self.smooth = [smooth] * len(self.faces)
        self.glow = [False] * len(self.faces)
        self.colours = [[colour("white")] * len(f) for f in self.faces]
        self.weights = [{} for _ in self.verts]

    def copy(self):
        other = Part(self.verts, self.faces)
        other.smooth, other.glow = list(self.smooth), list(self.glow)
        other.colours = [list(c) for c in self.colours]
        other.weights = [dict(w) for w in self.weights]
        return other

    def apply(self, matrix):
        self.verts = [matrix @ v for v in self.verts]
        return self.flip() if matrix.determinant() < 0 else self

    def move(self, x=0, y=0, z=0):
        return self.apply(Matrix.Translation((x, y, z)))

    def turn(self, x=0, y=0, z=0):
        """Degrees about the origin: first x, then y, then z."""
        return self.apply(Euler([math.radians(a) for a in (x, y, z)]).to_matrix().to_4x4())

    def size(self, x=1, y=None, z=None):
        y, z = (x if y is None else y), (x if z is None else z)
        return self.apply(Matrix.Diagonal((x, y, z, 1)))

    def shape(self, function):
        """Moves every vertex: function(Vector) -> Vector."""
        self.verts = [Vector(function(v.copy())) for v in self.verts]
        return self

    def flip(self):
        """Turns the surface inside out."""
        self.faces = [tuple(reversed(f)) for f in self.faces]
        self.colours = [list(reversed(c)) for c in self.colours]
        return self

    def centre(self, face):
        return sum((self.verts[i] for i in self.faces[face]), Vector()) / len(self.faces[face])

    def normal(self, face):
        loop = [self.verts[i] for i in self.faces[face]]
        total = Vector()
        for a, b in zip(loop, loop[1:] + loop[:1]):
            total += a.cross(b)
        return total.normalized()

    def paint(self, value, where=None, glow=False):
        """One colour, or function(vertex) -> colour.

        where(centre, normal) picks faces; glow keeps light and shade off them.
        """
        for i, face in enumerate(self.faces):
            if where and not where(self.centre(i), self.normal(i)):
                continue
            self.glow[i] = glow
            self.colours[i] = [colour(value(self.verts[v]) if callable(value) else value) for v in face]
        return self

    def flat(self):
        self.smooth = [False] * len(self.faces)
        return self

    def round(self):
        self.smooth = [True] * len(self.faces)
        return self

    def weigh(self, bones):
        """A bone's name, or function(vertex) -> {bone: weight}."""
        self.weights = [dict(bones(v)) if callable(bones) else {bones: 1.0} for v in self.verts]
        return self

    def mirror(self):
        """A copy on the other side (x negated); weights change between ...L and ...R."""
        other = self.copy().apply(Matrix.Diagonal((-1, 1, 1, 1)))
        swap = {"L": "R", "R": "L"}
        other.weights = [
            {b[:-1] + swap[b[-1]] if b[-1] in swap else b: w for b, w in ws.items()} for ws in other.weights
        ]
        return other

    def both(self):
        """This piece and its mirror image."""
        return join(self, self.mirror())

    def cut(self, where):
        """Drops the faces for which where(centre, normal) holds."""
        keep = [i for i in range(len(self.faces)) if not where(self.centre(i), self.normal(i))]
        used = sorted({v for i in keep for v in self.faces[i]})
        place = {v: n for n, v in enumerate(used)}
        self.faces = [tuple(place[v] for v in self.faces[i]) for i in keep]
        self.smooth, self.glow = [self.smooth[i] for i in keep], [self.glow[i] for i in keep]
        self.colours = [self.colours[i] for i in keep]
        self.verts, self.weights = [self.verts[v] for v in used], [self.weights[v] for v in used]
        return self

    def triangles(self):
        return sum(len(f) - 2 for f in self.faces)


def join(*parts):
    """Several pieces (or lists of pieces) as one."""
    whole = Part([], [])
    for part in parts:
        if isinstance(part, (list, tuple)):
            part = join(*part)
        base = len(whole.verts)
        whole.verts += [v.copy() for v in part.verts]
        whole.faces += [tuple(i + base for i in f) for f in part.faces]
        whole.smooth += part.smooth
        whole.glow += part.glow
        whole.colours += [list(c) for c in part.colours]
        whole.weights += [dict(w) for w in part.weights]
    return whole


def _from_bmesh(bm, smooth=False):
    bm.verts.index_update()
    part = Part([v.co for v in bm.verts], [[v.index for v in f.verts] for f in bm.faces], smooth)
    bm.free()
    return part


def bevelled(part, width, segments=1, angle=30):
    """The part with its edges sharper than the angle bevelled. Call before paint and weigh."""
    bm = bmesh.new()
    verts = [bm.verts.new(v) for v in part.verts]
    for f in part.faces:
        bm.faces.new([verts[i] for i in f])
    bm.normal_update()
    edges = [e for e in bm.edges if len(e.link_faces) == 2 and e.calc_face_angle() > math.radians(angle)]
    bmesh.ops.bevel(
        bm, geom=edges, offset=width, segments=segments, profile=0.5, affect="EDGES", clamp_overlap=True
    )
    return _from_bmesh(bm, part.smooth[0] if part.smooth else False)


def box(x, y, z, bevel=0, segments=1):
    """Centred on the origin."""
    x, y, z = x / 2, y / 2, z / 2
    verts = [
        (-x, -y, -z),
        (x, -y, -z),
        (x, y, -z),
        (-x, y, -z),
        (-x, -y, z),
        (x, -y, z),
        (x, y, z),
        (-x, y, z),
    ]
    faces = [(0, 3, 2, 1), (4, 5, 6, 7), (0, 1, 5, 4), (1, 2, 6, 5), (2, 3, 7, 6), (3, 0, 4, 7)]
    part = Part(verts, faces)
    return bevelled(part, bevel, segments) if bevel else part


def rings(loops, closed_start=True, closed_end=True, smooth=True):
    """A skin over loops of points, all of one length, each counter-clockwise seen from the end's side."""
    count = len(loops[0])
    verts = [p for loop in loops for p in loop]
    faces = []
    for r in range(len(loops) - 1):
        for i in range(count):
            j = (i + 1) % count
            faces.append((r * count + i, r * count + j, (r + 1) * count + j, (r + 1) * count + i))
    for closed, ring, turn in ((closed_start, 0, True), (closed_end, len(loops) - 1, False)):
        if closed:
            loop = [ring * count + i for i in range(count)]
            faces.append(tuple(reversed(loop)) if turn else tuple(loop))
    return Part(verts, faces, smooth)


def lathe(profile, segments=12, smooth=True):
    """Turned about z. profile: (radius, z) from the bottom up; a radius of 0 closes with a point."""
    verts, loops = [], []
    for radius, z in profile:
        if radius < 1e-6:
            loops.append([len(verts)])
            verts.append((0, 0, z))
            continue
        loops.append(list(range(len(verts), len(verts) + segments)))
        angles = [2 * math.pi * i / segments for i in range(segments)]
        verts += [(radius * math.cos(a), radius * math.sin(a), z) for a in angles]
    faces = []
    for low, high in zip(loops, loops[1:]):
        for i in range(segments):
            j = (i + 1) % segments
            if len(low) == 1 and len(high) == 1:
                continue
            if len(low) == 1:
                faces.append((low[0], high[j], high[i]))
            elif len(high) == 1:
                faces.append((low[i], low[j], high[0]))
            else:
                faces.append((low[i], low[j], high[j], high[i]))
    if len(loops[0]) > 1:
        faces.append(tuple(reversed(loops[0])))
    if len(loops[-1]) > 1:
        faces.append(tuple(loops[-1]))
    return Part(verts, faces, smooth)


def cylinder(radius, height, segments=12, bevel=0, top=None, smooth=True):
    """Stands on the ground. top: another radius at the top (0: a cone)."""
    top = radius if top is None else top
    if not bevel:
        return lathe([(radius, 0), (top, height)], segments, smooth)
    return lathe(
        [(radius - bevel, 0), (radius, bevel), (top, height - bevel), (max(0, top - bevel), height)],
        segments,
        smooth,
    )


def ball(x, y=None, z=None, segments=12, layers=8, smooth=True):
    """Radii; centred on the origin."""
    y, z = (x if y is None else y), (x if z is None else z)
    profile = [(math.sin(math.pi * i / layers), -math.cos(math.pi * i / layers)) for i in range(layers + 1)]
    profile[0], profile[-1] = (0, -1), (0, 1)
    return lathe(profile, segments, smooth).size(x, y, z)


def rock(x, y=None, z=None, seed=1, detail=2, rough=0.15):
    """A lumpy flat-shaded ball: stones, bushes, tree crowns."""
    y, z = (x if y is None else y), (x if z is None else z)
    bm = bmesh.new()
    bmesh.ops.create_icosphere(bm, subdivisions=detail, radius=1)
    part = _from_bmesh(bm)
    chance = random.Random(seed)
    part.verts = [v * (1 + chance.uniform(-rough, rough)) for v in part.verts]
    return part.size(x, y, z)


def prism(outline, height, bevel=0, segments=1, smooth=False):
    """A flat outline [(x, y)], counter-clockwise seen from above, raised along z from 0."""
    count = len(outline)
    verts = [(x, y, 0) for x, y in outline] + [(x, y, height) for x, y in outline]
    faces = [tuple(reversed(range(count))), tuple(range(count, 2 * count))]
    faces += [(i, (i + 1) % count, (i + 1) % count + count, i + count) for i in range(count)]
    part = Part(verts, faces, smooth)
    return bevelled(part, bevel, segments) if bevel else part


def tube(path, segments=8, smooth=True, side=(1, 0, 0), ends=(True, True), square=0, closed=False):
    """A limb, horn, tuft, pipe or ribbon along path: [(point, radius)] or [(point, (across, through))].

    "across" lies along side as well as the path allows. A radius of 0 at an end makes a point.
    square 0 is an ellipse, towards 1 it becomes a box. closed: the path runs into its own start, as a ring.
    """
    points = [Vector(p) for p, _ in path]
    last = len(points) - 1
    loops = []
    for i, (_, radius) in enumerate(path):
        across, through = radius if isinstance(radius, (tuple, list)) else (radius, radius)
        before, after = (i - 1, (i + 1) % len(points)) if closed else (max(i - 1, 0), min(i + 1, last))
        along = (points[after] - points[before]).normalized()
        x = (Vector(side) - along * along.dot(Vector(side))).normalized()
        y = along.cross(x)
        loop = []
        for s in range(segments):
            angle = 2 * math.pi * (s + 0.5) / segments
            c, n = math.cos(angle), math.sin(angle)
            grow = (1 - square) + square / max(abs(c), abs(n))
            loop.append(points[i] + x * (c * grow * across) + y * (n * grow * through))
        loops.append(loop)
    if closed:
        loops.append(loops[0])
    return welded(rings(loops, ends[0] and not closed, ends[1] and not closed, smooth))


def welded(part, distance=1e-5):
    """Joins vertices that lie on one spot and drops faces that vanish. Call before paint and weigh."""
    bm = bmesh.new()
    verts = [bm.verts.new(v) for v in part.verts]
    for f in part.faces:
        bm.faces.new([verts[i] for i in f])
    bmesh.ops.remove_doubles(bm, verts=bm.verts, dist=distance)
    return _from_bmesh(bm, part.smooth[0] if part.smooth else False)


def pasted(outline, target, lift=0.004, direction=(0, 1, 0), fine=False):
    """A flat decal laid on a surface: outline [(x, z)] as seen from the front, thrown along direction.

    fine: one more ring of points, for large ones on strong curves.
    """
    tree = BVHTree.FromPolygons(target.verts, target.faces)
    direction = Vector(direction).normalized()
    middle = (sum(x for x, _ in outline) / len(outline), sum(z for _, z in outline) / len(outline))
    half = [((x + middle[0]) / 2, (z + middle[1]) / 2) for x, z in outline] if fine else []
    verts = []
    for x, z in [middle] + half + list(outline):
        start = Vector((x, 0, z)) - direction * 10
        hit = tree.ray_cast(start, direction)[0]
        if hit is None:
            raise ValueError("a decal misses its surface at %.3f, %.3f" % (x, z))
        verts.append(hit - direction * lift)
    count = len(outline)
    pairs = [(1 + i, 1 + (i + 1) % count) for i in range(count)]
    faces = [(0, a, b) for a, b in pairs]
    if fine:
        faces += [(a, a + count, b + count, b) for a, b in pairs]
    part = Part(verts, faces, True)
    return part.flip() if part.normal(0).dot(direction) > 0 else part


def oval(x, z, across, up, segments=14, lean=0):
    """Outline for pasted() and prism(), counter-clockwise; lean in degrees."""
    c, s = math.cos(math.radians(lean)), math.sin(math.radians(lean))
    points = [
        (across * math.cos(2 * math.pi * i / segments), up * math.sin(2 * math.pi * i / segments))
        for i in range(segments)
    ]
    return [(x + a * c - b * s, z + a * s + b * c) for a, b in points]


# ---------------------------------------------------------------- light and meshes


def _corner_normals(part, angle):
    mesh = bpy.data.meshes.new("normals")
    mesh.from_pydata(part.verts, [], part.faces)
    mesh.polygons.foreach_set("use_smooth", part.smooth)
    mesh.use_auto_smooth = True
    mesh.auto_smooth_angle = math.radians(angle)
    mesh.calc_normals_split()
    normals = [[mesh.loops[i].normal.copy() for i in p.loop_indices] for p in mesh.polygons]
    bpy.data.meshes.remove(mesh)
    return normals


def _soft_light(part, corner_normals, reach, strength, beside):
    """A factor for each corner: full from above, cool and darker below and in corners."""
    all_ = join(part, beside)
    tree = BVHTree.FromPolygons(all_.verts, all_.faces)
    golden = math.pi * (3 - math.sqrt(5))
    rays = []
    for i in range(24):
        z = 1 - (i + 0.5) / 24 * 0.95
        r = math.sqrt(1 - z * z)
        rays.append(Vector((r * math.cos(golden * i), r * math.sin(golden * i), z)))
    shade, known, result = colour((0.50, 0.50, 0.72)), {}, []
    for f, face in enumerate(part.faces):
        result.append([])
        for c, v in enumerate(face):
            normal = corner_normals[f][c]
            key = (v, round(normal.x, 2), round(normal.y, 2), round(normal.z, 2))
            if key not in known:
                turn = Vector((0, 0, 1)).rotation_difference(normal)
                start = part.verts[v] + normal * 0.01
                open_sky = 0.0
                for ray in rays:
                    hit = tree.ray_cast(start, turn @ ray, reach)
                    open_sky += 1 if hit[0] is None else 0.6 * hit[3] / reach
                light = (0.5 + 0.5 * (normal.z * 0.5 + 0.5)) * (0.35 + 0.65 * open_sky / len(rays))
                light = 1 - strength * (1 - light**1.25)
                known[key] = Vector([light + (1 - light) * s * 0.45 for s in shade])
            result[-1].append(known[key])
    return result


def build(name, parts, bones=None, reach=0.35, light=0.9, angle=40, node=None, beside=()):
    """Makes one mesh object with the shared material.

    bones: an armature from armature(); every vertex then needs weights.
    reach: how far (metres) a corner is darkened by what stands near. light: 0 leaves the colours as painted.
    angle: edges of rounded faces sharper than this stay sharp.
    node: the object's name, if not the mesh's. beside: pieces of other meshes that darken this one.
    """
    part = join(parts)
    normals = _corner_normals(part, angle)
    factors = _soft_light(part, normals, reach, light, join(beside))
    # The exporter mixes up colours of face corners, so each corner that differs gets a vertex of its own.
    verts, faces, sources, colours, corner_normals, known = [], [], [], [], [], {}
    for f, face in enumerate(part.faces):
        loop = []
        for c, v in enumerate(face):
            paint, factor, normal = part.colours[f][c], factors[f][c], normals[f][c]
            lit = paint[:3] if part.glow[f] else [a * b for a, b in zip(paint, factor)]
            lit = tuple(round(min(1, max(0, n)), 4) for n in lit)
            lit += (paint[3] if len(paint) > 3 else 1,)  # below 1: it shines when the lamps are on
            key = (v, lit, tuple(round(n, 3) for n in normal))
            if key not in known:
                known[key] = len(verts)
                verts.append(part.verts[v])
                sources.append(v)
                colours += lit
            loop.append(known[key])
            corner_normals.append(normal)
        faces.append(loop)
    mesh = bpy.data.meshes.new(name)
    mesh.from_pydata(verts, [], faces)
    mesh.polygons.foreach_set("use_smooth", [True] * len(faces))
    mesh.use_auto_smooth = True
    mesh.normals_split_custom_set(corner_normals)
    mesh.color_attributes.new("Col", "FLOAT_COLOR", "POINT").data.foreach_set("color", colours)
    mesh.materials.append(_material())
    thing = bpy.data.objects.new(node or name, mesh)
    bpy.context.scene.collection.objects.link(thing)
    if bones:
        groups = {b.name: thing.vertex_groups.new(name=b.name) for b in bones.data.bones}
        for i, source in enumerate(sources):
            weights = part.weights[source]
            total = sum(weights.values())
            if total <= 0:
                raise ValueError("%s: a vertex at %s hangs on no bone" % (name, tuple(verts[i])))
            for bone, weight in weights.items():
                groups[bone].add([i], weight / total, "REPLACE")
        thing.parent = bones
        thing.modifiers.new("Armature", "ARMATURE").object = bones
    print("%s: %d triangles" % (name, part.triangles()))
    return thing


def _material():
    found = bpy.data.materials.get("Paint")
    if found:
        return found
    made = bpy.data.materials.new("Paint")
    made.use_nodes = True
    shader = made.node_tree.nodes["Principled BSDF"]
    shader.inputs["Base Color"].default_value = (1, 1, 1, 1)
    shader.inputs["Roughness"].default_value = 1
    shader.inputs["Specular"].default_value = 0
    made.use_backface_culling = True
    return made


# ---------------------------------------------------------------- bones and clips


def armature(name, bones):
    """bones: {name: (parent or None, joint position)}, parents first.

    Every bone stands upright, so its axes are the model's and things hung on it keep their direction.
    """
    data = bpy.data.armatures.new(name)
    rig = bpy.data.objects.new(name, data)
    bpy.context.scene.collection.objects.link(rig)
    bpy.context.view_layer.objects.active = rig
    bpy.ops.object.mode_set(mode="EDIT")
    for bone, (parent, joint) in bones.items():
        made = data.edit_bones.new(bone)
        made.head, made.tail, made.roll = joint, Vector(joint) + Vector((0, 0, 0.1)), 0
        if parent:
            made.parent = data.edit_bones[parent]
    bpy.ops.object.mode_set(mode="OBJECT")
    for bone in rig.pose.bones:
        bone.rotation_mode = "QUATERNION"
    return rig


def turned(x=0, y=0, z=0):
    """A turn in degrees about the model's axes, first x, then y, then z."""
    return Euler([math.radians(a) for a in (x, y, z)]).to_quaternion()


LOOPS = set()


def clip(rig, name, seconds, pose, loops=False):
    """Adds an animation. pose(time) -> {bone: (move, turn, size)}, each None or in the model's axes.

    Bones that a clip leaves out rest. A loop's pose at the end must be that at 0.
    loops: it repeats wherever nothing else is said.
    """
    (LOOPS.add if loops else LOOPS.discard)(name)
    frames = round(seconds * FPS)
    poses = [pose(f / FPS) for f in range(frames + 1)]
    action = bpy.data.actions.new(name)
    action.use_fake_user = True
    for bone in rig.data.bones:
        moves, turns, sizes, last = [], [], [], None
        for p in poses:
            move, turn, size = p.get(bone.name, (None, None, None))
            move, turn, size = Vector(move or (0, 0, 0)), turn or Quaternion(), size or (1, 1, 1)
            local = Quaternion((turn.w, turn.x, turn.z, -turn.y))
            if last and last.dot(local) < 0:
                local.negate()
            last = local
            moves.append((move.x, move.z, -move.y))
            turns.append(tuple(local))
            sizes.append((size[0], size[2], size[1]))
        path = 'pose.bones["%s"].' % bone.name
        for field, values in (("location", moves), ("rotation_quaternion", turns), ("scale", sizes)):
            for axis in range(len(values[0])):
                curve = action.fcurves.new(path + field, index=axis, action_group=bone.name)
                curve.keyframe_points.add(len(values))
                spots = [n for frame, value in enumerate(values) for n in (frame, value[axis])]
                curve.keyframe_points.foreach_set("co", spots)
                for key in curve.keyframe_points:
                    key.interpolation = "LINEAR"
                curve.update()
    if not rig.animation_data:
        rig.animation_data_create()
    track = rig.animation_data.nla_tracks.new()
    track.name = name
    track.strips.new(name, 0, action)
    track.mute = True
    return action


def smooth_keys(keys, time, period=None):
    """A soft curve through keys [(time, number)]; with a period it runs round. No overshoot past the keys."""
    if len(keys) == 1:
        return keys[0][1]
    if period:
        time %= period
        keys = [(t - period, v) for t, v in keys] + list(keys) + [(t + period, v) for t, v in keys]
    if time <= keys[0][0]:
        return keys[0][1]
    if time >= keys[-1][0]:
        return keys[-1][1]
    i = max(n for n in range(len(keys) - 1) if keys[n][0] <= time)

    def slope(n):
        if n <= 0 or n >= len(keys) - 1:
            return 0.0
        (t0, v0), (t1, v1), (t2, v2) = keys[n - 1 : n + 2]
        before, after = (v1 - v0) / (t1 - t0), (v2 - v1) / (t2 - t1)
        return 0.0 if before * after <= 0 else 2 * before * after / (before + after)

    (t0, v0), (t1, v1) = keys[i], keys[i + 1]
    span = t1 - t0
    s = (time - t0) / span
    return (
        (2 * s**3 - 3 * s**2 + 1) * v0
        + (s**3 - 2 * s**2 + s) * span * slope(i)
        + (3 * s**2 - 2 * s**3) * v1
        + (s**3 - s**2) * span * slope(i + 1)
    )


# ---------------------------------------------------------------- files


def start():
    """An empty scene. Runs on import."""
    bpy.ops.wm.read_factory_settings(use_empty=True)
    bpy.context.scene.render.fps = FPS


def export(name, textured=False):
    """Writes everything built since the last export to content/Models/<name>.glb and clears the scene."""
    path = os.path.abspath(os.path.join(CONTENT, name + ".glb"))
    os.makedirs(os.path.dirname(path), exist_ok=True)
    bpy.ops.export_scene.gltf(
        filepath=path,
        export_format="GLB",
        export_yup=True,
        export_animations=True,
        export_force_sampling=True,
        export_nla_strips=True,
        export_texcoords=textured,
        export_colors=True,
        export_skins=True,
        export_morph=False,
    )
    _slim(path)
    print("%s: %d KB" % (os.path.relpath(path), os.path.getsize(path) // 1024))
    start()


def _slim(path):
    """Rewrites the file: clips with only the keys that they need, and numbers no longer than what they say."""
    with open(path, "rb") as file:
        data = file.read()
    size = struct.unpack_from("<I", data, 12)[0]
    tree, blob = json.loads(data[20 : 20 + size]), data[28 + size :]
    old_views, old = tree["bufferViews"], tree["accessors"]
    accessors, chunks, motion, stored = [], [], [], {}

    def read(index):
        """The accessor's numbers, how many make an element, their kind."""
        a = old[index]
        at = old_views[a["bufferView"]].get("byteOffset", 0) + a.get("byteOffset", 0)
        width = {"SCALAR": 1, "VEC2": 2, "VEC3": 3, "VEC4": 4, "MAT4": 16}[a["type"]]
        kind = {5121: "B", 5123: "H", 5125: "I", 5126: "f"}[a["componentType"]]
        return struct.unpack_from("<%d%s" % (a["count"] * width, kind), blob, at), width, kind

    def put(numbers, kind, accessor, shared=False):
        """shared: all of these lie in one view, the last."""
        content = struct.pack("<%d%s" % (len(numbers), kind), *numbers)
        content += b"\0" * (-len(content) % 4)
        key = (accessor["type"], kind, content)
        if key not in stored:
            if shared:
                accessor = {**accessor, "byteOffset": sum(map(len, motion))}
                motion.append(content)
            else:
                accessor = {**accessor, "bufferView": len(chunks)}
                chunks.append(content)
            accessors.append(accessor)
            stored[key] = len(accessors) - 1
        return stored[key]

    def keep(index):
        numbers, _, kind = read(index)
        return put(numbers, kind, {k: v for k, v in old[index].items() if k != "byteOffset"})

    def shares(rows, kind, full, code, width, shared=False):
        """Numbers between -1 and 1 as whole numbers up to full."""
        accessor = {"componentType": code, "normalized": True, "count": len(rows), "type": "VEC%d" % width}
        return put([round(n * full) for row in rows for n in row], kind, accessor, shared)

    def floats(rows, kind, **more):
        accessor = {"componentType": 5126, "count": len(rows), "type": kind, **more}
        return put([n for row in rows for n in row], "f", accessor, True)

    def attribute(name, index):
        numbers, width, kind = read(index)
        full = {"B": 255, "H": 65535, "f": 1}[kind]
        rows = [[n / full for n in numbers[i : i + width]] for i in range(0, len(numbers), width)]
        if name.startswith("COLOR"):
            return shares(rows, "H", 65535, 5123, width)
        if name.startswith("WEIGHTS"):
            return shares(rows, "B", 255, 5121, width)
        return keep(index)

    for mesh in tree["meshes"]:
        for shape in mesh["primitives"]:
            shape["attributes"] = {name: attribute(name, i) for name, i in shape["attributes"].items()}
            shape["indices"] = keep(shape["indices"])
    for skin in tree.get("skins", []):
        skin["inverseBindMatrices"] = keep(skin["inverseBindMatrices"])
    for material in tree.get("materials", []):
        material.pop("extensions", None)
    tree.pop("extensionsUsed", None)

    for animation in tree.get("animations", []):
        if animation["name"] in LOOPS:
            animation["extras"] = {"wrap": "Loop"}
        channels, samplers = animation["channels"], animation["samplers"]
        animation["channels"], animation["samplers"] = [], []
        for n, channel in enumerate(channels):
            target, sampler = channel["target"], samplers[channel["sampler"]]
            times = read(sampler["input"])[0]
            numbers, width, _ = read(sampler["output"])
            rows = [numbers[i : i + width] for i in range(0, len(numbers), width)]
            usual = {"rotation": (0, 0, 0, 1), "scale": (1, 1, 1)}.get(target["path"], (0, 0, 0))
            rest = tree["nodes"][target["node"]].get(target["path"], usual)
            still = all(abs(a - b) < 1e-4 for row in rows for a, b in zip(row, rest))
            if still and (animation["channels"] or n < len(channels) - 1):
                continue
            needed = _needed(times, rows, 0.003 if target["path"] == "rotation" else 0.001)
            times, rows = [times[i] for i in needed], [rows[i] for i in needed]
            animation["samplers"].append(
                {
                    "input": floats([(t,) for t in times], "SCALAR", min=[times[0]], max=[times[-1]]),
                    "output": shares(rows, "h", 32767, 5122, 4, True)
                    if target["path"] == "rotation"
                    else floats(rows, "VEC%d" % width),
                }
            )
            animation["channels"].append({"sampler": len(animation["samplers"]) - 1, "target": target})

    if motion:
        for accessor in accessors:
            accessor.setdefault("bufferView", len(chunks))
        chunks.append(b"".join(motion))
    views = [
        {"buffer": 0, "byteOffset": sum(map(len, chunks[:n])), "byteLength": len(chunk)}
        for n, chunk in enumerate(chunks)
    ]
    body = b"".join(chunks)
    tree.update(accessors=accessors, bufferViews=views, buffers=[{"byteLength": len(body)}])
    text = json.dumps(tree, separators=(",", ":")).encode()
    text += b" " * (-len(text) % 4)
    with open(path, "wb") as file:
        file.write(struct.pack("<4sII", b"glTF", 2, 28 + len(text) + len(body)))
        file.write(struct.pack("<I4s", len(text), b"JSON") + text)
        file.write(struct.pack("<I4s", len(body), b"BIN\0") + body)


def _needed(times, values, error):
    """The keys without which a straight line between their neighbours would stray by more than the error."""
    keep, todo = {0, len(times) - 1}, [(0, len(times) - 1)]
    while todo:
        a, b = todo.pop()
        worst, at = error, None
        for i in range(a + 1, b):
            s = (times[i] - times[a]) / (times[b] - times[a])
            off = max(abs(p + (q - p) * s - v) for p, q, v in zip(values[a], values[b], values[i]))
            if off > worst:
                worst, at = off, i
        if at is not None:
            keep.add(at)
            todo += [(a, at), (at, b)]
    return sorted(keep)


start()
