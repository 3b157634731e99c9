namespace Game.Character.CharacterController;

/// <summary>Whom he strikes.</summary>
public sealed partial class Player
{
    const float ArmsReach = 2.6f;                   // metres
    const float Ahead = 0.6f;                       // cosine of the angle to whom he looks at
    const float Close = 1.1f, LungeSpeed = 3.5f;    // metres; metres per second, for the step that brings him there

    /// <summary>Where he looks, or to whom his blow shall go.</summary>
    Vector3 ChooseLook()
    {
        animController.Lunge = Vector3.Zero;
        bool strikes = attackState.Aim && WeaponController.CurrentWeapon is MeleeWeapon;
        if (!strikes || FindOpponent(LookVector.Level.Normalized) is not { } way) return LookVector;
        if (way.Length() > Close) animController.Lunge = way.Normalized * LungeSpeed;
        return way.Normalized;
    }

    /// <summary>The nearest before him, whoever that is, or else somebody who fights beside him or behind his back.</summary>
    Vector3? FindOpponent(Vector3 look)
    {
        (Vector3? best, float nearest) = (null, 2 * ArmsReach);
        foreach (var npc in EntityManager.Instance.FindAllClosestNPCs(Transform.Position, ArmsReach, onPlayerSignlineOnly: false))
        {
            var way = (npc.Transform.Position - Transform.Position).Level;
            bool isAhead = Vector3.Dot(way.Normalized, look) > Ahead;
            if (!isAhead && npc.BaseNPC.CurrentControllerType != NPCControllerType.Smart) continue;
            float distance = way.Length() + (isAhead ? 0 : ArmsReach);
            if (distance < nearest) (best, nearest) = (way, distance);
        }
        return best;
    }
}
