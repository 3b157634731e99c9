"""Hoods and spoilers to bolt on, each made for the shape of its car, and the number plates of rivals.

Run:  blender -b --factory-startup -P bolt_ons.py -- OUTPUT_DIR [number ...]
"""
import os
import sys

import numpy as np

sys.dont_write_bytecode = True
sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
import car as cars  # noqa: E402
from car import kit, parts  # noqa: E402
from designs import DESIGNS  # noqa: E402


# ---- spoilers: in the place of the one that the car comes with ----

def ducktail(car):
    return [car.lip(.25, .10, 1.12)]


def shelf(car):
    """A board on two feet."""
    return board(car, rise=.15, chord=.24, wider=1.2)


def goal(car):
    """A high wing between two plates."""
    return board(car, rise=.30, chord=.30, wider=1.45, plates=True)


def board(car, rise, chord, wider, plates=False):
    s, half, hull = car.tail
    on_roof = hull is car.cabin
    if on_roof:
        rise *= .8
    half = min(half * wider, car.width / 2 - .04 if not on_roof else half * 1.12)
    top = float(hull.place("top", 0, s - .03)[2]) + rise
    y = car.y(s) + (.04 if on_roof else -.02)
    section = [(-.47, 0), (-.19, .07), (.25, .095), (.53, .17), (.537, .14), (.19, .012), (-.25, -.025)]
    loops = []
    for share in (-1, -.85, -.45, 0, .45, .85, 1):
        drop = -.022 * share ** 4
        loops.append([(share * half, y + a * chord, top + up * chord + drop) for a, up in section])
    made = [parts.skin("board", loops, "paint_spoiler", angle=30)]
    x, deep = half * .62, chord * .34
    feet = [hull.place("top", x, s - .05 + along) for along in (-deep * 1.3, -.02)]
    blade = [[(x + side, feet[i][1], feet[i][2] - .02) for i, side in ((0, -.009), (0, .009), (1, .009), (1, -.009))],
             [(x + side, y + along, top + .004) for along, side in ((-deep, -.007), (-deep, .007), (deep * .8, .007), (deep * .8, -.007))]]
    made += parts.both(parts.skin("foot", blade, "trim", angle=30))
    if plates:
        made += parts.both(parts.block("plate", (.016, chord * 1.25, .15), (half + .004, y + .01, top - .012), "paint_spoiler", .006))
    return made


# ---- hoods: what sits on the one that the car comes with ----

def middle_of_hood(car):
    """Where there is room, and how much of it."""
    start, end = car.marks[0] + .28, car.screen_foot - .14
    return start + (end - start) * .6, end - start


def scoop(car):
    s, room = middle_of_hood(car)
    size = .46, min(.80, room * .72), .17
    z = float(car.body.place("top", 0, s)[2]) + .035
    lean = float(np.degrees(np.arctan2(car.body.place("top", 0, s + .2)[2] - car.body.place("top", 0, s - .2)[2], .4)))
    ahead = -size[1] * .46
    return [parts.pod("scoop", size, (0, car.y(s), z), "paint_hood", (lean, 0, 0), .48),
            parts.block("mouth", (size[0] * .68, .07, size[2] * .36), (0, car.y(s) + ahead, z + .028 + ahead * np.tan(np.radians(lean))), "trim", .012)]


def gills(car):
    """Two rows of slats that let the heat out."""
    s, room = middle_of_hood(car)
    count, made = 5, []
    step = min(.1, room * .62 / count)
    inner, outer = (.15, .36) if car.width > 1.7 else (.13, .31)
    across = np.linspace(inner, outer, 5)
    on_hood = lambda x, along, up: (x, car.y(along), float(car.body.place("top", x, along)[2]) + up)  # noqa: E731
    # the hole below them
    edges = [s + (i - count / 2) * step - .012 for i in range(count + 1)]
    rim = [[on_hood(x, along, .004) for along in edges] for x in np.linspace(inner - .012, outer + .012, 5)]
    hole = parts.skin("hole", rim, "trim", closed=False, caps=False)
    if sum(face.normal.z for face in hole.data.polygons) < 0:
        hole.data.flip_normals()
    made += parts.both(hole)
    for front in edges[:-1]:
        loops = []
        for x in across:
            up = .03 * (1 - .6 * abs((x - inner) / (outer - inner) * 2 - 1) ** 4)
            loops.append([on_hood(x, front + step * .42, .002), on_hood(x, front + step * .84, up), on_hood(x, front + step * .92, up - .004), on_hood(x, front + step * .6, 0)])
        made += parts.both(parts.skin("slat", loops, "paint_hood", angle=30))
    return made


def organ(car):
    """Eight trumpets through which the engine breathes."""
    s, room = middle_of_hood(car)
    s += room * .08
    z = max(float(car.body.place("top", x, s + along)[2]) for x in (0, .15) for along in (-.2, 0, .2))
    made = [parts.block("bed", (.34, .50, .09), (0, car.y(s), z - .01), "trim", .02, 2), parts.block("block", (.28, .46, .05), (0, car.y(s), z + .05), "chrome", .012)]
    pipe = [(0, .030), (.05, .030), (.085, .034), (.105, .044), (.112, .052), (.111, .046), (.10, .038), (.08, .030), (.03, .024), (.03, .001)]
    for i in range(4):
        foot = parts.Vector((.072, car.y(s) + (i - 1.5) * .112, z + .07))
        trumpet = parts.turned("pipe", pipe, "chrome", foot, "Z", 16)
        # Below its rim one looks into the dark.
        parts.coat(trumpet, "trim", lambda face, foot=foot: face.center.z < foot.z + .11
                   and (face.normal.xy.dot((face.center - foot).xy) < 0 or face.normal.z > .9))
        made += parts.both(trumpet)
    return made


# ---- number plates over the one that the car comes with ----

RIVALS = {"060": {"neon_pink": "PINK 1"}, "010": {"lemon": "SOL 2"}, "040": {"plum": "VELVET"}}         # by their colours


def plates(words):
    return lambda car: car.registration(words, ahead=.016)


KINDS = {"Spoilers": {"020": ducktail, "030": shelf, "040": goal}, "Hoods": {"020": scoop, "030": gills, "040": organ}}


def make(design, kind, number, out, build):
    kit.clear()
    cars.preview_materials(design.colours)
    car = design()
    car.frame_vinyl()
    car.add_details()                   # it says where the tail is
    made = build(car)
    for obj in [o for o in parts.bpy.data.objects if o not in made]:
        parts.bpy.data.objects.remove(obj)
    car.map_vinyl(made)
    root = parts.finish(number, made)
    for obj in root.children:
        cars.shade_paint(obj)
    folder = os.path.join(out, design.number, kind)
    os.makedirs(folder, exist_ok=True)
    kit.export(os.path.join(folder, number + ".glb"), [root, *root.children])


def main():
    out, *wanted = sys.argv[sys.argv.index("--") + 1:]
    for design in DESIGNS:
        if wanted and design.number not in wanted:
            continue
        for kind, numbers in KINDS.items():
            for number, build in numbers.items():
                make(design, kind, number, out, build)
        for name, words in RIVALS.get(design.number, {}).items():
            make(design, "Plates", name, out, plates(words))


if __name__ == "__main__":
    main()
