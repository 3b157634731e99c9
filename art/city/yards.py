"""What stands behind houses, and what leads down from a door where the ground lies lower.

blender -b --factory-startup -P yards.py -- OUT
"""
import math
import os
import sys

sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from parts import Model, circle, export_all, rectangle

STEPS = (2, 3, 4, 5, 6, 8)              # a piece for each; the builder makes them as high as the ground asks for


def bins():
    """Two on wheels and a sack that was too large for them."""
    model = Model("bins")
    for x, colour, lid in ((-0.4, "leaf_dark", "leaf"), (0.34, "denim", "navy")):
        model.rise(rectangle(0.6, 0.66, 0.05), [(0.08, 0.06), (0.95, 0)], colour, (x, 0, 0), bottom=True)
        model.block((0.66, 0.74, 0.09), (x, -0.02, 0.95), lid, soft=0.02, bottom=True)
        model.block((0.5, 0.12, 0.16), (x, 0.28, 0), "charcoal", soft=0)
    model.ball((0.3, 0.28, 0.3), (0.98, -0.05, 0.22), "charcoal", rough=0.12, detail=1)
    model.ball(0.09, (0.98, -0.05, 0.55), "charcoal", detail=1)
    return model.finish()


def plain_bins():
    model = Model("bins")
    for x, colour, lid in ((-0.4, "leaf_dark", "leaf"), (0.34, "denim", "navy")):
        model.block((0.6, 0.66, 1.02), (x, 0, 0), colour, soft=0, top_colour=lid)
    return model.finish()


def wheel(model, x, radius=0.33):
    ring = [(x + radius * math.cos(math.tau * i / 10), 0, radius + radius * math.sin(math.tau * i / 10)) for i in range(11)]
    model.tube(ring, 0.025, "charcoal", 3, closed_ends=False)
    for i in range(3):
        a = math.pi * i / 3
        model.tube([(x + radius * math.cos(a), 0, radius + radius * math.sin(a)), (x - radius * math.cos(a), 0, radius - radius * math.sin(a))],
                   0.008, "silver", 3, closed_ends=False)


def bicycle(colour="coral"):
    """Leans against the wall behind it."""
    model = Model("bicycle")
    with model.placed(0, 0, 0, tilt=-9):
        for x in (-0.52, 0.52):
            wheel(model, x)
        crank, saddle, head = (-0.08, 0, 0.3), (-0.24, 0, 0.82), (0.34, 0, 0.78)
        for path in ([(-0.52, 0, 0.33), crank, head, saddle, crank], [(-0.52, 0, 0.33), saddle], [(0.52, 0, 0.33), head, (0.3, 0, 0.95)]):
            model.tube(path, 0.02, colour, 4)
        model.tube([(0.3, -0.27, 0.97), (0.32, 0, 0.95), (0.3, 0.27, 0.97)], 0.018, "charcoal", 4)
        model.block((0.26, 0.14, 0.06), (-0.27, 0, 0.84), "charcoal", soft=0.02, bottom=True)
        model.block((0.28, 0.34, 0.2), (0.58, 0, 0.74), "wood_light", soft=0, bottom=True)
    return model.finish()


def door_steps(count):
    """From a threshold at the origin down to the ground, 1 m lower; a low wall on both sides holds them."""
    model, run, wide = Model("door_steps"), 0.3, 1.7
    model.block((wide, 0.95, 1.4), (0, -0.475, -1.4), "stone", soft=0, top_colour="cream")
    for i in range(1, count):
        model.block((wide, run, 1.4 - i / count), (0, -0.95 - run * (i - 0.5), -1.4), "stone", soft=0, top_colour="cream")
    far = 0.95 + run * (count - 1)
    for x in (-0.95, 0.95):
        model.add([(x + side, y, z) for side in (-0.12, 0.12) for y, z in ((0, -1.4), (-far, -1.4), (-far, 0.16 - (count - 1) / count), (-0.95, 0.16), (0, 0.16))],
                  [(0, 4, 3, 2, 1), (5, 6, 7, 8, 9), (4, 9, 8, 3), (3, 8, 7, 2), (2, 7, 6, 1)], ["cream", "cream", "kerb", "kerb", "cream"])
    return model.finish()


def door_step():
    """Before a shop on a slope, whose pavement is a hand or two lower than its floor."""
    model = Model("door_step")
    model.block((1.7, 0.42, 1.0), (0, -0.21, -1.0), "stone", soft=0, top_colour="cream")
    model.block((2.1, 0.74, 0.8), (0, -0.37, -1.0), "stone", soft=0, top_colour="cream")
    return model.finish()


def cellar_door():
    """In the stone below a house."""
    model = Model("cellar_door")
    arch = [(-0.72, 0), (0.72, 0), (0.72, 1.45)] + [(0.72 * math.cos(a), 1.45 + 0.5 * math.sin(a)) for a in (math.pi * i / 6 for i in range(1, 6))] + [(-0.72, 1.45)]
    model.add([(x * 1.18, -0.06, z * 1.05) for x, z in arch] + [(x * 1.18, 0, z * 1.05) for x, z in arch],
              [list(range(len(arch)))] + [(i, (i + len(arch)), (i + 1) % len(arch) + len(arch), (i + 1) % len(arch)) for i in range(len(arch))], "kerb")
    model.add([(x, -0.08, z) for x, z in arch], [list(range(len(arch)))], "own_shutters")
    for x in (-0.36, 0, 0.36):
        model.block((0.03, 0.02, 1.5), (x, -0.085, 0.04), "charcoal", soft=0)
    model.ball(0.05, (0.5, -0.12, 0.95), "brass", detail=1)
    model.block((0.2, 0.16, 0.22), (0, -0.12, 2.14), "lamp", soft=0, bottom=True)
    model.block((0.3, 0.22, 0.05), (0, -0.12, 2.36), "charcoal", soft=0, bottom=True)
    return model.finish()


def cellar_window():
    model = Model("cellar_window")
    model.block((1.1, 0.1, 0.62), (0, -0.02, 0), "kerb", soft=0, bottom=True)
    model.quad((-0.45, -0.075, 0.1), (0.45, -0.075, 0.1), (0.45, -0.075, 0.52), (-0.45, -0.075, 0.52), "window")
    for i in range(5):
        model.block((0.03, 0.03, 0.46), (-0.36 + 0.18 * i, -0.1, 0.08), "charcoal", soft=0)
    return model.finish()


MODELS = {
    "bins": bins, "bins_light": plain_bins, "bicycle": bicycle, "bicycle_teal": lambda: bicycle("teal"),
    "door_step": door_step, "cellar_door": cellar_door, "cellar_window": cellar_window,
    **{f"door_steps_{count}": lambda count=count: door_steps(count) for count in STEPS},
}

if __name__ == "__main__":
    export_all(MODELS)
