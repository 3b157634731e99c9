namespace Game.Character.Extras;

/// <summary>How many of each kind have fallen.</summary>
public sealed class ZombieHUD : Component
{
    public int zombies, worms;

    static readonly PerWorld<ZombieHUD?> instance = new();

    public static ZombieHUD? Instance => instance.Found;

    protected override void Created() => instance.Value = this;
}
