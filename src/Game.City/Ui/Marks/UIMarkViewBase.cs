using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>A sign that stands over something in the world. It sits on the element that it moves.</summary>
public class UIMarkViewBase : Component
{
    public required Icon m_Image;
    public float Above;                     // units from its middle down to its tip: whoever aims at somebody wants to see his head
    public float Half = 54;                 // units, its words included: whoever sees a thing sees its whole sign
    public float Bob = 6;                   // units, up and down
    public float FarScale = 44f / 60;       // of its size, for what is far away
    public float Far = 150;                 // metres

    public Element Rect => field ??= Object.Get<Element>();

    public Colour IconColor
    {
        get => m_Image.Ink ?? new(1, 1, 1);
        set => m_Image.Ink = value;
    }

    /// <summary>Of its kind, before the distance counts.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>How high it floats now, also while the game stands still.</summary>
    public float Lift => Bob * MathF.Sin((float)(Clock.RealTime * 3 % MathF.Tau));

    public void SetDistance(float metres) => Rect.Scale = Scale * float.Lerp(1, FarScale, Math.Clamp(metres / Far, 0, 1));

    public void SetIconSprite(string icon) => m_Image.Sign = icon;

    public void Hide(bool value) => Rect.Alpha = value ? 0 : 1;
}
