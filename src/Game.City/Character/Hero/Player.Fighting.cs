namespace Game.Character.CharacterController;

/// <summary>Whom he strikes.</summary>
public sealed partial class Player
{
    const float ArmsReach = 2.6f;                   // metres
    const float Ahead = 0.6f;                       // cosine of the angle to whom he looks at

    /// <summary>Where he looks. A blow that would meet nobody goes to whoever fights beside him or behind his back.</summary>
    Vector3 ChooseLook()
    {
        bool strikes = attackState.Aim && WeaponController.CurrentWeapon is MeleeWeapon;
        return strikes && FindOpponent(LookVector.Level.Normalized) is { } way ? way : LookVector;
    }

    /// <returns>The way to him, if nobody stands where the hero looks.</returns>
    Vector3? FindOpponent(Vector3 look)
    {
        (Vector3? best, float nearest) = (null, ArmsReach);
        foreach (var npc in EntityManager.Instance.FindAllClosestNPCs(Transform.Position, ArmsReach, onPlayerSignlineOnly: false))
        {
            var way = (npc.Transform.Position - Transform.Position).Level;
            if (Vector3.Dot(way.Normalized, look) > Ahead) return null;
            if (npc.BaseNPC.CurrentControllerType != NPCControllerType.Smart || way.Length() >= nearest) continue;
            (best, nearest) = (way.Normalized, way.Length());
        }
        return best;
    }
}
