using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>A sign that stands over something in the world. It sits on the element that it moves.</summary>
public class UIMarkViewBase : Component
{
    public required Icon m_Image;

    public Element Rect => field ??= Object.Get<Element>();

    public Colour IconColor
    {
        get => m_Image.Ink ?? new(1, 1, 1);
        set => m_Image.Ink = value;
    }

    public void SetIconSprite(string icon) => m_Image.Sign = icon;

    public void Hide(bool value) => Rect.Alpha = value ? 0 : 1;
}
