namespace RooftopRedline.Content;

/// <summary>Whatever burns and smokes here goes out as soon as it lies under water.</summary>
sealed class Quenched : Component
{
    const float Period = 0.25f;             // seconds

    readonly List<Particles> fires = [];
    readonly Collider[] waters = new Collider[1];

    protected override void Started()
    {
        Object.FindAllBelow(fires);
        Every(Period, Look);
    }

    void Look()
    {
        if (World.Physics.Queries.Overlap(Transform.Position, 0.1f, waters, Layers.Mask(Layers.Water)) == 0) return;
        foreach (var fire in fires) fire.Stop();
    }
}
