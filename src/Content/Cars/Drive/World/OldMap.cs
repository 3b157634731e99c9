namespace RooftopRedline.Content;

/// <summary>It was torn to pieces. On each one a share of the place's diamonds is drawn, which whoever finds it sees as crosses on his own map.</summary>
sealed class OldMap(DrivePlace place)
{
    readonly string[] pieces = [.. place.Secrets.Select(static it => SavedKeys.ItemFound(it.itemType, it.itemID))];         // under which it is saved that they were found
    readonly string[] diamonds = place.DiamondKeys();

    public int Pieces => pieces.Length;
    public int Found => pieces.Count(static piece => Saved.Int(piece) == 1);

    /// <summary>Of the diamonds that still lie there.</summary>
    public int Crosses => diamonds.Where((diamond, number) => Saved.Int(diamond) != 1 && Saved.Int(PieceWith(number)) == 1).Count();

    /// <summary>For a diamond, by its number.</summary>
    public SceneObject Cross(int number) => new("Old map")
    {
        new MapCross(PieceWith(number)),
        new SceneObject("Cross", isOn: false) { new MarkForMiniMap { IconImage = Sign, Color = Ink, IconScale = 14, SortLayer = 0.6f } },
    };

    public const string Sign = "close";
    public static readonly Colour Ink = Engine.Ui.Palette.Ochre;

    /// <summary>His own mark lies on a cross if he has marked that.</summary>
    public static bool HasCrossAt(Vector3 place, MiniMap map)
    {
        foreach (var sign in map.Sprites)
            if (sign is { Sign: Sign, IsOn: true } && sign.Position == place) return true;
        return false;
    }

    string PieceWith(int diamond) => pieces[diamond % pieces.Length];
}
