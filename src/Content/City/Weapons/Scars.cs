namespace RooftopRedline.Content;

/// <summary>Burns and holes that fights leave in the city.</summary>
public sealed class Scars : Component
{
    static readonly Colour soot = Colour.FromHex(0x1E1A1A), frost = Colour.FromHex(0xF2FAFC);

    static readonly PerWorld<Scars?> instance = new();

    Marks marks = null!;

    public static Scars? Instance => instance.Living;

    protected override void Created() => (instance.Value, marks) = (this, Object.Get<Marks>());

    public void Burn(Vector3 place, Vector3 normal, float size) => marks.Add(place, normal, size, Spot.Scorch, soot.Fade(0.85f));
    public void Pierce(Vector3 place, Vector3 normal) => marks.Add(place, normal, 0.3f, Spot.Scorch, soot);
    public void Crack(Vector3 place, Vector3 normal) => marks.Add(place, normal, 0.8f, Spot.Crack, frost);
}
