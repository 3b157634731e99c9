namespace Game.Cars.Tests;

/// <summary>The harbour by night, and a player who drives into its rings.</summary>
public abstract class AtAnEvent : IDisposable
{
    protected readonly PlaySession play = PlaySession.Open("HarbourNight");

    protected static MenuController Drive => MenuController._instance!;
    protected static int Cash => Saved.Int(SavedKeys.Cash);
    protected static int Diamonds => Saved.Int(SavedKeys.Diamond);

    protected AtAnEvent() => play.Advance(1);

    public void Dispose() => play.Dispose();

    /// <summary>The car stands in its ring, and the player looks at the stakes.</summary>
    protected EventProperties Offer(string type, string number, int stake = 100, int cash = 250)
    {
        Saved.Set(SavedKeys.Cash, cash);
        var run = play.FindAll<EventProperties>().Single(run => run.eventType == type && run.eventNo == number);
        run.loseCash = stake;
        TheManager.carObject.Transform.Place(run.Transform.Position + Vector3.UnitY * 0.2f, run.Transform.Rotation);
        play.AdvanceUntil(() => Drive.eventProperties == run && Drive.Offer.eventTriggerParent.IsShown, atMost: 3);
        Drive.Offer.ActivateAcceptBetParent();
        return run;
    }

    protected void Begin()
    {
        Drive.Start.StartEvent();
        play.AdvanceUntil(() => Drive.Run.IsEventRunning, atMost: 6);
    }
}
