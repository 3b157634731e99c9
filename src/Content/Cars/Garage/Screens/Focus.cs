using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Whenever its element appears, keys stand here.</summary>
public sealed class Focus(Func<Element> first) : Component
{
    protected override void Enabled() => World.Screen.FocusOn(first(), World.Screen.UsesKeys);
}
