namespace Game.Cars;

/// <summary>The hour outside the garage. Whoever lights the hall listens.</summary>
public sealed class HallSky : Component
{
    public Action<float>? Changed;

    const float Dawn = 6, Dusk = 19.5f;

    public float Hour
    {
        get;
        set
        {
            field = value;
            Changed.Raise(value);
        }
    } = 12;

    /// <summary>Somebody looks at lamps: all others go down.</summary>
    public bool IsDim;

    public bool IsNight => Hour is < Dawn or >= Dusk;
}
