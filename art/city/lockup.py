"""The hero's own garage: an open workshop, and the mark before it on which his vehicle stands.

blender -b --factory-startup -P lockup.py -- OUT
"""
import os
import sys

sys.path.append(os.path.dirname(os.path.abspath(__file__)))
import buildings as b
import kit
from mathutils import Matrix
from parts import Model, circle, export_all, rectangle

WIDTH, DEPTH, TOP, WALL = 8.8, 3.2, 3.7, 0.25
DOOR, LINTEL = 7.2, 3.0
BACK, SIDE = DEPTH / 2 - WALL / 2, WIDTH / 2 - WALL / 2        # the middles of the walls


def lockup():
    """White walls and a red line like the large garage's; its shutter is up, and the light is on."""
    model = Model("lockup")
    model.block((WIDTH + 0.1, DEPTH + 0.1, 0.35), (0, 0, -0.3), "concrete", soft=0.03)
    bench(model, BACK - 0.5)
    tyres(model, SIDE - 0.6, 0.2)
    drum(model, -SIDE + 0.55, 0.4)
    return model.finish()


def side(x):
    model = Model("lockup_left" if x < 0 else "lockup_right")
    model.block((WALL, DEPTH, TOP), (x, 0, 0), "white", soft=0.03)
    trim(model, WALL, DEPTH, x, 0)
    return model.finish()


def back():
    model = Model("lockup_back")
    model.block((WIDTH, WALL, TOP), (0, BACK, 0), "white", soft=0.03)
    trim(model, WIDTH, WALL, 0, BACK)
    tools(model, BACK - WALL / 2 - 0.02)
    return model.finish()


def front():
    model = Model("lockup_front")
    for x in (-1, 1):
        model.block(((WIDTH - DOOR) / 2, WALL, TOP), (x * (WIDTH + DOOR) / 4, -BACK, 0), "white", soft=0.03)
        model.block((0.14, 0.34, LINTEL), (x * DOOR / 2, -BACK, 0), "charcoal", soft=0.02)
        model.block((0.12, 0.2, 0.12), (x * 4.0, -DEPTH / 2 - 0.1, 2.5), "charcoal", soft=0.02, bottom=True)
        model.ball(0.13, (x * 4.0, -DEPTH / 2 - 0.2, 2.4), "lamp", detail=1)
    model.block((WIDTH, WALL, TOP - LINTEL), (0, -BACK, LINTEL), "white", soft=0.03, bottom=True)
    trim(model, WIDTH, WALL, 0, -BACK)
    shutter(model, -BACK)
    model.write("REDLINE GARAGE", 0.42, (0, -DEPTH / 2 - 0.04, LINTEL + 0.26), "neon_pink", 0.08)
    return model.finish()


def roof():
    model = Model("lockup_roof")
    model.block((WIDTH - 0.2, DEPTH - 0.2, 0.12), (0, 0, TOP - 0.3), "cream", soft=0, bottom=True)
    for x in (-2.2, 2.2):
        model.block((1.5, 0.16, 0.08), (x, 0.1, TOP - 0.42), "charcoal", soft=0.02, bottom=True)
        model.block((1.4, 0.1, 0.05), (x, 0.1, TOP - 0.47), "lamp", soft=0.02, bottom=True)
    b.air_unit(model, -2.4, 0.3, TOP, 1.0)
    b.vent(model, 2.6, 0.6, TOP, 0.6)
    return model.finish()


def trim(model, width, depth, x, y):
    """The red line along the top of a wall."""
    model.rise(rectangle(width, depth), [(0, 0), (0, -0.08), (0.2, -0.08), (0.2, 0)], "red", (x, y, TOP - 0.2), top=False)


def shutter(model, y):
    """Rolled up, but for its last slats."""
    model.block((DOOR - 0.1, 0.3, 0.34), (0, y + 0.16, LINTEL - 0.3), "silver", soft=0.1, bottom=True)
    for k in range(2):
        model.block((DOOR - 0.16, 0.06, 0.17), (0, y + 0.02, LINTEL - 0.2 - k * 0.19), "silver", soft=0.02, bottom=True)
    model.block((DOOR - 0.16, 0.09, 0.06), (0, y + 0.02, LINTEL - 0.46), "red", soft=0.02, bottom=True)


def bench(model, y):
    model.block((3.4, 0.7, 0.08), (-1.3, y, 0.86), "wood", soft=0.02, bottom=True)
    for x in (-2.85, 0.25):
        model.block((0.1, 0.6, 0.86), (x, y, 0.05), "wood_dark", soft=0.01)
    model.block((1.1, 0.56, 0.66), (-0.5, y, 0.1), "red", soft=0.03)
    for k in range(3):
        model.block((1.0, 0.03, 0.03), (-0.5, y - 0.3, 0.26 + k * 0.2), "silver", soft=0.005, bottom=True)
    model.block((0.26, 0.3, 0.2), (-2.5, y - 0.1, 0.94), "teal", soft=0.03)           # a vice
    model.block((0.1, 0.5, 0.1), (-2.5, y - 0.14, 1.04), "steel", soft=0.02, bottom=True)
    for x, colour in ((-1.7, "mustard"), (-1.45, "coral"), (-1.2, "teal")):
        model.drum(0.09, 0.2, (x, y + 0.1, 0.94), colour, 8, 0.01)


def tools(model, y):
    """A board with what one needs, and the gaps where somebody hasn't put it back."""
    model.block((3.4, 0.05, 1.1), (-1.3, y, 1.4), "mustard", soft=0.02, bottom=True)
    for i, long in enumerate((0.34, 0.4, 0.46, 0.52, 0, 0.64, 0.7)):
        if long:
            model.block((0.05, 0.04, long), (-2.75 + i * 0.24, y - 0.05, 2.36 - long), "steel", soft=0.01, bottom=True)
            model.block((0.11, 0.04, 0.08), (-2.75 + i * 0.24, y - 0.05, 2.36), "steel", soft=0.02, bottom=True)
    for x, colour in ((-0.8, "red"), (-0.5, "red"), (-0.1, "teal_dark")):
        model.block((0.07, 0.05, 0.2), (x, y - 0.05, 1.6), colour, soft=0.02, bottom=True)
        model.block((0.03, 0.03, 0.36), (x, y - 0.05, 1.8), "silver", soft=0, bottom=True)
    model.block((1.5, 0.04, 0.8), (2.0, y, 1.5), "navy", soft=0.02, bottom=True)
    model.write("SOL IS OUT", 0.17, (2.0, y - 0.05, 1.98), "cream")
    model.write("HELP YOURSELF", 0.12, (2.0, y - 0.05, 1.72), "mustard")


def tyres(model, x, y):
    for i in range(4):
        model.rise(circle(0.34, 12), [(0, 0.04), (0.04, 0), (0.17, 0), (0.21, 0.04)], "black", (x + 0.02 * (i % 2), y, 0.05 + i * 0.21))
    model.rise(circle(0.17, 10), [(0, 0), (0.01, 0)], "silver", (x + 0.02, y, 0.05 + 4 * 0.21))


def drum(model, x, y):
    model.rise(circle(0.29, 12), [(0, 0.02), (0.03, 0), (0.29, 0), (0.31, -0.015), (0.33, 0), (0.58, 0), (0.6, -0.015), (0.62, 0), (0.86, 0), (0.88, 0.03)],
               "teal_dark", (x, y, 0.05), top_colour="steel")


def mark():
    """Painted on the ground: a frame with heavy corners, open towards the street, and an arrow that leads out."""
    model = Model("lockup_mark")
    wide, long, line = 2.3, 3.0, 0.12

    def area(left, right, near, far, colour):
        model.quad((left, near, 0), (right, near, 0), (right, far, 0), (left, far, 0), colour)

    for side in (-1, 1):
        left, right = sorted((side * wide, side * (wide - line)))
        area(left, right, -long, long, "red")
        for end in (-1, 1):
            near, far = sorted((end * long, end * (long - 0.3)))
            left, right = sorted((side * wide, side * (wide - 1.1)))
            area(left, right, near, far, "red")
    area(-wide, wide, long - line, long, "red")
    for k in range(2):                                  # two chevrons
        y = -long + 0.75 + k * 0.5
        for side in (-1, 1):
            a, c = (0, y - 0.35), (side * 0.6, y)
            points = [(*a, 0), (*c, 0), (c[0], c[1] + 0.22, 0), (a[0], a[1] + 0.22, 0)]
            model.quad(*(points if side > 0 else points[::-1]), "marking")
    return model.finish()


def export_workshop(folder):
    """Walls and roof vanish one by one, so each is a model that begins at its own wall; they lie in each other's shade."""
    pieces = [(lockup(), (0, 0)), (side(-SIDE), (-SIDE, 0)), (side(SIDE), (SIDE, 0)), (back(), (0, BACK)), (front(), (0, -BACK)), (roof(), (0, 0))]
    kit.bake_occlusion([piece for piece, _ in pieces], rays=32, reach=TOP / 2, inwards=TOP / 10)
    for piece, (x, y) in pieces:
        piece.data.transform(Matrix.Translation((-x, -y, 0)))
        kit.export(os.path.join(folder, piece.name + ".glb"), [piece])


if __name__ == "__main__":
    export_all({"lockup_mark": mark})
    kit.clear()
    export_workshop(kit.output_dir())
