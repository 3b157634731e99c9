namespace RooftopRedline.Content;

/// <summary>Gives the player his pointer back while a screen is shown, or another one that it has opened.</summary>
public sealed class FreeCursor : Component
{
    protected override void Enabled() => World.Input.NeedsCursor++;
    protected override void Disabled() => World.Input.NeedsCursor--;
}
