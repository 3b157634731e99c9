using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>The button that buys something, with the amount and the price on it.</summary>
public sealed class BuyButtonView : Component
{
    public required Button m_Button;
    public required Icon m_Icon, m_CurrencyIcon;
    public required Text m_StackLabel, m_PriceLabel;

    public void SetIcon(string sign) => m_Icon.Sign = sign;
    public void SetStack(string amount) => m_StackLabel.Value = amount;
    public void SetActiveStack(bool active) => m_StackLabel.IsShown = active;
    public void SetPrice(string price) => m_PriceLabel.Value = price;

    /// <summary>Only how clear it is: the button's own ink fits its face, which changes under hand and keys.</summary>
    public void SetPriceColor(Colour colour) => m_PriceLabel.Alpha = colour.A;

    public void SetCurrencyIcon(string sign) => m_CurrencyIcon.Sign = sign;
    public void SetCurrencyColor(Colour colour) => m_CurrencyIcon.Ink = colour;
}
