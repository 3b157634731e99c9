/// <summary>A level: from light to light over the roofs. The clock starts with the hero's first steps.</summary>
public sealed class RoofRun : Component
{
    public required RunPlan Plan;
    public required Transform Light;                // stands on the roof that comes next
    public float Reach = 3;                         // metres around a light,
    public float High = 5;                          // and above its roof: fast feet seldom touch it
    public Action? Arrived;

    const float FirstSteps = 1.5f;                  // metres

    static readonly PerWorld<RoofRun?> instance = new();

    MarkContainer? sign;

    /// <summary>Nothing for whoever came to walk about.</summary>
    public static RoofRun? Instance => instance.Living;

    /// <summary>The next light, as long as it goes on.</summary>
    public static Transform? Goal => Instance is { IsActive: true } run ? run.Light : null;

    /// <summary>Lights that he has reached, and all of them.</summary>
    public int Reached { get; private set; }
    public int Lights => Plan.Roofs.Length - 1;

    public float Seconds { get; private set; }

    protected override void Created()
    {
        instance.Value = this;
        Light.Position = Plan.Roofs[1];
    }

    protected override void Started() => sign = UIMarkManager.Instance.AddDinamicMark(Light, "Run");

    protected override void Step()
    {
        var hero = PlayerInteractionsManager.Instance.GetPlayerPosition();
        if (Seconds == 0)
        {
            if (Vector3.Distance(hero, Plan.Roofs[0]) < FirstSteps) return;
            PlayerManager.Instance.Player.CatchBreath();
        }
        Seconds += Clock.StepLength;
        if (Seconds >= Plan.Last) End(won: false);
        else if (Passes(hero - Light.Position)) Arrive();
    }

    bool Passes(Vector3 seen) => seen.Level.Length() < Reach && seen.Y > -Reach && seen.Y < High;

    void Arrive()
    {
        Reached++;
        Arrived.Raise();
        if (Reached == Lights) End(won: true);
        else Light.Position = Plan.Roofs[Reached + 1];
    }

    void End(bool won)
    {
        Frame();
        UIMarkManager.Instance.RemoveDinamicMarks(sign);
        Object.IsOn = false;
        if (won) UIGame.Instance.Complete(true, Plan.StarsFor(Seconds));
        else UIGame.Instance.Loose();
    }

    protected override void Frame()
    {
        var (game, health) = (UIGame.Instance, PlayerManager.Instance.Player.Health);
        game.SetTime(DateTime.MinValue.AddSeconds(Seconds));
        game.SetProgress((float)Reached / Lights);
        game.SetScore(Plan.StarsFor(Seconds));
        game.SetHP(health.Current / health.Max);
    }
}
