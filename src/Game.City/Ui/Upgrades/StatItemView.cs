using RooftopRedline.Engine.Ui;

namespace Game.Character.Stats;

/// <summary>One stat on the upgrade screen.</summary>
public sealed class StatItemView : Component
{
    public required Icon m_Icon;
    public required Gauge m_ProgressBar;
    public required Text m_NameLabel;
    public required Button m_RaiseButton;
    public Text? m_ValueLabel, m_NextLabel;             // what it is, and what a point would make of it
    public Element? m_FullSign;                         // in place of the button at its highest
    public Action<int>? m_StepsCounted;                 // some stats rise in fewer steps than others

    int maxProgress = 1;

    public void SetIcon(string sign) => m_Icon.Sign = sign;
    public void SetName(string name) => m_NameLabel.Value = name;
    public void SetColorPlus(Colour colour) => m_RaiseButton.Ink = colour;

    public void SetMaxProgress(int max)
    {
        maxProgress = max;
        m_StepsCounted.Raise(max);
    }

    public void SetProgress(int progress) => m_ProgressBar.Share = (float)progress / maxProgress;
}
