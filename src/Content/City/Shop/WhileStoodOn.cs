using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A sign on a button that tells whoever has come here by keys that one more press does it.</summary>
sealed class WhileStoodOn(Element sign) : Component
{
    protected override void Frame() => sign.IsShown = World.Screen.FocusByKeys && World.Screen.Focused == Object.Get<Element>();
}
