namespace Game.Character.CharacterController;

/// <summary>What happens to the thing at the end of the rope.</summary>
static class RopePull
{
    const float Person = 6, Vehicle = 1.5f;

    /// <summary>Strongest for what is 50 metres away, nothing beyond 99.</summary>
    public static float ForceScale(float distance) => MathF.Max(0, -0.01f * distance * distance + distance - 1);

    public static void Drag(SceneObject thing, Vector3 way, float distance, float up)
    {
        if (thing.FindAbove<Body>() is not { } body) return;
        bool isSmall = thing.Layer == Layers.SmallDynamic;
        if (isSmall) body = HipsOf(thing) ?? body;
        body.Velocity = -way * ForceScale(distance) * (isSmall ? Person : Vehicle) + Vector3.UnitY * up * (isSmall ? Person : 1);
    }

    /// <summary>Who lies on the ground is pulled by his hips.</summary>
    static Body? HipsOf(SceneObject bone)
    {
        for (var above = bone; above != null; above = above.Parent)
            if (above.Name == "hips") return above.Find<Body>();
        return null;
    }
}
