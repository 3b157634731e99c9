namespace Game.Cars;

/// <summary>Pays the player for his place, once.</summary>
public sealed class RacePrize : Component
{
    public UiManager race = null!;
    public int[] Cash = [2500, 1200, 600, 250];
    public int[] Points = [150, 80, 40, 10];            // towards the next level

    bool isPaid;

    public int Won { get; private set; }

    protected override void Frame()
    {
        if (isPaid || !race.HasFinished) return;
        isPaid = true;
        Won = Cash[race.Place - 1];
        Saved.Add(SavedKeys.Cash, Won);
        Career.AddLevelPoints(Points[race.Place - 1]);
    }
}
