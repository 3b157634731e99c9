namespace Game.Cars;

/// <summary>What the player's car comes in a race counts among all that it has come, whichever way one leaves.</summary>
public sealed class RaceMileage : Component
{
    public UiManager race = null!;

    double metres;

    protected override void Created() => World.Store.Remembering += Remember;

    protected override void Frame() => metres += race.car[0].Velocity.Length() * Clock.FrameTime;

    protected override void Destroyed()
    {
        World.Store.Remembering -= Remember;
        Remember();
    }

    void Remember()
    {
        foreach (string key in (ReadOnlySpan<string>)[SavedKeys.DriveKM, TheManager.currentCarID + SavedKeys.TotalDrive])
            Saved.Set(key, Saved.Float(key) + (float)(metres / 1000));
        metres = 0;
    }
}
