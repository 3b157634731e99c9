using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>One line at a time for somebody who is new in the city: what he could do next, until he has done it or has had time to read it.</summary>
public sealed class FirstSteps : Column
{
    const string Reached = "FirstSteps";            // how many are behind him
    const float ReadingTime = 30;                   // seconds

    static readonly (Key Key, string Words, Func<bool> IsPossible, Func<bool> IsDone)[] steps =
    [
        (Key.Space, "Hold it for a high leap", static () => true, static () => Moves.CurAnimState == AnimState.Jump),
        (Key.W, "Run at a wall to climb it", static () => Moves.EnableClimbWalls, static () => Moves.IsWallClimbing),
        (Key.None, $"Whatever glitters on a roof is worth {CollectionPickup.Worth:N0}", static () => true, static () => CanPayRope),
        (Key.Escape, "You can afford a line and hook: look into the shop", static () => CanPayRope,
            static () => ShopManager.Instance!.BoughtAlredy(Rope)),
        (Key.R, "Throw the line at a house", static () => Moves.useRope, static () => Moves.IsRopeFlying),
    ];

    readonly Row[] lines = [.. steps.Select(static step => Line(step.Key, step.Words))];
    int reached;
    float read;                                     // seconds

    public FirstSteps() => Add(lines);

    /// <summary>With a new game he is new again.</summary>
    public static void Forget() => BaseProfile.ClearValue(Reached);

    static AnimationController Moves => PlayerManager.Instance.AnimationController;
    static GameItem Rope => ItemsManager.Instance.GetItem(Abilities.Rope)!;
    static bool CanPayRope => ShopManager.Instance!.EnoughMoneyToBuyItem(Rope);

    static Row Line(Key key, string words)
    {
        var line = new Row(14);
        line.Add(key == Key.None ? new Icon("money", 30, Palette.Amber) : new KeyCap(key));
        line.Add(new Text(words, TextStyle.Strong));
        return line.On(Skin.Glass).Padded(24, 0).High(56).Hidden();
    }

    protected override void Started() => reached = BaseProfile.ResolveValue(Reached, 0);

    protected override void Frame()
    {
        if (reached >= steps.Length) return;
        var (_, _, isPossible, isDone) = steps[reached];
        bool isShown = lines[reached].IsShown = !PlayerInteractionsManager.Instance.inVehicle && !PlayerManager.Instance.Player.IsSwiming
            && isPossible();
        if (isShown) read += Clock.FrameTime;
        if (read < ReadingTime && !isDone()) return;
        lines[reached].IsShown = false;
        read = 0;
        BaseProfile.StoreValue(++reached, Reached);
    }
}
