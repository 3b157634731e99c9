"""What lies in a shop's window, by what it sells: five things side by side, of few triangles each.

Each thing is a list of shapes: a body of rings ("turned", sides, colour, [(height, radius), ...]) or a box ("box", (width, depth, height), colour),
with where it stands as (x, y, z) at the end, if that isn't the middle.
"""
from parts import circle

SILL, DEEP, APART = 0.74, 0.66, 0.56            # metres: above the pavement, behind the wall, from thing to thing

LOAF = [("turned", 6, "wood_light", [(0, 0.17), (0.12, 0.2), (0.2, 0.1)])]
CAKE = [("turned", 8, "white", [(0, 0.09), (0.16, 0.05), (0.18, 0.24)]), ("turned", 8, "rose", [(0, 0.2), (0.12, 0.19)], (0, 0, 0.18))]
BAGUETTES = [("box", (0.08, 0.08, 0.62), "ochre", (x, 0, 0)) for x in (-0.1, 0, 0.1)] + [("box", (0.36, 0.2, 0.3), "wood", (0, -0.02, 0))]
BUNS = [("turned", 5, "ochre", [(0, 0.09), (0.08, 0.1), (0.13, 0.04)], (x, y, 0)) for x, y in ((-0.12, 0), (0.12, 0), (0, 0.12))]


def books(*colours):
    return [("box", (0.07, 0.2, 0.3 + 0.07 * (i * 2 % 3)), colour, (-0.17 + 0.08 * i, 0, 0)) for i, colour in enumerate(colours)]


def leaning(colour, spot):
    """A record or a picture: a square with something round on it."""
    return [("box", (0.4, 0.05, 0.4), colour), ("box", (0.18, 0.02, 0.18), spot, (0, -0.04, 0.11))]


def pot(colour, plant, flower=None):
    result = [("turned", 6, colour, [(0, 0.09), (0.2, 0.13)]), ("turned", 6, plant, [(0, 0.1), (0.12, 0.2), (0.3, 0.12), (0.36, 0.02)], (0, 0, 0.18))]
    return result + ([("turned", 5, flower, [(0, 0.03), (0.06, 0.09), (0.1, 0.02)], (x, -0.08, 0.42)) for x in (-0.09, 0.08)] if flower else [])


def bottle(colour, x=0.0):
    return ("turned", 5, colour, [(0, 0.06), (0.22, 0.06), (0.27, 0.025), (0.36, 0.025)], (x, 0, 0))


def cone(scoop):
    return [("turned", 6, "wood_light", [(0, 0.02), (0.3, 0.11)]), ("turned", 6, scoop, [(0, 0.13), (0.1, 0.14), (0.2, 0.06)], (0, 0, 0.3))]


def crate(colour):
    return [("box", (0.44, 0.3, 0.14), "wood_light")] + [("turned", 5, colour, [(0, 0.05), (0.05, 0.075), (0.12, 0.03)], (x, y, 0.13))
                                                        for x, y in ((-0.13, -0.05), (0.0, 0.04), (0.13, -0.05))]


def hat(colour, band):
    return [("turned", 5, "charcoal", [(0, 0.07), (0.03, 0.02), (0.22, 0.02)]), ("turned", 8, colour, [(0, 0.23), (0.02, 0.23), (0.03, 0.13)], (0, 0, 0.22)),
            ("turned", 8, band, [(0, 0.132), (0.05, 0.13)], (0, 0, 0.25)), ("turned", 8, colour, [(0, 0.125), (0.1, 0.11)], (0, 0, 0.3))]


def bust(colour):
    return [("turned", 5, "wood", [(0, 0.1), (0.03, 0.02), (0.2, 0.02)]),
            ("turned", 7, colour, [(0, 0.13), (0.16, 0.1), (0.34, 0.17), (0.44, 0.12), (0.47, 0.05), (0.54, 0.05)], (0, 0, 0.2))]


def bowl(colour, filling):
    return [("turned", 8, colour, [(0, 0.08), (0.04, 0.09), (0.16, 0.2)]), ("turned", 8, filling, [(0, 0.17), (0.05, 0.08)], (0, 0, 0.14))]


def pizza(topping):
    return [("turned", 5, "charcoal", [(0, 0.1), (0.04, 0.03), (0.2, 0.03)]), ("turned", 9, "ochre", [(0, 0.25), (0.04, 0.26)], (0, 0, 0.2)),
            ("turned", 9, topping, [(0, 0.21), (0.015, 0.2)], (0, 0, 0.24))]


def tin(colour, lid):
    return [("turned", 7, colour, [(0, 0.13), (0.26, 0.13)]), ("turned", 7, lid, [(0, 0.14), (0.05, 0.13), (0.09, 0.03)], (0, 0, 0.26))]


def fish(colour):
    return [("box", (0.5, 0.3, 0.1), "white"), ("turned", 4, colour, [(0, 0.02), (0.1, 0.08), (0.3, 0.05), (0.36, 0.01), (0.44, 0.07)], (0, 0, 0.08))]


THINGS = {
    "bakery": [LOAF, CAKE, BAGUETTES, BUNS, LOAF],
    "books": [books("red", "teal", "cream", "navy", "mustard"), leaning("cream", "teal"), books("plum", "sky", "coral", "olive"), leaning("coral", "white"),
              books("navy", "lemon", "rose", "mint", "brick")],
    "flora": [pot("terracotta", "leaf", "rose"), pot("white", "grass", "lemon"), pot("terracotta", "leaf_dark"), pot("teal", "leaf", "white"),
              pot("white", "grass_dark", "coral")],
    "vinyl": [leaning("coral", "black"), leaning("mustard", "navy"), leaning("black", "red"), leaning("sky", "black"), leaning("plum", "lemon")],
    "barber": [[bottle("teal", -0.1), bottle("mustard", 0.08)], bust("peach"),
               [("box", (0.14, 0.14, 0.13), colour, (0, 0, 0.13 * i)) for i, colour in enumerate(("red", "white", "navy", "white", "red"))], bust("skin_4"),
               [bottle("rose", -0.1), bottle("white", 0.08)]],
    "gelato": [cone("rose"), cone("mint"), cone("cream"), cone("coral"), cone("lemon")],
    "toys": [[("box", (0.2, 0.2, 0.2), "red", (-0.1, 0, 0)), ("box", (0.2, 0.2, 0.2), "mustard", (0.12, 0, 0)), ("box", (0.2, 0.2, 0.2), "teal", (0, 0, 0.2))],
             [("turned", 7, "red", [(0, 0.04), (0.08, 0.17), (0.22, 0.17), (0.3, 0.04)])],
             [("box", (0.44, 0.2, 0.12), "denim", (0, 0, 0.05)), ("box", (0.22, 0.18, 0.1), "white", (0.03, 0, 0.17))],
             [("turned", 7, "wood", [(0, 0.12), (0.14, 0.14), (0.22, 0.07)]), ("turned", 7, "wood", [(0, 0.06), (0.08, 0.11), (0.18, 0.04)], (0, 0, 0.22))],
             [("turned", 6, "mustard", [(0, 0.16), (0.34, 0.01)])]],
    "fruit": [crate("orange"), crate("red"), crate("lemon"), crate("grass"), crate("plum")],
    "tailor": [bust("navy"), [("turned", 6, colour, [(0, 0.07), (0.5, 0.07)], (x, 0, 0)) for x, colour in ((-0.13, "rose"), (0.03, "teal"), (0.19, "cream"))],
               bust("brick"), leaning("olive", "olive"), bust("cream")],
    "noodles": [bowl("red", "cream"), [bottle("brick", -0.08), bottle("black", 0.09)], bowl("navy", "lemon"), tin("red", "mustard"), bowl("white", "ochre")],
    "tea": [tin("teal", "brass"), bowl("white", "wood"), tin("red", "brass"), tin("olive", "cream"), bowl("sky", "wood")],
    "bikes": [leaning("white", "red"), [("turned", 7, "red", [(0, 0.2), (0.14, 0.16), (0.2, 0.06)])],
              [("turned", 12, "charcoal", [(0, 0.26), (0.04, 0.26)]), ("turned", 12, "silver", [(0, 0.21), (0.05, 0.03)])],
              [("turned", 7, "mustard", [(0, 0.2), (0.14, 0.16), (0.2, 0.06)])], [bottle("sky", -0.08), bottle("coral", 0.09)]],
    "pizza": [pizza("red"), [bottle("olive", -0.08), bottle("red", 0.09)], pizza("lemon"), tin("red", "white"), pizza("leaf")],
    "hats": [hat("cream", "navy"), hat("brick", "black"), hat("mint", "white"), hat("navy", "red"), hat("sand", "teal")],
    "maps": [leaning("sea", "sand"), [("turned", 5, "wood", [(0, 0.1), (0.05, 0.02), (0.12, 0.02)]),
                                      ("turned", 8, "sea", [(0, 0.07), (0.07, 0.16), (0.2, 0.18), (0.32, 0.08)], (0, 0, 0.1))],
             leaning("cream", "grass"), books("sand", "teal", "cream", "sea"), leaning("sand", "coral")],
    "fish": [fish("steel"), crate("coral"), fish("sky"), [("box", (0.4, 0.26, 0.22), "white"), ("box", (0.3, 0.2, 0.02), "sky", (0, 0, 0.22))], fish("rose")],
}


def put(model, shape, at):
    kind, *rest = shape
    place = rest.pop() if isinstance(rest[-1], tuple) and len(rest) == (4 if kind == "turned" else 3) else (0, 0, 0)
    at = [a + b for a, b in zip(at, place)]
    if kind == "box":
        size, colour = rest
        model.block(size, at, colour, soft=0)
        return
    sides, colour, rings = rest
    widest = max(radius for _, radius in rings)
    model.rise(circle(widest, sides), [(height, widest - radius) for height, radius in rings], colour, at)


def display(model, kind):
    for i, thing in enumerate(THINGS[kind]):
        for shape in thing:
            put(model, shape, (APART * (i - 2), DEEP, SILL))
