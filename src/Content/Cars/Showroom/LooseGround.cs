namespace RooftopRedline.Content;

/// <summary>What tyres sink into.</summary>
static class LooseGround
{
    /// <summary>From 0, a street, to 1.</summary>
    public static float Of(Collider ground) => ground.Object.Find<Footing>()?.Surface switch
    {
        Surface.Sand => 0.9f, Surface.Grass => 0.6f, Surface.Rock => 0.5f, Surface.Path or Surface.Yard => 0.35f, Surface.Planks => 0.05f, _ => 0,
    };
}
