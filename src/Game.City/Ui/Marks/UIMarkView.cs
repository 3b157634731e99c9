using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>Also says how far it is, and pulses.</summary>
public sealed class UIMarkView : UIMarkViewBase
{
    public required Text m_DistanceLabel;
    public Colour m_ColorA = new(1, 1, 1), m_ColorB = new(1, 1, 1);
    public Curve m_Curve = new(loops: true, (0, 0), (0.6f, 1), (1.2f, 0));      // from one colour to the other, by seconds

    public void UpdateDistanceLabel(float dist) => m_DistanceLabel.Write($"{(int)dist} M");

    protected override void Frame() => IconColor = new(Vector4.Lerp(m_ColorA.Values, m_ColorB.Values, m_Curve[(float)Clock.RealTime]));
}
