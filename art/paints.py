"""Colours between those of the palette, for land whose meadows and beaches run softly into each other."""
import bpy
import numpy as np

import kit


def rgb(colour):
    """Of a colour by its name, or of one that was mixed before."""
    return np.array([int(kit.PALETTE[colour][i:i + 2], 16) for i in (1, 3, 5)], float) if isinstance(colour, str) else colour


def blend(a, b, share):
    a, b = rgb(a), rgb(b)
    return a + (b - a) * min(1, max(0, float(share)))


class Paints:
    """A palette of its own: the game reads a colour for each corner and blends between them."""
    SIDE = 64

    def __init__(self):
        self.known = {}

    def uv(self, colour):
        key = tuple(int(round(v / 3)) * 3 for v in colour)
        index = self.known.setdefault(key, len(self.known))
        return (index % self.SIDE + 0.5) / self.SIDE, (index // self.SIDE + 0.5) / self.SIDE

    def material(self):
        if len(self.known) > self.SIDE ** 2:
            raise ValueError(f"{len(self.known)} colours are too many.")
        image = bpy.data.images.new("land", self.SIDE, self.SIDE)
        pixels = np.ones((self.SIDE ** 2, 4))
        pixels[:len(self.known), :3] = np.array(list(self.known)) / 255
        image.pixels = np.clip(pixels, 0, 1).ravel().tolist()
        image.pack()
        return kit._material("palette", image=image, roughness=0.75)
