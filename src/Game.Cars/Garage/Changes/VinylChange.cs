/*
 * Lets one choose a vinyl from one folder and dye it. Begin loads the folder's textures into the
 * selector, looks for the one that the car wears and shows it. ShowEntry lays the chosen texture
 * on the body paints and gives the mixer its tint, and Store writes folder, name and colour. Wear
 * needs no selector: it dresses a car from TheManager's vinyl and the stored colour.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Pictures over the paint. The first of each list is the bare body, which has no colour to choose.</summary>
public sealed class VinylChange : ListChange
{
    public readonly string Folder;                      // and the type that is stored

    const string Bare = "000";

    readonly int price;

    public VinylChange(MainGarageManager garage, string folder, string tab, int price) : base(garage)
    {
        (Folder, Tab, this.price) = (folder, tab, price);
        (Title, Install, View) = (folder.ToUpperInvariant() + " VINYLS", "PAINT", new(-130, -5, 0.2f, 1.1f, 9));
        Help = "A vinyl lies over the paint. White leaves it as it is, any other colour dyes it.";
    }

    public override Element[] Tools => [Selector.selectorDotsParent];
    public override bool IsPaint => true;
    public override int Count => Selector.currentShowingTextures.Length;
    public override int Price => Career.paintPrice(price);
    /// <summary>
    /// The bare body counts with a tint of 0, so a colour left in the material makes no difference
    /// there.
    /// </summary>
    protected override object Look => (Shown, IsBare ? 0 : CarMaterials.carMainMaterial.VinylTint.Packed);
    /// <summary>
    /// If FindWorn found nothing, the selector stands at entry 0 but Own doesn't, so Open remembers
    /// no look and nothing counts as on the car.
    /// </summary>
    protected override bool BeginsWithOwn => IsWorn;

    string Shown => NameOf(Selector.currentArrayNumber);
    bool IsBare => Selector.currentArrayNumber == 0;
    bool IsWorn => Selector.currentArrayNumber == Own;

    public string NameOf(int entry) => Path.GetFileName(Selector.currentShowingTextures[entry].Name);

    protected override void Begin()
    {
        Selector.currentShowingTextures = [.. Garage.World.Assets.FindAll<Texture>("Showroom/Vinyls/" + Folder)];
        (Mixed.paintingType, Mixed.transparency) = ("vinyl", 1);
        // Own must be set before ShowEntry, which asks IsWorn for the tint.
        Selector.currentArrayNumberToRemember = Own = FindWorn();
        Selector.currentArrayNumber = Math.Max(0, Selector.currentArrayNumberToRemember);
        ShowEntry();
    }

    /// <summary>A bare body is the same in every list.</summary>
    int FindWorn()
    {
        // Both are needed, as two folders may hold files of the same name; only 000 matches
        // whatever type is stored.
        string type = Saved.Text(Cars.currentCarID + SavedKeys.CurrentVinylType), name = Saved.Text(Cars.currentCarID + SavedKeys.CurrentVinylName);
        for (int entry = 0; entry < Count; entry++)
            if (NameOf(entry) == name && (type == Folder || name == Bare)) return entry;
        return EntrySelector.NoEntry;
    }

    public void UpdateShowingTexture() => ShowEntry();

    public override void ShowEntry()
    {
        Bench.colorSetterParent.IsShown = !IsBare;
        foreach (var part in CarMaterials.BodyPaints) part.Vinyl = IsBare ? null : Selector.currentShowingTextures[Selector.currentArrayNumber];
        // The worn vinyl comes back in its stored colour; any other entry, and the bare body,
        // begins in white.
        Mixed.colorToSet = IsWorn && !IsBare ? Saved.Colour(Cars.currentCarID + SavedKeys.CurrentVinylColor) : new(1, 1, 1);
        Mixed.SetThumpPositions();
        Mixed.ApplyColor();
    }

    /// <summary>Vinyls lie over the paint; what is clear in them shows it.</summary>
    public static void Wear(CarLook car)
    {
        // An unpaid car, an empty ID and 000 all give null, which leaves the paint bare.
        var vinyl = !car.IsPaid || TheManager.currentVinylID is "" or Bare ? null
            : World.Current.Assets.Find<Texture>($"Showroom/Vinyls/{TheManager.currentVinylType}/{TheManager.currentVinylID}");
        foreach (var part in CarMaterials.BodyPaints) (part.Vinyl, part.VinylTint) = (vinyl, car.Colour(SavedKeys.CurrentVinylColor, new(1, 1, 1)));
    }

    public override void Store()
    {
        Save(SavedKeys.CurrentVinylType, Folder);
        Save(SavedKeys.CurrentVinylName, Shown);
        Save(SavedKeys.CurrentVinylColor, Mixed.color);
    }

    public override void Leave()
    {
        base.Leave();
        Bench.colorSetterParent.IsShown = false;
    }
}
