using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Somebody of the town with whom one has business: his face, what it is about, and how he puts it.</summary>
public sealed class Neighbour : Row
{
    const float Size = 132;

    public readonly Text Heading = new("", TextStyle.Heading), Words = new("", ink: Palette.AsphaltLight) { IsParagraph = true };

    public readonly Picture Face;

    /// <param name="face">One of the pictures of people.</param>
    public Neighbour(string face, string heading = "", string words = "") : base(28)
    {
        (Heading.Value, Words.Value) = (heading, words);
        Add(Face = Portrait(face, Size), new Column(8) { Heading, Words }.Growing());
    }

    public static Picture Portrait(string face, float size) => new Picture("People/" + face, Fit.Cover) { Radius = size * 0.1f }.Sized(size);
}
