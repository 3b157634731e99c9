namespace RooftopRedline.Content;

/// <summary>
/// On a steep slope the eye looks down on crowns, and in a barn it may be behind the hay: what would give way to the player's car is seen through while
/// it hides that.
/// </summary>
sealed class SeesPastPieces : Component
{
    const float LooksEvery = 0.1f, Fades = 0.2f;            // seconds
    const float Around = 8;                                 // metres from the car
    const float Wide = 0.8f, Middle = 0.8f;                 // metres aside, and of the car's middle above the road
    const int Enough = 2;                                   // of three places there that are hidden
    const float Faint = 0.25f;                              // what is left of it: it still stops him

    static readonly int layers = Layers.Mask(Layers.ComplexStaticObject, Layers.SmallDynamic);

    readonly Collider[] near = new Collider[48];
    readonly List<MovingModel> hiding = [], faded = [];

    protected override void Created() => Every(LooksEvery, Look);

    void Look()
    {
        hiding.Clear();
        if (World.Graphics.MainCamera is not { Transform.Position: var eye } || TheManager.carObject is not { IsAlive: true, Transform: var car }) return;
        int count = World.Physics.Queries.Overlap(car.Position, Around, near, layers);
        foreach (var collider in near.AsSpan(0, count))
        {
            var piece = collider.Object;
            if (!CourseKit.GivesWay(piece) || piece.Find<Felled>() != null || piece.Find<Renderer>() is not { } look || !Hides(look, eye, car)) continue;
            var own = CourseKit.GiveOwnLook(piece);
            hiding.Add(own);
            if (!faded.Contains(own)) faded.Add(own);
        }
    }

    internal static bool Hides(Renderer look, Vector3 eye, Transform car)
    {
        var aside = Vector3.Cross(Vector3.UnitY, car.Position - eye).Normalized * Wide;
        int hidden = 0;
        for (int i = -1; i <= 1; i++)
            if (look.CoatBetween(eye, car.Position + Vector3.UnitY * Middle + aside * i) != null) hidden++;
        return hidden >= Enough;
    }

    protected override void Late()
    {
        for (int i = faded.Count - 1; i >= 0; i--)
        {
            var look = faded[i];
            bool isGone = !look.IsAlive || look.Object.Find<Felled>() != null;
            if (!isGone) look.Opacity = Blend.Towards(look.Opacity, hiding.Contains(look) ? Faint : 1, Clock.FrameTime / Fades);
            if (isGone || look.Opacity == 1) faded.RemoveAt(i);
        }
    }
}
