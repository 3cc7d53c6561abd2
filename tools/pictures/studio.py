"""A small photo studio: shapes, surfaces, light and camera. One unit is about ten centimetres."""

import os
from math import cos, pi, radians, sin

import bmesh
import bpy
from mathutils import Vector

# Small and grainy, but there in two seconds.
PREVIEW = "PREVIEW" in os.environ

# --- Surfaces


def rgb(color):
    """The linear colour of "#RRGGBB"."""
    channels = [int(color[i : i + 2], 16) / 255 for i in (1, 3, 5)]
    return [c / 12.92 if c <= 0.04045 else ((c + 0.055) / 1.055) ** 2.4 for c in channels] + [1]


def surface(color, rough=0.45, metal=0.0, coat=0.0, sheen=0.0, grain=0.0):
    """`grain` is the depth of a fine weave or leather."""
    material = bpy.data.materials.new("surface")
    material.use_nodes = True
    tree = material.node_tree
    look = tree.nodes["Principled BSDF"].inputs
    look["Base Color"].default_value = rgb(color)
    look["Roughness"].default_value = rough
    look["Metallic"].default_value = metal
    look["Clearcoat"].default_value = coat
    look["Clearcoat Roughness"].default_value = 0.08
    look["Sheen"].default_value = sheen
    if grain:
        noise = tree.nodes.new("ShaderNodeTexNoise")
        noise.inputs["Scale"].default_value = 90
        noise.inputs["Detail"].default_value = 3
        bump = tree.nodes.new("ShaderNodeBump")
        bump.inputs["Strength"].default_value = grain
        bump.inputs["Distance"].default_value = 0.02
        place = tree.nodes.new("ShaderNodeTexCoord")
        tree.links.new(place.outputs["Object"], noise.inputs["Vector"])
        tree.links.new(noise.outputs["Fac"], bump.inputs["Height"])
        tree.links.new(bump.outputs["Normal"], look["Normal"])
    return material


def glass(color="#FFFFFF", rough=0.02):
    """Lets light through to its own shadow, so that the shadow is tinted and free of noise."""
    material = surface(color, rough)
    tree = material.node_tree
    look = tree.nodes["Principled BSDF"]
    look.inputs["Transmission"].default_value = 1
    look.inputs["IOR"].default_value = 1.4
    clear = tree.nodes.new("ShaderNodeBsdfTransparent")
    clear.inputs["Color"].default_value = rgb(color)
    ray = tree.nodes.new("ShaderNodeLightPath")
    mix = tree.nodes.new("ShaderNodeMixShader")
    tree.links.new(ray.outputs["Is Shadow Ray"], mix.inputs[0])
    tree.links.new(look.outputs[0], mix.inputs[1])
    tree.links.new(clear.outputs[0], mix.inputs[2])
    tree.links.new(mix.outputs[0], tree.nodes["Material Output"].inputs["Surface"])
    return material


def steel(rough=0.25):
    return surface("#CDD1D6", rough, metal=1)


def gold():
    return surface("#D9B15E", 0.22, metal=1)


# --- Shapes


def place(thing, at=(0, 0, 0), turn=(0, 0, 0)):
    thing.location = at
    thing.rotation_euler = [radians(angle) for angle in turn]
    return thing


def solid(points, faces, material, bevel=0.0, smooth=40, subdivide=0, **where):
    mesh = bpy.data.meshes.new("shape")
    mesh.from_pydata(points, [], faces)
    mesh.update()
    for face in mesh.polygons:
        face.use_smooth = True
    mesh.use_auto_smooth = True
    mesh.auto_smooth_angle = radians(smooth)
    mesh.materials.append(material)
    thing = bpy.data.objects.new("shape", mesh)
    bpy.context.collection.objects.link(thing)
    if bevel:
        rounding = thing.modifiers.new("bevel", "BEVEL")
        rounding.width = bevel
        rounding.segments = 6
        rounding.limit_method = "ANGLE"
        rounding.angle_limit = radians(30)
        mesh.auto_smooth_angle = radians(70)
    if subdivide:
        thing.modifiers.new("subdivide", "SUBSURF").render_levels = subdivide
        thing.modifiers["subdivide"].levels = subdivide
    return place(thing, **where)


def box(size, material, bevel=0.03, taper=1.0, **where):
    """`taper` makes the top smaller."""
    x, y, z = (half / 2 for half in size)
    corners = [(-1, -1), (1, -1), (1, 1), (-1, 1)]
    points = [(a * x, b * y, -z) for a, b in corners]
    points += [(a * x * taper, b * y * taper, z) for a, b in corners]
    faces = [(3, 2, 1, 0), (4, 5, 6, 7), (0, 1, 5, 4), (1, 2, 6, 5), (2, 3, 7, 6), (3, 0, 4, 7)]
    return solid(points, faces, material, bevel, **where)


def rounded(corners, radius, closed=False, steps=6):
    """The outline with its corners rounded; a corner's third value is a radius of its own."""
    outline = []
    count = len(corners)
    for i, corner in enumerate(corners):
        here = Vector(corner[:2])
        if not closed and i in (0, count - 1):
            outline.append(here)
            continue
        before = Vector(corners[i - 1][:2]) - here
        after = Vector(corners[(i + 1) % count][:2]) - here
        wanted = corner[2] if len(corner) > 2 else radius
        reach = min(wanted, before.length / 2.01, after.length / 2.01)
        start, end = here + before.normalized() * reach, here + after.normalized() * reach
        for step in range(steps + 1):
            t = step / steps
            outline.append(start * (1 - t) ** 2 + here * 2 * t * (1 - t) + end * t**2)
    return outline


def turned(profile, material, radius=0.03, around=96, **where):
    """What a lathe makes of a profile of (distance from the axis, height)."""
    ring = rounded(profile, radius)
    points, faces = [], []
    for r, z in ring:
        for k in range(around):
            angle = 2 * pi * k / around
            points.append((r * cos(angle), r * sin(angle), z))
    for i in range(len(ring) - 1):
        for k in range(around):
            next_k = (k + 1) % around
            low, high = i * around, (i + 1) * around
            faces.append((low + k, low + next_k, high + next_k, high + k))
    return solid(points, faces, material, **where)


def disc(radius, height, material, bevel=0.02, **where):
    """A short or long cylinder that stands on its place."""
    profile = [(0, 0), (radius, 0), (radius, height), (0, height)]
    return turned(profile, material, bevel, **where)


def ball(radius, material, stretch=(1, 1, 1), **where):
    """Round its place; `stretch` makes it an egg or a lens."""
    wide, deep, high = (radius * factor for factor in stretch)
    around = [2 * pi * k / 48 for k in range(48)]
    rings = [
        [(wide * sin(a) * cos(b), deep * sin(a) * sin(b), -high * cos(a)) for b in around]
        for a in (pi * k / 25 for k in range(1, 25))
    ]
    return stacked(rings, material, smooth=180, **where)


def slab(corners, depth, material, radius=0.05, bevel=0.02, **where):
    """An outline in x and z, as thick as `depth` along y."""
    outline = rounded(corners, radius, closed=True)
    count = len(outline)
    points = [(x, -depth / 2, z) for x, z in outline] + [(x, depth / 2, z) for x, z in outline]
    faces = [tuple(range(count)), tuple(reversed(range(count, 2 * count)))]
    faces += [((k + 1) % count, k, count + k, count + (k + 1) % count) for k in range(count)]
    thing = solid(points, faces, material, bevel, **where)
    thing.modifiers["bevel"].angle_limit = radians(60)
    return thing


def tube(points, thickness, material, closed=False, flat=1.0, **where):
    """A smooth cord through the points; `flat` below 1 makes it a strap."""
    curve = bpy.data.curves.new("tube", "CURVE")
    curve.dimensions = "3D"
    curve.bevel_depth = thickness
    curve.bevel_resolution = 8
    curve.resolution_u = 24
    curve.use_fill_caps = True
    line = curve.splines.new("BEZIER")
    line.bezier_points.add(len(points) - 1)
    for knot, point in zip(line.bezier_points, points):
        knot.co = point
        knot.handle_left_type = knot.handle_right_type = "AUTO"
    line.use_cyclic_u = closed
    curve.materials.append(material)
    thing = bpy.data.objects.new("tube", curve)
    bpy.context.collection.objects.link(thing)
    if flat != 1:
        section = bpy.data.curves.new("section", "CURVE")
        section.dimensions = "2D"
        edge = section.splines.new("NURBS")
        corners = [(-1, -flat), (1, -flat), (1, flat), (-1, flat)]
        edge.points.add(len(corners) - 1)
        for knot, (x, y) in zip(edge.points, corners):
            knot.co = (x * thickness, y * thickness, 0, 1)
        edge.use_cyclic_u = True
        edge.order_u = 3
        shape = bpy.data.objects.new("section", section)
        bpy.context.collection.objects.link(shape)
        shape.hide_render = True
        curve.bevel_mode = "OBJECT"
        curve.bevel_object = shape
    return place(thing, **where)


def on_cylinder(radius):
    """Wraps flat things round an upright cylinder."""
    return lambda x, z, lift: (
        (radius + lift) * sin(x / radius),
        -(radius + lift) * cos(x / radius),
        z,
    )


def japanese():
    fonts = bpy.utils.system_resource("DATAFILES", path="fonts")
    return bpy.data.fonts.load(f"{fonts}/Noto Sans CJK Regular.woff2", check_existing=True)


def text(words, size, material, wrap=lambda x, z, lift: (x, -lift, z), **where):
    """Raised letters that face the front, laid on the surface that `wrap` describes."""
    curve = bpy.data.curves.new("text", "FONT")
    curve.body = words
    if not words.isascii():
        curve.font = japanese()
    curve.size = size
    curve.align_x = curve.align_y = "CENTER"
    curve.extrude = 0.002
    curve.materials.append(material)
    flat = bpy.data.objects.new("text", curve)
    bpy.context.collection.objects.link(flat)
    seen = flat.evaluated_get(bpy.context.evaluated_depsgraph_get())
    mesh = bpy.data.meshes.new_from_object(seen)
    bpy.data.objects.remove(flat)
    # Letters need points inside to follow a curve.
    fine = bmesh.new()
    fine.from_mesh(mesh)
    bmesh.ops.subdivide_edges(fine, edges=fine.edges, cuts=3, use_grid_fill=True)
    fine.to_mesh(mesh)
    fine.free()
    for point in mesh.vertices:
        point.co = wrap(*point.co)
    thing = bpy.data.objects.new("text", mesh)
    bpy.context.collection.objects.link(thing)
    return place(thing, **where)


def sheet(width, height, material, wrap, **where):
    """Paper or paint on the surface that `wrap` describes."""
    steps = 24
    grid = [(i / steps - 0.5, k / steps - 0.5) for k in range(steps + 1) for i in range(steps + 1)]
    points = [wrap(x * width, z * height, 0) for x, z in grid]
    faces = []
    for k in range(steps):
        for i in range(steps):
            corner = k * (steps + 1) + i
            faces.append((corner, corner + 1, corner + steps + 2, corner + steps + 1))
    return solid(points, faces, material, **where)


def stacked(rings, material, **where):
    """A skin over rings of equally many points, closed at both ends."""
    count = len(rings[0])
    points = [point for ring in rings for point in ring]
    faces = [tuple(reversed(range(count)))]
    for floor in range(len(rings) - 1):
        low, high = floor * count, (floor + 1) * count
        for k in range(count):
            after = (k + 1) % count
            faces.append((low + k, low + after, high + after, high + k))
    faces.append(tuple(range(len(points) - count, len(points))))
    return solid(points, faces, material, **where)


def group(build, *arguments, at=(0, 0, 0), turn=(0, 0, 0), size=1.0, **options):
    """Builds a thing of several shapes and moves it as one."""
    before = set(bpy.data.objects)
    build(*arguments, **options)
    handle = bpy.data.objects.new("group", None)
    bpy.context.collection.objects.link(handle)
    for thing in set(bpy.data.objects) - before - {handle}:
        if not thing.parent:
            thing.parent = handle
    handle.scale = (size, size, size)
    return place(handle, at, turn)


# --- Light, camera and picture


def softbox(at, size, power, target=(0, 0, 0.6), color="#FFFFFF"):
    light = bpy.data.lights.new("softbox", "AREA")
    light.shape = "RECTANGLE"
    light.size, light.size_y = size
    light.energy = power
    light.color = rgb(color)[:3]
    lamp = bpy.data.objects.new("softbox", light)
    bpy.context.collection.objects.link(lamp)
    lamp.location = at
    lamp.rotation_euler = (Vector(target) - Vector(at)).to_track_quat("-Z", "Y").to_euler()


def backdrop(color, rough=0.9):
    """Paper that runs from the floor up the wall without an edge."""
    profile = [(-14, 0), (9, 0, 4), (9, 14)]
    line = rounded(profile, 4, steps=24)
    points = [(x, y, z) for y, z in line for x in (-30, 30)]
    faces = [(2 * i, 2 * i + 1, 2 * i + 3, 2 * i + 2) for i in range(len(line) - 1)]
    solid(points, faces, surface(color, rough)).name = "paper"


def corners_in_view():
    bpy.context.view_layer.update()
    seen = bpy.context.evaluated_depsgraph_get()
    for thing in bpy.data.objects:
        if thing.type in ("MESH", "CURVE") and not thing.hide_render and thing.name != "paper":
            shape = thing.evaluated_get(seen)
            yield from (shape.matrix_world @ Vector(corner) for corner in shape.bound_box)


def photograph(path, size=(720, 720), yaw=25, pitch=14, fill=0.74, lift=0.0):
    """Looks at everything that was built from so far that it fills the frame."""
    width, height = size
    corners = list(corners_in_view())
    bpy.data.objects["paper"].location.z = min(corner.z for corner in corners)
    lens = bpy.data.cameras.new("camera")
    lens.lens, lens.sensor_width = 90, 36
    camera = bpy.data.objects.new("camera", lens)
    bpy.context.collection.objects.link(camera)
    scene = bpy.context.scene
    scene.camera = camera

    turn, tilt = radians(yaw), radians(pitch)
    back = Vector((sin(turn) * cos(tilt), -cos(turn) * cos(tilt), sin(tilt)))
    right = Vector((cos(turn), sin(turn), 0))
    up = back.cross(right)
    across, above = [c.dot(right) for c in corners], [c.dot(up) for c in corners]
    middle_x, middle_y = (max(across) + min(across)) / 2, (max(above) + min(above)) / 2
    span = max(max(across) - min(across), (max(above) - min(above)) * width / height)
    depth = max(c.dot(back) for c in corners)
    distance = span / fill * lens.lens / lens.sensor_width
    target = right * middle_x + up * (middle_y - lift * span)
    camera.location = target + back * (distance + depth * 0.6)
    camera.rotation_euler = back.to_track_quat("Z", "Y").to_euler()
    lens.clip_end = 200
    if height > width:
        lens.sensor_fit = "HORIZONTAL"

    scene.render.engine = "CYCLES"
    scene.cycles.samples = 24 if PREVIEW else 160
    scene.cycles.use_denoising = False
    scene.cycles.use_adaptive_sampling = True
    scene.cycles.adaptive_threshold = 0.015
    scene.cycles.sample_clamp_indirect = 2
    scene.cycles.caustics_reflective = scene.cycles.caustics_refractive = False
    scene.cycles.max_bounces = 10
    scene.cycles.seed = 7
    scene.view_settings.view_transform = "Filmic"
    scene.view_settings.look = "High Contrast"
    scene.view_settings.exposure = 0.45
    scene.render.resolution_x, scene.render.resolution_y = width, height
    scene.render.resolution_percentage = 70 if PREVIEW else 100
    scene.render.filepath = path
    bpy.ops.render.render(write_still=True)


def open_studio(ground="#F1F2F3"):
    bpy.ops.wm.read_factory_settings(use_empty=True)
    world = bpy.data.worlds.new("world")
    bpy.context.scene.world = world
    world.use_nodes = True
    world.node_tree.nodes["Background"].inputs["Color"].default_value = (1, 1, 1, 1)
    world.node_tree.nodes["Background"].inputs["Strength"].default_value = 0.35
    backdrop(ground)
    softbox((-5, -4, 7), (5, 5), 620)
    softbox((6, -3, 4), (3, 6), 160)
    softbox((0, 4, 8), (8, 3), 260)
