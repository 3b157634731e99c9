/*
 * Draws one sprite of the map, which MapView hands to Show in each frame with its place and size.
 * A pin may get another sprite at any time, so Dress renews icon and colours when sprite or colour
 * differ from the last ones, while place, scale, angle and pulse are set in every call.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>One sign on the map: an icon on a disc. At the edge of the small map a tip points to what lies farther off.</summary>
sealed class MapPin : Element
{
    const float Lift = 0.85f;           // of its size
    const float Bright = 0.75f;         // discs that are brighter have a dark icon

    readonly float usualSize;
    readonly Icon icon;
    readonly Element disc, tip, towards, ring;
    readonly Picture heading;
    MapSprite? shown;
    Colour colour;

    public MapPin(float size)
    {
        usualSize = size;
        this.Sized(size).Centre();
        icon = new Icon("map", size * 0.62f).Centre();
        heading = new Picture("heading").Sized(size * 1.3f).Centre();
        ring = new Element("Ring").Fill();
        tip = new Element("Tip") { Angle = 45 }.Sized(size * 0.6f).Around(0.5f, 0.88f);
        towards = new Element("Towards") { tip }.Fill();
        disc = new Element("Disc") { icon }.Fill();
        Add(ring, towards, disc, heading);
    }

    public void Show(MapSprite sprite, Vector2 place, float size)
    {
        if (sprite != shown || sprite.Colour != colour) Dress(sprite);
        (Alpha, Shift) = (1, sprite.IsPin ? place + Vector2.UnitY * size * Lift : place);
        float scale = size / usualSize;
        // Drawn for 46 units, a sign of 43 has a scale of 0.93 and stays at 1; one of 60 grows to
        // 1.3.
        Scale = MathF.Abs(scale - 1) < 0.1f ? 1 : scale;       // at rest it is sharpest
        // Whatever has a heading is a bare arrow within the map; at the edge it becomes a disc,
        // and the tip turns around that to show the heading.
        bool isArrow = sprite.Heading != null && !sprite.IsAtEdge;
        (disc.Alpha, heading.Alpha) = isArrow ? (0, 1) : (1, 0);
        towards.Alpha = sprite.IsPin || sprite.IsAtEdge && sprite.Heading != null ? 1 : 0;
        heading.Angle = towards.Angle = sprite.IsPin ? 180 : sprite.Heading ?? 0;
        if (sprite.Ring <= 0) return;
        // Runs from 0 to 1 in 1.2 seconds: halfway the ring is half faded and 1.4 times its own
        // size.
        float beat = (float)(Now % 1.2 / 1.2);
        (ring.Alpha, ring.Scale) = (1 - beat, sprite.Ring * (1 + beat * 0.8f));
    }

    void Dress(MapSprite sprite)
    {
        (shown, colour) = (sprite, sprite.Colour);
        icon.Sign = sprite.Sign;
        // The mean of the three channels: 1, 0.9 and 0.5 give 0.8, which is above 0.75, so icon
        // and rim turn black.
        bool isBright = (colour.R + colour.G + colour.B) / 3 > Bright;
        icon.Ink = isBright ? Palette.Black : Palette.Pure;
        var rim = (isBright ? Palette.Black : Palette.Pure, 2.5f);
        disc.Skin = new(99, colour) { Ring = rim };
        tip.Skin = new(2, colour) { Ring = rim };
        ring.Skin = sprite.Ring > 0 ? new(99, colour.Fade(0.5f)) : null;
    }
}
