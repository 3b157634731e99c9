namespace Game.Character;

/// <summary>Whoever stands right before the eye fills the picture with his back. He vanishes as a whole until he has moved on.</summary>
sealed class NearPeople
{
    const float Reach = 1.3f, Wide = 0.45f;             // metres from the eye towards the hero
    const float Share = 0.5f;                           // of that way: who is nearer to him than to the eye may be his enemy
    const float Before = 0.8f, Slim = 0.1f;             // share of the way, and metres beside it, in which somebody covers him
    const float Veil = 0.3f;                            // opacity of whoever does

    readonly Collider[] found = new Collider[8];
    readonly List<MovingModel> looks = [];

    public void Fade(Transform eye, Vector3 hero, Body? own)
    {
        var way = hero - eye.Position;
        Fade(eye, way * Before, Slim, own, Veil);
        Fade(eye, way.Normalized * MathF.Min(Reach, way.Length() * Share), Wide, own, 0);
    }

    void Fade(Transform eye, Vector3 way, float wide, Body? own, float opacity)
    {
        int count = eye.Object.World.Physics.Queries.Overlap(eye.Position, eye.Position + way, wide, found, Layers.Mask(Layers.Character));
        foreach (var collider in found.AsSpan(0, count))
        {
            if (collider.IsTrigger || collider.Body is not { } body || body == own) continue;
            looks.Clear();
            body.Object.FindAllBelow(looks);
            foreach (var look in looks) TransparencyManager.Instance.UpdateObject(look.Object, opacity);
        }
        Array.Clear(found, 0, count);
    }
}
