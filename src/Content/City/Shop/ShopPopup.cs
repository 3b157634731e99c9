using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Lies over the shop until something is chosen, or somebody clicks beside it.</summary>
abstract class ShopPopup : Panel
{
    protected ShopPopup(string name, Action? close = null) : base(name)
    {
        this.On(new Skin(0, Palette.Navy.Fade(0.35f))).Hidden();
        Add(new Element("Close") { new BackButton() }.Fill().Clickable(close ?? (() => IsShown = false)));
    }
}
