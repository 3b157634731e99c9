namespace RooftopRedline.Content;

/// <summary>Words over an event that would lie over those of a nearer one: they wait until the picture has room for them.</summary>
sealed class GivesWay(params WorldText[] lines) : Component
{
    const float LooksEvery = 0.1f, Fades = 0.2f;            // seconds
    const float Letter = 0.55f;             // of its height, in width
    const float Huge = 14;                  // times the height of the largest ones: whoever is nearer has read them, and they would hide his car

    static readonly PerWorld<List<GivesWay>> all = new(static () => []);

    Vector2 middle, half;                   // in the picture
    float away = float.PositiveInfinity;    // metres to the eye, if one can read them from there
    bool isCovered;

    protected override void Created() => Every(LooksEvery, Look);
    protected override void Enabled() => all.Value.Add(this);
    protected override void Disabled() => all.Value.Remove(this);

    void Look()
    {
        away = float.PositiveInfinity;
        if (!IsActive || World.Graphics.MainCamera is not { } eye) return;
        var (first, last) = (lines[0].Transform.Position, lines[^1].Transform.Position);
        float metres = Vector3.Distance(first, eye.Transform.Position);
        float wide = 0, tall = 0, high = (first.Y - last.Y + lines[0].Height) / 2;
        foreach (var line in lines)
        {
            if (metres < line.Reach) away = metres;
            wide = MathF.Max(wide, line.Text.Length * line.Height * Letter / 2);
            tall = MathF.Max(tall, line.Height);
        }
        Vector3 there = eye.ToPicture((first + last) / 2), corner = eye.ToPicture((first + last) / 2 + eye.Transform.Right * wide + eye.Transform.Up * high);
        (middle, half) = (new(there.X, there.Y), new(corner.X - there.X, corner.Y - there.Y));
        isCovered = metres < tall * Huge;
        foreach (var other in all.Value) isCovered |= other.away < away && !other.isCovered && Covers(other);
    }

    bool Covers(GivesWay other)
        => MathF.Abs(other.middle.X - middle.X) < other.half.X + half.X && MathF.Abs(other.middle.Y - middle.Y) < other.half.Y + half.Y;

    protected override void Frame()
    {
        foreach (var line in lines) line.Strength = Blend.Towards(line.Strength, isCovered ? 0 : 1, Clock.FrameTime / Fades);
    }
}
