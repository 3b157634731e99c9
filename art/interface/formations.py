"""Nine formations of up to six dots, lit below and unlit above: one picture, 33 pixels from one to the next.

python3 formations.py OUT          (OUT/gfx/Formations_296x32.png)
"""
import os
import struct
import sys
import zlib

SIDE, STEP, COUNT = 32, 33, 9
WIDTH, HEIGHT = STEP * (COUNT - 1) + SIDE, 2 * SIDE
DOTS = ["010 111", "111 111", "100 010 001", "010 101 010", "111 010", "001 010 100", "101 010 101", "110 011", "111 101"]


def has_dot(formation, x, y):
    """Whether a pixel of the icon lies on one of the dots, which stand on a grid of three by three."""
    rows = DOTS[formation].split()
    row, column = y * 3 // SIDE, x * 3 // SIDE
    top = (3 - len(rows)) // 2
    if not top <= row < top + len(rows) or rows[row - top][column] == "0":
        return False
    cell = SIDE / 3
    return (x + 0.5 - (column + 0.5) * cell) ** 2 + (y + 0.5 - (row + 0.5) * cell) ** 2 < 14


def pixel(x, y):
    formation, across = divmod(x, STEP)
    if across >= SIDE or not has_dot(formation, across, y % SIDE):
        return 0, 0, 0, 0
    return (255, 176, 46, 255) if y >= SIDE else (180, 177, 170, 255)


def chunk(kind, content):
    return struct.pack(">I", len(content)) + kind + content + struct.pack(">I", zlib.crc32(kind + content))


def main(out):
    rows = b"".join(b"\0" + b"".join(bytes(pixel(x, y)) for x in range(WIDTH)) for y in range(HEIGHT))
    os.makedirs(os.path.join(out, "gfx"), exist_ok=True)
    with open(os.path.join(out, "gfx", "Formations_296x32.png"), "wb") as file:
        file.write(b"\x89PNG\r\n\x1a\n" + chunk(b"IHDR", struct.pack(">IIBBBBB", WIDTH, HEIGHT, 8, 6, 0, 0, 0))
                   + chunk(b"IDAT", zlib.compress(rows, 9)) + chunk(b"IEND", b""))


main(sys.argv[1])
