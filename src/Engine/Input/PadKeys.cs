namespace RooftopRedline.Engine;

/// <summary>What a gamepad presses in this scene while no panel lies over it. Scenes without one are menus.</summary>
public sealed class PadKeys(PadLayout layout) : Component
{
    protected internal override void Enabled() => World.Input.Playing = layout;

    protected internal override void Disabled()
    {
        if (World.Input.Playing == layout) World.Input.Playing = null;
    }
}
