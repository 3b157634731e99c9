namespace RooftopRedline.Engine;

/// <summary>What one sees of a strong lamp's beam in the air: along its object's z axis, wider and fainter the further it goes.</summary>
public sealed class LightCone : Effect
{
    public float Length = 60, Width = 1;    // metres; it is so wide at the lamp
    public float Spread = 0.08f;            // metres that it grows by in each
    public Colour Colour = new(1, 0.88f, 0.63f);

    const int Layers = 6;                   // each narrower than the last, for a soft edge

    internal override bool Shows(Sight sight) => Colour.A > 0;

    internal override void Draw(EffectFaces faces)
    {
        var (from, ahead) = (DrawnPlace.Translation, Transform.Forward);
        var across = Vector3.Cross(ahead, (from - faces.Sight.Eye).Normalized);
        float seen = across.Length();       // from ahead it has no side
        var side = across.Normalized / 2;
        var colour = Colour.Fade(seen / Layers);
        for (int i = 1; i <= Layers; i++)
        {
            var (near, far) = (side * (Width * i / Layers), side * ((Width + Length * Spread) * i / Layers));
            var to = from + ahead * Length;
            faces.Add(from - near, from + near, to + far, to - far, new EffectPaint(colour) { Last = colour.Fade(0), Shines = true });
        }
    }
}
