"""Faces and needles of a car's instruments.

They show their face towards +y, to whoever sits behind them. A needle points up and turns around its origin.
"""
import math

from car import parts

RADIUS, FACE = .044, .008       # metres; how far it stands out
SWEEP = 125                     # degrees to either side of the top


def mark(degrees, long, wide, colour):
    """A stroke that ends near the edge."""
    a = math.radians(degrees)
    middle = RADIUS - .004 - long / 2
    return parts.block("mark", (wide, .001, long), (-middle * math.sin(a), FACE + .0006, middle * math.cos(a)), colour, 0, 1, (0, -degrees, 0))


def face(strokes, red_from=None):
    made = [parts.turned("face", [(0, RADIUS + .003), (FACE + .001, RADIUS + .002), (FACE, RADIUS - .001), (FACE, .001)], "trim", axis="Y", segments=28)]
    for i in range(strokes * 2 + 1):
        at = i / (strokes * 2)
        is_red = red_from is not None and at >= red_from
        made.append(mark(-SWEEP + 2 * SWEEP * at, .009 if i % 2 == 0 else .005, .0024 if i % 2 == 0 else .0014, "lamp_brake" if is_red else "lamp_head"))
    return made


def needle():
    return [parts.block("needle", (.003, .001, .044), (0, FACE + .003, .012), "lamp_indicator_left", 0),
            parts.turned("hub", [(FACE, .006), (FACE + .005, .005), (FACE + .005, .001)], "trim", axis="Y", segments=12)]
