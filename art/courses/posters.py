"""The poster on a roof by the promenade, as it hangs there by day and as it glows at night.

/usr/bin/python3 posters.py ASSETS_DIR
"""
import os
import sys

from PIL import Image, ImageDraw, ImageFilter, ImageFont

SIZE = (1024, 512)
ASSETS = sys.argv[1] if len(sys.argv) > 1 else os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "assets")
FONT = "/usr/share/fonts/opentype/inter/Inter-ExtraBold.otf"


def words(pen, text, y, size, ink):
    font = ImageFont.truetype(FONT, size)
    pen.text(((SIZE[0] - pen.textlength(text, font=font)) / 2, y), text, font=font, fill=ink)


def roofs(pen, ink, width=0):
    """The houses along the lower edge."""
    line = [(0, 512), (0, 420), (90, 420), (90, 380), (170, 340), (250, 380), (250, 430), (350, 430), (350, 360), (470, 360), (470, 410), (560, 410), (620, 370), (680, 410), (680, 440),
            (790, 440), (790, 350), (880, 350), (880, 400), (1024, 400), (1024, 512)]
    if width:
        pen.line(line, fill=ink, width=width, joint="curve")
    else:
        pen.polygon(line, fill=ink)


def by_day():
    picture = Image.new("RGB", SIZE, "#8ED2E8")
    pen = ImageDraw.Draw(picture)
    pen.ellipse((700, 60, 1000, 360), fill="#FFD56B")
    roofs(pen, "#E86F4E")
    words(pen, "MARISOL BAY", 92, 128, "#20304A")
    words(pen, "LOOK UP MORE OFTEN", 246, 58, "#20304A")
    return picture


def by_night():
    def lamps(image):
        pen = ImageDraw.Draw(image)
        pen.ellipse((700, 60, 1000, 360), outline="#FFB52E", width=9)
        roofs(pen, "#FF4FA3", width=9)
        words(pen, "MARISOL BAY", 92, 128, "#7DF3FF")
        words(pen, "LOOK UP MORE OFTEN", 246, 58, "#FFD56B")
        return image
    halo = lamps(Image.new("RGB", SIZE, "#0E1424")).filter(ImageFilter.GaussianBlur(16))
    return lamps(halo)


if __name__ == "__main__":
    folder = os.path.join(ASSETS, "Misc")
    os.makedirs(folder, exist_ok=True)
    by_day().save(os.path.join(folder, "MainBuildingAtlasDay.png"), optimize=True)
    by_night().save(os.path.join(folder, "MainBuildingAtlasNight.png"), optimize=True)
