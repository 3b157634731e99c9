using RooftopRedline.Engine.Ui;

/// <summary>The card of one day in the row of gifts.</summary>
public sealed class DailyBonusUIButton : Component
{
    public required Element m_BackGround, m_Holder, m_Icon, m_Checkmark;
    public required BlackWhiteAmimation m_GrayAnimation;

    public int BonusID { get; private set; }

    /// <param name="next">The day that can be collected now.</param>
    public void Show(int day, int next, Action<DailyBonusUIButton> chosen)
    {
        BonusID = day;
        m_BackGround.Clicked = _ => chosen(this);
        m_Icon.IsShown = day >= next;
        m_Checkmark.IsShown = day < next;
        m_GrayAnimation.SetBlackWhite(day > next);
    }

    public void SetBgColor(Colour colour) => m_BackGround.Skin = m_BackGround.Skin! with { Face = colour };
}
