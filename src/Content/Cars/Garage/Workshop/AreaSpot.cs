using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A part of the car to choose, named where it is. It goes along when somebody walks around the car.</summary>
[Order(100)]        // after the eye
public sealed class AreaSpot : Card
{
    const float Stem = 64, Dot = 9;

    static readonly Skin face = Skin.Card with { Shadow = new(8, 12, 0.3f) }, chosen = face with { Face = Palette.Red };

    readonly MainGarageManager garage;
    readonly CarPart part;

    public AreaSpot(MainGarageManager garage, string name, CarPart part, Action open) : base(name)
    {
        (this.garage, this.part) = (garage, part);
        (Clicked, Clips, MarksFocus, Skin) = (_ => open(), false, true, face);
        this.Pin(0.5f, 0, 0, 0).High(56).Padded(22, 0);
        Add(new Text(name, TextStyle.Strong));
    }

    /// <summary>Whether the car on show has this part at all, and one sees it: nobody pays for calipers behind closed wheels.</summary>
    public bool IsThere => part switch
    {
        CarPart.Roof => !garage.lineUp.scp.isOpen,
        CarPart.Spoiler => garage.lineUp.scp.hasWing || TheManager.currentSpoilerID != CarAssembly.OwnPart,
        CarPart.RearWheel => !ShowroomTable.Current.Rims.Any(static rim => rim.PartNo == TheManager.currentRimID && rim.IsClosed),
        _ => true,
    };

    /// <summary>Left and right lead along the car and round it, never up to the bar.</summary>
    protected override bool Steered(Direction direction)
    {
        if (direction is not (Direction.Left or Direction.Right)) return false;
        List<AreaSpot> spots = [];
        Parent!.Object.FindAllBelow(spots);
        spots = [.. spots.Where(static spot => spot.IsActive).OrderBy(static spot => spot.ScreenRect.Centre.X)];
        int next = spots.IndexOf(this) + (direction == Direction.Right ? 1 : spots.Count - 1);
        Screen.FocusOn(spots[next % spots.Count], byKeys: true);
        return true;
    }

    protected override void Late()
    {
        var place = garage.rig.mainCamera.ToScreen(TheManager.carObject.Transform.ToWorld(CarPlaces.Of(part, TheManager.carObject)));
        Position = new(place.X, place.Y + Stem);
    }

    protected override void Draw(Quads quads)
    {
        bool isChosen = Screen.Focused == this;
        (Skin, quads.Pen.Ink) = isChosen ? (chosen, Palette.Pure) : (face, Palette.Black);
        float middle = Rect.Width / 2;
        quads.Box(new(middle - 1.5f, -Stem, 3, Stem), Skin.Face);
        quads.Box(new(middle - Dot - 3, -Stem - Dot - 3, Dot * 2 + 6, Dot * 2 + 6), Palette.Black.Fade(0.35f), 99);
        quads.Box(new(middle - Dot, -Stem - Dot, Dot * 2, Dot * 2), Skin.Face, 99);
        base.Draw(quads);
    }
}
