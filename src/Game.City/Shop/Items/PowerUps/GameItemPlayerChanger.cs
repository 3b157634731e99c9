namespace Game.Items;

/// <summary>For as long as it works, the hero is somebody else.</summary>
public sealed class GameItemPlayerChanger : GameItemPowerUp
{
    public required Template NewPlayerPrefab;
    public Vector3 ModelSizeVector = new(1, 2, 1);      // metres that he needs: sideways, up, ahead

    const float Raised = 0.05f;                         // metres above the ground

    public override bool CanBeEquiped => base.CanBeEquiped && (isActive || HasRoom);

    /// <summary>Whoever becomes himself again gets out, and he may be on the road, or above the roofs.</summary>
    protected override bool MayEnd => !PlayerInteractionsManager.Instance.inVehicle || PlayerManager.Instance.Player.IsTransformer;

    public override bool HasRoom
    {
        get
        {
            var hero = PlayerManager.Instance.Player;
            var (place, feet) = (hero.Transform, hero.Transform.Position + Vector3.UnitY * Raised);
            return !hero.Dead && IsFree(feet - place.Right * (ModelSizeVector.X / 2), place.Right, ModelSizeVector.X)
                && IsFree(feet, place.Up, ModelSizeVector.Y)
                && IsFree(feet - place.Forward * (ModelSizeVector.Z / 2), place.Forward, ModelSizeVector.Z);
        }
    }

    bool IsFree(Vector3 from, Vector3 way, float length)
        => !World.Physics.Queries.Ray(from, way, length, out _, PlayerManager.Instance.DefaulAnimationController.ObstaclesLayerMask,
            withTriggers: false);

    /// <summary>There is one hero at a time.</summary>
    public override void Activate()
    {
        if (isActive) return;
        base.Activate();
        foreach (var other in StuffManager.ActivePowerUps.OfType<GameItemPlayerChanger>().Where(other => other != this).ToArray()) other.Deactivate();
        PlayerManager.Instance.SwitchPlayer(NewPlayerPrefab);
    }

    public override void Deactivate()
    {
        if (!isActive) return;
        base.Deactivate();
        PlayerManager.Instance.ResetPlayer();
    }

    public override bool SameParametrWithOther(object[] parametrs) => parametrs is [Template hero, ..] && hero == NewPlayerPrefab;
}
