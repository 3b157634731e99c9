/*
 * Display aims an eased number at the new value, and Frame follows it while it moves. Both go
 * through Write, which sets the text only when the whole number differs from the last one written.
 */
using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Writes a number in few letters, and counts to it when it changes.</summary>
public sealed class PlayerIntInfoDisplay : PlayerInfoDisplayBase
{
    public required PlayerInfoType InfoType;
    public required Text TextLink;
    public string m_Prefix = "";
    public Action? OnMax;                           // whenever it is written at its highest

    const float Counting = 0.5f;                    // seconds

    Eased shown;
    int? written;

    public override PlayerInfoType GetInfoType() => InfoType;

    public override void Display()
    {
        // Nothing is written yet, so the easing starts at the value itself and the first number
        // doesn't count up.
        if (written == null) shown = new(InfoValue);
        shown.To(InfoValue, Counting, Ease.OutCubic, Clock.RealTime);
        Write();
        if (InfoValue == PlayerInfoManager.Instance.GetMaxValue(InfoType)) OnMax.Raise();
    }

    protected override void Frame() => Write();

    void Write()
    {
        // At rest the integer itself is taken, as a float can't hold every large one: 16777217
        // would become 16777216.
        int now = shown.IsMoving(Clock.RealTime) ? (int)MathF.Round(shown.At(Clock.RealTime)) : InfoValue;
        if (now == written) return;
        written = now;
        TextLink.Value = m_Prefix + StringsUtility.FormatNumber(now);
    }
}
