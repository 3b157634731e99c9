namespace RooftopRedline.Content;

/// <summary>Draws the rope of whatever hangs below it.</summary>
public sealed class Swing : Component
{
    Line rope = null!;
    Transform weight = null!;

    protected override void Created() => (rope, weight) = (Object.Get<Line>(), Object.Children[0].Transform);

    protected override void Late() => rope.Draw(Transform.Position, weight.Position);
}
