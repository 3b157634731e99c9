namespace RooftopRedline.Content;

/// <summary>While it is on, its lamps over the grid burn. There are five, and the race counts in three steps.</summary>
sealed class StartLight(MovingModel lights, int step) : Component
{
    public const int Count = 5;

    const float Strength = 3;

    static readonly string[] all = ["light_1", "light_2", "light_3", "light_4", "light_5"];
    static readonly int[] lit = [2, 4, Count];

    public int Lit => lit[step];

    protected override void Enabled() => Shine(Strength);
    protected override void Disabled() => Shine(null);

    void Shine(float? strength)
    {
        foreach (string lamp in all.AsSpan(0, lit[step])) lights.Shine(lamp, strength);
    }
}
