using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>
/// Something about the look of a car that can be changed. Its tools put every choice on the car at once, a purchase stores what one sees, and
/// leaving without one brings back what was stored.
/// </summary>
public abstract class Change(MainGarageManager garage)
{
    protected readonly MainGarageManager Garage = garage;

    object? had;

    // ---- for people to read: no rule looks at it -----------------------------------------------------------------------

    public string Title { get; protected init; } = "";
    public string Tab { get; protected init; } = "";            // where it shares a card with others
    public string Help { get; protected init; } = "";
    public string Install { get; protected init; } = "INSTALL";

    // ---- where one looks from ------------------------------------------------------------------------------------------

    public View View { get; protected init; }
    public CloseUp? CloseUp { get; protected init; }            // none where it is about the whole car

    // ---- what it does --------------------------------------------------------------------------------------------------

    public abstract Element[] Tools { get; }

    /// <summary>Of what one sees, in cash.</summary>
    public abstract int Price { get; }

    /// <summary>It is bolted on, or sprayed on. Light is neither.</summary>
    public virtual bool IsPart => false;
    public virtual bool IsPaint => false;

    /// <summary>What a purchase would store, as exactly as one can see it.</summary>
    protected abstract object Look { get; }

    /// <summary>False where the tools begin with something that the car hasn't.</summary>
    protected virtual bool BeginsWithOwn => true;

    /// <summary>Nobody pays for what he has.</summary>
    public bool IsOnCar => Look.Equals(had);

    public void Open()
    {
        Begin();
        had = BeginsWithOwn ? Look : null;
    }

    /// <summary>Sets the tools as the car is now.</summary>
    protected abstract void Begin();

    /// <summary>Whatever is for sale has to be seen, also where the car drives without it.</summary>
    public virtual void Reveal() { }

    public abstract void Store();

    /// <summary>What wasn't paid goes.</summary>
    public virtual void Leave() => CarAssembly.SetPartColors();

    // ---- for those who derive from it ----------------------------------------------------------------------------------

    protected ToolBench Bench => Garage.bench;
    protected TuningColorSetter Mixed => Bench.tuningColorSetter;
    protected CarLineUp Cars => Garage.lineUp;

    protected static int Percent(float share) => (int)MathF.Round(share * 100);

    /// <summary>The key is that of <see cref="SavedKeys"/>, without the car's number.</summary>
    protected void Save(string key, Colour value) => Saved.Set(Cars.currentCarID + key, value);
    protected void Save(string key, float value) => Saved.Set(Cars.currentCarID + key, value);
    protected void Save(string key, string value) => Saved.Set(Cars.currentCarID + key, value);
}
