namespace Game.Managers;

/// <summary>What holds for the whole open world.</summary>
[Order(-90)]
public sealed class GameManager : Component
{
    public bool IsTransformersGame;         // defeated robots then drop energy, in place of what others drop

    static readonly PerWorld<GameManager?> instance = new();
    static readonly PerWorld<bool> showDebugs = new();

    /// <summary>Lets the whole game write down what it is doing.</summary>
    public static bool ShowDebugs
    {
        get => showDebugs.Value;
        set => showDebugs.Value = value;
    }

    public static GameManager? Instance => instance.Found;

    protected override void Created()
    {
        if (!instance.Value.IsAlive) instance.Value = this;
    }
}
