"""What turns of the fair's wheel: its rim about its x axis, and sixteen cabins that hang on it, in all the city's colours.

blender -b --factory-startup -P fair_wheel.py -- OUT
"""
import os
import sys

sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from parts import Model, arc_point, kit

HUB, RADIUS, CABINS = 22.0, 18.0, 16
COLOURS = ("red", "mustard", "teal", "white", "coral", "denim", "mint", "lilac")


def rim():
    model = Model("rim")
    for x in (-1.32, 1.32):
        for size, thick in ((RADIUS, 0.22), (RADIUS * 0.62, 0.12)):
            ring = [(x, *arc_point(0, 0, size, 360 * i / 32)) for i in range(33)]
            model.tube(ring, thick, "coral" if size == RADIUS else "white", 5, closed_ends=False)
        for i in range(CABINS):
            model.tube([(x, 0, 0), (x, *arc_point(0, 0, RADIUS, 22.5 * i))], 0.07, "white", 3, closed_ends=False)
        for i in range(32):
            model.ball(0.2, (x * 1.24, *arc_point(0, 0, RADIUS + 0.1, 11.25 * i)), ("lamp", "neon_pink")[i % 2], detail=1)
    return model.finish()


def cabin(number):
    """Hangs on a bar through its origin."""
    model, colour = Model(f"cabin_{number}"), COLOURS[number % len(COLOURS)]
    model.block((1.9, 1.7, 0.9), (0, 0, -2.4), colour, soft=0.12, bottom=True)
    model.block((1.7, 1.5, 0.75), (0, 0, -1.5), "glass", soft=0)
    model.block((2.0, 1.9, 0.22), (0, 0, -0.78), colour, soft=0.08, bottom=True)
    model.tube([(-1.3, 0, 0), (1.3, 0, 0)], 0.09, "charcoal", 4)
    model.tube([(0, 0, -0.6), (0, 0, 0)], 0.06, "charcoal", 3)
    return model.finish()


if __name__ == "__main__":
    kit.clear()
    parts = [rim(), *(cabin(i) for i in range(CABINS))]
    for part in parts:
        kit.bake_occlusion([part], rays=32, reach=1.2, ground=False)
    parts[0].location = (0, 0, HUB)
    for i, part in enumerate(parts[1:]):
        part.location = (0, *arc_point(0, HUB, RADIUS, 360 * i / CABINS))
    kit.export(os.path.join(kit.output_dir(), "fair_wheel.glb"), parts)
