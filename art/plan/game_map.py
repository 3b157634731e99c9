"""The map that players carry: few colours and clear edges, so that streets can be read at the size of a coin.

Run:  python3 game_map.py       (needs numpy; a minute) writes assets/Interface/Pictures/map.png

It shows more than the city, and its edges have plain colours: the game may draw them on for ever.
"""
import json
import os

import numpy as np

import design
import ground
from drawing import Picture, mix, rgb
from geometry import plot, to_shape

HERE = os.path.dirname(os.path.abspath(__file__))
REACH, PIXELS = 600.0, 2400     # metres from the middle to an edge, and the side of the picture
CITY = 499.0                    # the plan knows nothing beyond; there land and sea go on as they are at its edge
STEP = 2.0
COAST = 82.0                    # metres of land around the city, from just within its edge

LAND, PARK, WOOD = mix("cream", "white", 0.45), mix("grass", "cream", 0.52), mix("grass", "cream", 0.38)
SAND, ROCK, WATER, SHALLOWS = mix("sand", "lemon", 0.25), mix("stone", "cream", 0.55), mix("sky", "sea", 0.16), mix("sky", "white", 0.3)
STREET, KERB = rgb("white") * 0.3 + 0.7, mix("cream", "pavement", 0.6)
HOUSE, TOWER, ROOFS = mix("cream", "sand", 0.5), mix("cream", "pavement", 0.45), mix("terracotta", "cream", 0.62)


def finer(picture, values, step):
    """Reads a raster that covers the picture at each of its pixels."""
    at = np.clip((np.arange(picture.size) + 0.5) / picture.scale / step - 0.5, 0, len(values) - 1.001)
    i, t = at.astype(int), at - at.astype(int)
    rows = values[i] * (1 - t)[:, None] + values[i + 1] * t[:, None]
    return rows[:, i] * (1 - t) + rows[:, i + 1] * t


def soften(values, times):
    for _ in range(times):
        padded = np.pad(values, 1, mode="edge")
        values = (padded[1:-1, 1:-1] * 2 + padded[:-2, 1:-1] + padded[2:, 1:-1] + padded[1:-1, :-2] + padded[1:-1, 2:]) / 6
    return values


def lay(picture, amount, colour):
    picture.pixels += (rgb(colour) - picture.pixels) * amount[..., None]


def nature(picture, plan, edges):
    axis = (np.arange(int(2 * REACH / STEP)) + 0.5) * STEP - REACH
    x0, z0 = np.meshgrid(axis, -axis)
    x, z = np.clip(x0, -CITY, CITY), np.clip(z0, -CITY, CITY)
    points = np.column_stack([x.ravel(), z.ravel()])
    out = np.hypot(x0 - x, z0 - z)          # shores beyond the city wind a little
    sea = np.concatenate([ground.shore(part, edges) for part in np.array_split(points, 40)]).reshape(x.shape)
    sea = np.where(sea > 0, sea * (1 + out / 30), sea)      # out there it is deep soon, or pale water would go on in stripes
    sea = finer(picture, sea + 15 * np.sin(np.minimum(out, 96) / 19) * np.clip(1.4 - abs(sea) / 30, 0, 1), STEP)
    lake = finer(picture, ground.lake(points).reshape(x.shape), STEP)
    park = next(d["outline"] for d in plan["districts"] if d["id"] == "park")
    meadow = (to_shape(points, park) < 0).reshape(x.shape)

    cell = plan["terrain"]["cell"]
    cover = np.array([list(row) for row in plan["terrain"]["cover"]])[::-1]
    rows, columns = ((500 - z) / cell).round().astype(int), ((x + 500) / cell).round().astype(int)
    here = cover[rows, columns]
    beyond = np.maximum(abs(x0), abs(z0)) > 505

    def share(letter, also=False):
        return np.clip((finer(picture, soften(((here == letter) | also) * 1.0, 6), STEP) - 0.5) * 8 + 0.5, 0, 1)

    # Hills beyond the city rise in steps and fall into the sea, which goes on for ever on all sides.
    far = np.hypot(np.maximum(abs(x0) - 470, 0), np.maximum(abs(z0) - 470, 0)) + 9 * np.sin(x0 / 31 + np.cos(z0 / 47)) + 7 * np.sin(z0 / 23)
    hills = finer(picture, far, STEP)
    sea = np.maximum(sea, hills - COAST)

    picture.pixels[:] = LAND
    lay(picture, share("g", (beyond | meadow) & (here != "w")), PARK)
    for start, colour in ((34, WOOD), (54, mix("grass", "cream", 0.26))):
        lay(picture, np.clip((hills - start) * picture.scale + 0.5, 0, 1), colour)
    lay(picture, share("r"), ROCK)
    beach = share("s") + np.clip(1 - abs(sea + 3) / 6, 0, 1) * share("s")
    lay(picture, np.clip(beach, 0, 1), SAND)
    for shore in (sea, -lake):
        wet = np.clip(shore * picture.scale + 0.5, 0, 1)
        lay(picture, wet, WATER)
        for far, strength in ((7, 0.75), (16, 0.4)):        # pale water along the shore, in two steps
            lay(picture, wet * np.clip((far - shore) * picture.scale + 0.5, 0, 1) * strength, SHALLOWS)


def streets(picture, edges, plan):
    for path in plan["footpaths"]:
        picture.strokes([[p[::2] for p in path["line"]]], path["width"], "white", 0.8)
    picture.strokes([plan["promenade"]["line"]], plan["promenade"]["width"], mix("cream", "peach", 0.5))
    for pier in plan["piers"]:
        (ax, az), (bx, bz) = pier["line"]
        yaw = np.degrees(np.arctan2(bx - ax, bz - az))
        picture.shape(plot((ax + bx) / 2, (az + bz) / 2, yaw, pier["width"], np.hypot(bx - ax, bz - az)), mix("wood_light", "cream", 0.55))
    for e in edges:
        if e.get("structure") == "tunnel":
            picture.line(e["flat"], e["carriageway"], "white", 0.6, dash=(9, 7, 0))
    above = [e for e in edges if e.get("structure") != "tunnel"]
    for grow, colour in ((4.0, KERB), (1.6, STREET)):
        for width in sorted({e["carriageway"] for e in above}):
            picture.strokes([e["flat"] for e in above if e["carriageway"] == width], width + grow, colour)
    for e in above:
        if e["kind"] in ("coast", "avenue") and e["length"] > 40:
            picture.line(e["flat"], 1.0, mix("mustard", "white", 0.3), dash=(6, 6, 3))


def houses(picture, plan):
    fields = plan["buildings"]["fields"]
    rows = [dict(zip(fields, row)) for row in plan["buildings"]["rows"]]
    for h in rows:
        picture.shape(plot(h["x"] + 0.7, h["z"] - 0.9, h["facing"], h["width"], h["depth"]), mix("cream", "asphalt", 0.45), 0.55)
    for h in rows:
        colour = ROOFS if h["roof"] == "tiled" else TOWER if h["family"] == "tower" else HOUSE
        picture.shape(plot(h["x"], h["z"], h["facing"], h["width"], h["depth"]), colour)
    for place in plan["places"]:
        if "plot" in place:
            yard = place["kind"] in ("boss", "drift", "parkour", "tank", "heliport")
            picture.shape(plot(place["at"][0], place["at"][2], place["facing"], *place["plot"]), mix("pavement", "cream", 0.45) if yard else ROOFS * 0.94)


def open_places(picture, plan):
    colours = {"garden": PARK, "square": mix("cream", "peach", 0.55), "quarry": mix("sand", "stone", 0.4)}
    for place in plan["open_places"]:
        if place["kind"] in colours:
            picture.shape(place["outline"], colours[place["kind"]])


def trees(picture, plan):
    for kind, x, z, size in plan["trees"]["rows"]:
        if kind != "palm":
            picture.disc(x, z, 2.6 * size, WOOD * 0.94)


def draw():
    plan = json.load(open(os.path.join(HERE, "plan.json")))
    edges = [e | {"street": e["name"], "flat": [p[::2] for p in e["line"]]} for e in plan["roads"]]
    picture = Picture(PIXELS, REACH)
    nature(picture, plan, edges)
    open_places(picture, plan)
    trees(picture, plan)
    streets(picture, edges, plan)
    houses(picture, plan)
    picture.save(os.path.join(HERE, "..", "..", "assets", "Interface", "Pictures", "map.png"))


if __name__ == "__main__":
    draw()
