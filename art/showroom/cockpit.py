"""What a driver sees of his car: a closed cockpit for each one, which the game shows to nobody else.

Run:  blender -b --factory-startup -P cockpit.py -- OUTPUT_DIR [number ...]

It stands where the body's hulls meet, so nothing of the car shows through; its windscreen is as tall as the eye wants it,
since the roof outside gives way while one sits here. `Cockpit` in the game moves wheel, hands, arms and needles.
"""
import math
import os
import sys

import numpy as np

sys.dont_write_bytecode = True
sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
import dials  # noqa: E402
from car import kit, parts, preview_materials, seat  # noqa: E402
from designs import DESIGNS  # noqa: E402

Vector = parts.Vector
TILT = 22                               # degrees by which wheel and dials lean towards the eye; Cockpit.cs knows them, too
ABOVE_WAIST, BEHIND_SCREEN = .32, .88   # metres from where glass and body meet to the eye
HEADER = .44, .20                       # ahead of the eye and above it
WHEEL = .43, -.295
DIALS = .60, -.232
RIM = .172
EDGE = .66                              # of the dashboard, ahead of the eye
BACK, FLOOR = .62, .84                  # metres behind the eye where the room ends, and below it

# number: the dashboard's strip, the stitches, whether the wheel has three broad spokes
LOOKS = {
    "010": ("teal_dark", "mint", False), "020": ("wood_dark", "terracotta", False), "030": ("steel", "mustard", True),
    "040": ("wood", "wood_light", False), "050": ("olive", "sand", False), "060": ("steel", "orange", True),
    "070": ("red_dark", "red", True), "080": ("charcoal", "neon_cyan", True),
}


def rounded(path, times=2):
    """The same way with its corners cut off."""
    for _ in range(times):
        path = [path[0], *(a.lerp(b, share) for a, b in zip(path, path[1:]) for share in (.25, .75)), path[-1]]
    return path


class Cockpit:

    def __init__(self, car):
        self.car, self.made = car, []
        self.strip, self.thread, self.is_sporty = LOOKS[car.number]
        self.base = self.find_base()
        corner = max(self.base, key=lambda p: p[0] - p[1])
        self.corner = corner
        self.x = car.width * .215
        foot = self.foot(self.x)
        self.eye = Vector((self.x, car.y(foot[1] + BEHIND_SCREEN), foot[2] + ABOVE_WAIST))
        self.is_van = car.number == "030"               # bread stands behind its seats
        self.back = foot[1] + BEHIND_SCREEN + (.38 if self.is_van else BACK)
        if car.open_top:
            self.back = min(self.back, max(s for _, s in car.cockpit) - .02)

    # ---- places ----

    def find_base(self):
        """Where cabin and body meet, from the middle of the windscreen's foot round the corner and back: (x, s, z)."""
        car = self.car
        outline = [p for p in car.footprint(0, 120) if p[0] > -1e-6]
        outline.sort(key=lambda p: math.atan2(p[0], car.cabin_middle - p[1]))
        if car.open_top:
            # Its doors have no glass: the hole's edge is as good.
            hole = sorted((p for p in car.cockpit if p[0] > 0), key=lambda p: p[1])
            side = max(p[0] for p in hole) + .03
            outline = [p for p in outline if p[1] < self.pillar_end(outline)] + [(side, car.doors[0] + .2 + i * .12) for i in range(8)]
        return [(x, s, float(car.body.top(np.array(x), np.array(s)))) for x, s in outline]

    @staticmethod
    def pillar_end(outline):
        return max(outline, key=lambda p: p[0] - p[1])[1] + .06

    def ahead(self, s):
        return self.eye.y - self.car.y(s)

    def foot(self, x):
        """Of the windscreen, where it stands on the body."""
        front = [p for p in self.base if p[1] <= self.corner[1]]
        x = min(abs(x), self.corner[0])
        at = lambda i: float(np.interp(x, [p[0] for p in front], [p[i] for p in front]))  # noqa: E731
        return x, at(1), at(2)

    def flank(self, s):
        """x and height of the side windows' lower edge."""
        side = [p for p in self.base if p[1] >= self.corner[1]]
        at = lambda i: float(np.interp(s, [p[1] for p in side], [p[i] for p in side]))  # noqa: E731
        return at(0), at(2)

    def at(self, x, ahead, up):
        return Vector((x, self.eye.y - ahead, self.eye.z + up))

    # ---- shapes ----

    def keep(self, *objects):
        self.made += objects
        return objects[0]

    def sheet(self, name, loops, colour, angle=45, above=0):
        """An open surface that faces the driver, or somebody who flies `above` him."""
        obj = parts.skin(name, loops, colour, closed=False, caps=False, angle=angle)
        onlooker = self.eye + Vector((0, 0, above))
        towards = sum((onlooker - f.center).normalized().dot(f.normal) * f.area for f in obj.data.polygons)
        if towards < 0:
            obj.data.flip_normals()
        return self.keep(obj)

    def beam(self, name, path, wide, deep, colour):
        """A soft bar whose broad side faces the driver."""
        loops, path = [], [Vector(p) for p in path]
        for i, point in enumerate(path):
            along = (path[min(i + 1, len(path) - 1)] - path[max(i - 1, 0)]).normalized()
            out = (point - Vector((self.eye.x * .4, self.eye.y, self.eye.z)))
            out = (out - along * out.dot(along)).normalized()
            across = along.cross(out)
            loops.append([point + across * wide * math.copysign(abs(math.cos(a)) ** .7, math.cos(a))
                          + out * deep * math.copysign(abs(math.sin(a)) ** .7, math.sin(a))
                          for a in (2 * math.pi * k / 12 for k in range(12))])
        return self.keep(parts.skin(name, loops, colour, angle=60))

    def both(self, *objects):
        for obj in objects:
            self.keep(parts.mirrored(obj))

    # ---- the room ----

    def build(self):
        self.add_frame()
        self.add_doors()
        self.add_dashboard()
        self.add_back()
        self.add_mirrors()

    def add_frame(self):
        """Pillars, the windscreen's upper edge and the roof's lining."""
        x, s, z = self.corner
        ahead, up = HEADER
        top = min(x - .05, self.x + .27)
        foot, head = Vector((x - .012, self.car.y(s), z)), self.at(top, ahead - .05, up - .016)
        pillar = [foot.lerp(head, t) + Vector((.02, 0, .012)) * math.sin(math.pi * t) for t in np.linspace(-.04, 1, 8)]
        beam = [self.at(top * t, ahead + .045 * (1 - t * t) - .05, up + .012 * (1 - t * t) - .008) for t in np.linspace(.9, -.9, 13)]
        frame = rounded([*pillar, *beam, *(Vector((-p.x, p.y, p.z)) for p in pillar[::-1])])
        self.beam("frame", frame, .027, .022, "asphalt")
        if self.car.open_top:
            return
        behind = self.car.y(self.back) - self.eye.y
        rail = [head, *(self.at(top + .02, a, up + .01) for a in (.2, 0, -.25, -behind))]
        self.both(self.beam("rail", rail, .03, .025, "asphalt"))
        across = np.linspace(-1, 1, 13)
        scoop = .09 if self.is_van else 0               # reaches down through the roof
        rows = [(ahead, .0), (.3, .012), (0, .022), (-behind, .02)]
        if len(self.car.seats) > 1:                     # over the back seat, too: a spoiler at its end isn't seen from inside
            rows.append((-behind - .5, -.16))
        self.sheet("lining", [[self.at(top * t, a + (.045 * (1 - t * t) - .05 if a > .3 else 0), up + rise + .02 * (1 - t * t) - scoop * (1 - t ** 4)) for t in across]
                              for a, rise in rows], "asphalt_light")
        for x in (self.x, -self.x):
            self.keep(parts.block("visor", (.32, .13, .014), self.at(x, ahead - .125, up - .004), "asphalt_light", .006, 2, (3, 0, 0)))
        post = [self.at(top + .05, -.18, t) for t in (up, .0, -.4)]
        self.both(self.beam("post", post, .05, .03, "asphalt"))
        # Round the rear window.
        x, z = self.flank(self.back)
        corner = self.at(top, -behind, up + .005)
        self.both(self.beam("post", [corner, Vector((x, self.car.y(self.back), z - .03))], .05, .03, "asphalt"))
        self.beam("header", [self.at(top * t, -behind, up + .008) for t in np.linspace(1, -1, 7)], .03, .025, "asphalt")

    def add_doors(self):
        """From the edge outside, over the sill, down to the floor."""
        #        outwards from the glass, above the sill
        profile = ((.010, -.012), (.004, .016), (-.014, .022), (-.036, .017), (-.046, .002), (-.044, -.05), (-.05, -.10),
                   (-.056, -.104), (-.056, -.22), (-.05, -.226), (-.10, -.245), (-.105, -.285), (-.06, -.31), (-.06, -.62))
        lines = np.linspace(self.corner[1] - .02, self.back, 12)
        loops = [[(x + out, self.car.y(s), z + up) for out, up in profile] for s in lines for x, z in (self.flank(s),)]
        # Behind the door the body is still there.
        ledges = [self.ledge(s, self.flank(s)[0]) for s in np.linspace(lines[0], min(self.back, self.car.doors[1] + .01), 12)]
        card = self.sheet("door", loops, "asphalt", 35)
        low, high = self.flank(self.corner[1])[1] - .225, self.flank(self.corner[1])[1] - .10
        parts.coat(card, self.strip, lambda f: low < f.center.z < high and abs(f.normal.x) > .9)
        x, z = self.flank(self.corner[1] + .2)
        stitches = parts.tube("stitches", [(self.flank(s)[0] - .0415, self.car.y(s), self.flank(s)[1] + .0135) for s in lines], .0016, self.thread, 4)
        self.keep(stitches)
        self.both(card, stitches, self.sheet("ledge", ledges, "paint_main", 60, above=9))

    def ledge(self, s, x, above=.004):
        """Over the edge of the door outside, whose own shape is gone while one sits here."""
        body, wide = self.car.body, float(self.car.body.side(np.array(s), np.array(self.flank(s)[1] - .1)))
        over = [body.place("top", x + (wide - x - .015) * t, s) for t in (0, .25, .5, .75, 1)]
        return [(p[0], p[1], p[2] + above) for p in over] + [(wide + above, self.car.y(s), over[-1][2] - .12)]

    def add_back(self):
        """His friend's seat, the floor, and what closes the room behind both."""
        for made in seat(self.at(-self.x, .2, -FLOOR), .5, True, self.strip, "asphalt", "steel"):
            self.keep(made)
        x, z = self.flank(self.back)
        y, low = self.car.y(self.back), self.eye.z - FLOOR
        self.sheet("carpet", [[(-x, self.at(0, a, 0).y, low), (x, self.at(0, a, 0).y, low)] for a in (EDGE, 0)] + [[(-x, y, low), (x, y, low)]], "charcoal", above=9)
        heights = (low, z - .2, z, self.eye.z + HEADER[1] + .03) if self.is_van else (low, z - .2, z)
        self.sheet("wall", [[(x * t, y, up) for up in heights] for t in np.linspace(-1, 1, 5)], "asphalt")
        if self.car.open_top or self.is_van:
            return
        # Where the cabin stood the body has a hole.
        end = max(p[1] for p in self.base) - .03
        rows = [(s, *self.flank(s)) for s in np.linspace(self.back, end, 9)]
        self.sheet("tray", [[(x * t, self.car.y(s), z + .004) for t in np.linspace(-1, 1, 5)] for s, x, z in rows], "asphalt", above=9)

    def add_dashboard(self):
        edge, eye = EDGE, self.eye
        half = self.flank(self.corner[1] + .1)[0] - .03
        #        ahead of its edge, above the eye
        profile = ((.05, -.209), (.012, -.212), (-.004, -.221), (-.008, -.234), (0, -.246), (.016, -.25), (.02, -.262), (.022, -.305), (.016, -.309),
                   (.010, -.312), (.014, -.40), (.03, -.42), (.10, -.56), (.30, -.80))
        across = np.linspace(-1, 1, 33)
        loops = []
        for t in across:
            x, s, z = self.foot(half * t)
            x = half * t
            bend = .035 * abs(t) ** 5                   # round the driver and his friend
            front = [(x, self.car.y(s) - .03, z + .004), (x, self.car.y(s) + .015, z + .014)]
            near = [tuple(self.at(x, edge - bend + a, up)) for a, up in profile]
            middle = tuple((Vector(front[1]) * .5 + Vector(near[0]) * .5) + Vector((0, 0, .004)))
            loops.append([*front, middle, *near])
        board = self.sheet("dashboard", loops, "asphalt", 40)
        parts.coat(board, "charcoal", lambda f: f.normal.z > .75 and f.center.z > eye.z - .3)
        parts.coat(board, self.strip, lambda f: eye.z - .304 < f.center.z < eye.z - .264 and f.normal.y > .8)
        seam = [self.at(half * t, edge - .035 * abs(t) ** 5 - .0085, -.2365) for t in across]
        self.keep(parts.tube("stitches", seam, .0015, self.thread, 4))
        self.add_instruments()
        self.add_middle()
        for x in (half - .10, -half + .10):
            self.add_vent(x, edge - .021)
        glove = [self.at(-self.x + x, edge + .0085, up) for x, up in ((-.19, -.325), (.19, -.325), (.19, -.398), (-.19, -.398))]
        self.keep(parts.tube("lid", glove, .0022, "black", 4, closed=True),
                  parts.block("latch", (.07, .01, .014), self.at(-self.x, edge + .004, -.345), "steel", .004))

    def add_vent(self, x, ahead, up=-.284, wide=.12):
        self.keep(parts.block("frame", (wide, .02, .05), self.at(x, ahead + .028, up), "black", .012, 2))
        for i in range(3):
            self.keep(parts.block("slat", (wide - .02, .014, .004), self.at(x, ahead + .016, up + .013 * (i - 1)), "steel", .001, 1, (-20, 0, 0)))

    def add_instruments(self):
        """A hood over two dials."""
        ahead, up = DIALS
        arch = [(math.cos(a), max(-.9, math.sin(a))) for a in np.linspace(math.radians(-50), math.radians(230), 25)]
        def ring(deep, wide, high, lift=0): return [(wide * c, -deep, lift + high * s) for c, s in arch]  # noqa: E704
        hood = parts.skin("hood", [ring(.12, .125, .045, -.02), ring(.07, .142, .058, -.005), ring(-.018, .150, .069), ring(-.026, .146, .065),
                                   ring(-.018, .141, .060), ring(.014, .136, .056), ring(.014, .001, .001)], "asphalt", caps=False, angle=50)
        parts.coat(hood, "black", lambda f: f.center.y > -.016 and math.hypot(f.center.x / .143, f.center.z / .062) < .99)
        self.keep(self.lean(hood, self.at(self.x, ahead, up)))
        for side, strokes, red in ((1, 10, None), (-1, 7, .85)):
            face = kit.join("dial", *dials.face(strokes, red))
            self.keep(self.lean(face, self.at(self.x + side * .068, ahead, up)))

    @staticmethod
    def lean(obj, at):
        obj.data.transform(parts.Matrix.Translation(at) @ parts._turn((TILT, 0, 0)))
        return obj

    def add_middle(self):
        """A dark screen, knobs, and a console with a lever."""
        edge = EDGE
        self.keep(parts.block("screen", (.20, .022, .105), self.at(0, edge - .016, -.262), "black", .010, 2, (-12, 0, 0)),
                  parts.block("glass", (.18, .004, .086), self.at(0, edge - .0285, -.2645), "navy", .004, 1, (-12, 0, 0)))
        for x in (-.065, 0, .065):
            self.keep(parts.turned("knob", [(.012, .019), (-.008, .018), (-.011, .015), (-.011, .001)], "black", self.at(x, edge + .004, -.362), "Y", 18),
                      parts.block("mark", (.003, .003, .012), self.at(x, edge - .0075, -.354), self.thread, 0))
        for side in (-1, 1):
            self.add_vent(side * .16, edge - .019, wide=.08)
        self.keep(parts.block("console", (.22, .70, .22), self.at(0, edge - .33, -.60), "charcoal", .03, 2),
                  parts.block("gaiter", (.10, .12, .05), self.at(0, edge - .20, -.475), "black", .02, 2, taper=.5),
                  parts.tube("lever", [self.at(0, edge - .20, -.46), self.at(0, edge - .22, -.39)], .008, "silver", 8),
                  parts.turned("knob", [(0, .001), (.006, .02), (.03, .024), (.045, .014), (.05, .001)], "black", self.at(0, edge - .22, -.395), "Z", 14))

    @staticmethod
    def glass(wide, high, deep, at, turn):
        """A mirror in its housing, both with round corners."""
        oval = [(math.copysign(abs(math.cos(a)) ** .45, math.cos(a)), math.copysign(abs(math.sin(a)) ** .45, math.sin(a)))
                for a in (2 * math.pi * i / 28 for i in range(28))]
        profile = ((-1, .45), (-.85, .72), (-.5, .93), (-.15, 1), (0, .99), (.03, .955), (0, .92), (-.04, .91), (-.04, 0))
        obj = parts.skin("mirror", [[(wide / 2 * u * (1 - (1 - s) * high / wide), deep * d, high / 2 * v * s) for u, v in oval] for d, s in profile],
                         "charcoal", caps=False, angle=45)
        parts.coat(obj, "glass_dark", lambda f: f.normal.y > .99)
        obj.data.transform(parts.Matrix.Translation(at) @ parts._turn(turn))
        return obj

    def add_mirrors(self):
        ahead, up = HEADER
        at = self.at(self.x - .31, ahead - .02, up - .07)
        self.keep(self.glass(.22, .064, .03, at, (-6, 0, 14)), parts.tube("arm", [at - Vector((0, .02, 0)), self.at(at.x, ahead + .01, up)], .007, "charcoal", 8))
        x, z = self.flank(self.corner[1] + .14)
        at = Vector((x + .15, self.car.y(self.corner[1] + .12), z + .07))
        housing = self.glass(.175, .115, .09, at, (0, 0, 14))
        arm = parts.tube("arm", [(x - .01, at.y - .02, z + .01), (x + .05, at.y - .03, z + .03), (at.x - .03, at.y - .05, at.z - .02)], .013, "charcoal", 8)
        self.keep(housing, arm)
        self.both(housing, arm)

    # ---- what moves ----

    def wheel(self):
        hub, radius = self.hub, RIM
        ring = [(radius * math.cos(a), 0, radius * math.sin(a)) for a in (2 * math.pi * i / 40 for i in range(40))]
        made = [parts.tube("rim", ring, .0135 if self.is_sporty else .0115, "charcoal", 12, closed=True)]
        boss = [(.03, .001), (.03, .045), (-.006, .05), (-.016, .042), (-.019, .02), (-.019, .001)]
        made.append(parts.turned("boss", boss, "asphalt", axis="Y", segments=24))
        made.append(parts.turned("badge", [(-.018, .017), (-.0215, .014), (-.0215, .001)], "steel", axis="Y", segments=16))
        for a in (0, math.pi, -math.pi / 2):
            ways = [(.2, .030, -.004), (.55, .022, .006), (.96, .017, .001)] if self.is_sporty else [(.2, .014, .0), (.55, .010, .004), (.96, .009, 0)]
            loops = []
            for share, half, deep in ways:
                out, side = Vector((math.cos(a), 0, math.sin(a))), Vector((-math.sin(a), 0, math.cos(a)))
                loops.append([out * radius * share + side * half * u + Vector((0, deep + .005 * v, 0)) for u, v in ((-1, 0), (-.7, -1), (.7, -1), (1, 0), (.7, 1), (-.7, 1))])
            made.append(parts.skin("spoke", loops, "asphalt" if self.is_sporty else "silver", angle=30))
        if self.is_sporty:
            made.append(parts.tube("mark", [(radius * math.cos(a), 0, radius * math.sin(a)) for a in np.linspace(1.52, 1.62, 4)],
                                   .0145, self.thread, 10))
        return self.moving("steering_wheel", made, hub)

    def moving(self, name, made, at, leans=True):
        obj = kit.join(name, *made)
        if leans:
            obj.data.transform(parts._turn((TILT, 0, 0)))
        obj.location = at
        return obj

    def hands(self):
        """Two fists round the rim, in the hero's gloves, and sleeves that lead to his elbows."""
        found = []
        for name, side in (("left", 1), ("right", -1)):
            a = math.radians(28)
            out, along = Vector((math.cos(a), 0, math.sin(a))), Vector((-math.sin(a), 0, math.cos(a)))
            grip = out * RIM
            made = []
            for i in range(4):                          # fingers, from the index down
                at = grip + along * (.030 - .0195 * i)
                bow = [at + out * (.025 * math.cos(b)) + Vector((0, .025 * math.sin(b), 0)) for b in np.linspace(math.radians(80), math.radians(-165), 8)]
                made.append(parts.tube("finger", bow, [.0095] * 7 + [.006], "skin_3", 8))
                made.append(parts.tube("glove", bow[:4], [.0108] * 4, "black", 8))
            palm = [(.044, .012, .018), (.036, .022, .034), (0, .024, .041), (-.04, .022, .036), (-.062, .017, .027)]
            loops = [[grip + out * .018 + Vector((0, .027, 0)) + along * up + out * deep * math.cos(b) * 1.0 + Vector((0, wide * .62 * math.sin(b), 0))
                      for b in (2 * math.pi * k / 12 for k in range(12))] for up, deep, wide in palm]
            made.append(parts.skin("palm", loops, "black", angle=70))
            thumb = [grip + along * -.02 + out * -.008 + Vector((0, .034, 0)), grip + along * .008 + out * -.024 + Vector((0, .026, 0)),
                     grip + along * .036 + out * -.021 + Vector((0, .014, 0)), grip + along * .05 + out * -.014 + Vector((0, .008, 0))]
            made += [parts.tube("thumb", thumb, [.013, .0125, .0108, .007], "skin_3", 8), parts.tube("glove", thumb[:2] + [thumb[1].lerp(thumb[2], .4)], [.0145, .014, .013], "black", 8)]
            hand = kit.join("hand_" + name, *made)
            wrist = grip + out * .02 + Vector((0, .04, 0)) - along * .068
            if side < 0:
                hand.data.transform(parts.Matrix.Scale(-1, 4, (1, 0, 0)))
                hand.data.flip_normals()
                wrist.x = -wrist.x
            turned = parts._turn((TILT, 0, 0))
            hand.data.transform(turned)
            hand.location = self.hub
            wrist = self.hub + turned @ wrist
            elbow = self.at(self.x + side * .27, .10, -.50)
            found += [hand, self.arm("arm_" + name, wrist, elbow), parts.marker("wrist_" + name, wrist), parts.marker("elbow_" + name, elbow)]
        return found

    def arm(self, name, wrist, elbow):
        """Its origin is the wrist."""
        way = elbow - wrist
        points = lambda *shares: [way * share for share in shares]  # noqa: E731
        made = [parts.tube("skin", points(-.03, .06, .16), [.024, .0235, .027], "skin_3", 14),
                parts.tube("cuff", points(.13, .135, .225, .23), [.030, .037, .039, .034], "mustard", 16),
                parts.tube("sleeve", points(.22, .24, .6, 1.15), [.034, .041, .052, .058], "teal_dark", 16)]
        obj = kit.join(name, *made)
        obj.location = wrist
        return obj

    def make(self, out):
        self.hub = self.at(self.x, *WHEEL)
        self.build()
        self.keep(parts.tube("column", [self.hub + Vector((0, -.02, -.008)), self.at(self.x, EDGE + .05, -.36)], .026, "black", 12))
        for side in (-1, 1):
            self.keep(parts.tube("stalk", [self.hub + Vector((side * .02, -.045, 0)), self.hub + Vector((side * .125, -.05, .035))], [.006, .008], "black", 8))
        wheel, hands = self.wheel(), self.hands()
        needles = [self.moving("needle_" + name, dials.needle(), self.at(self.x + side * .068, *DIALS)) for side, name in ((1, "speed"), (-1, "revs"))]
        shell = kit.join("shell", *self.made)
        root = parts.marker(self.car.number, (0, 0, 0))
        objects = [shell, wheel, *hands, *needles, parts.marker("eye", self.eye)]
        parts.bpy.context.view_layer.update()
        meshes = [o for o in objects if o.type == "MESH"]
        kit.bake_occlusion([shell], rays=40, reach=.45, strength=.75, ground=False, lift=.004, follow_shading=True)
        for obj in meshes[1:]:
            kit.bake_occlusion([obj], rays=32, reach=.08, strength=.6, ground=False, lift=.002, follow_shading=True)
        for obj in objects:
            obj.parent = root
        print(f"MODEL Cockpits/{self.car.number}: {parts.triangles(meshes)} triangles")
        kit.export(os.path.join(out, "Cockpits", self.car.number + ".glb"), [root, *objects])


def main():
    out, *wanted = sys.argv[sys.argv.index("--") + 1:]
    for design in DESIGNS:
        if not wanted or design.number in wanted:
            kit.clear()
            parts.soft_edges = True
            preview_materials(design.colours)
            Cockpit(design()).make(out)


if __name__ == "__main__":
    main()
