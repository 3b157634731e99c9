using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A small dark square over the road that does one thing, by its key or under a finger.</summary>
sealed class GlassTool : Element
{
    const float Size = 68;

    public readonly Icon Icon;

    public GlassTool(string name, string icon, Action clicked, Key key = Key.None) : base(name)
    {
        IsForFingers = true;
        Icon = new Icon(icon, 30).Centre();
        this.On(Skin.Glass).Sized(Size).Clickable(clicked, key);
        Add(Icon);
    }
}
