namespace Game.Character;

/// <summary>Whoever stands right before the eye fills the picture with his back. He vanishes as a whole until he has moved on.</summary>
sealed class NearPeople
{
    const float Reach = 1.3f, Wide = 0.45f;             // metres from the eye towards the hero
    const float Share = 0.5f;                           // of that way: who is nearer to him than to the eye may be his enemy

    readonly Collider[] found = new Collider[8];
    readonly List<MovingModel> looks = [];

    public void Fade(Transform eye, Vector3 hero, Body? own)
    {
        var way = hero - eye.Position;
        float length = MathF.Min(Reach, way.Length() * Share);
        var to = eye.Position + way.Normalized * length;
        int count = eye.Object.World.Physics.Queries.Overlap(eye.Position, to, Wide, found, Layers.Mask(Layers.Character));
        foreach (var collider in found.AsSpan(0, count))
        {
            if (collider.IsTrigger || collider.Body is not { } body || body == own) continue;
            looks.Clear();
            body.Object.FindAllBelow(looks);
            foreach (var look in looks) TransparencyManager.Instance.UpdateObject(look.Object, 0);
        }
        Array.Clear(found, 0, count);
    }
}
