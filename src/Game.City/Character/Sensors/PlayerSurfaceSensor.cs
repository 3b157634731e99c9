namespace Game.Character;

/// <summary>The hero's: it also colours the picture under water, and drowns him in a sunken car.</summary>
public sealed class PlayerSurfaceSensor : SurfaceSensor
{
    public Player? player;

    UnderwaterEffect? underwater;

    protected override void Created()
    {
        base.Created();
        player ??= Object.FindAbove<Player>();
        underwater = World.Find<UnderwaterEffect>();
    }

    protected override void Step()
    {
        base.Step();
        if (player != null && PlayerInteractionsManager.Instance.inVehicle) player.CheckDrowning();
        if (AboveWater || InWater) underwater?.SetDepth(waterHeight);
    }
}
