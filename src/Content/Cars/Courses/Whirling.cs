namespace RooftopRedline.Content;

/// <summary>Turns about its upright axis for ever, and takes along what stands in its way.</summary>
public sealed class Whirling : Component
{
    public float Turn = 50;                 // degrees a second, to the right

    protected override void Step() => Transform.Turn(new(0, Turn * Clock.StepLength, 0));
}
