using RooftopRedline.Engine.Ui;

namespace Game.Exchange;

/// <summary>When something is too dear, it is set to what is missing, and buys the thing in the same go.</summary>
public sealed class ExtendedExchangeController : ExchangeViewController
{
    public required Button m_ExtendedButton;

    int m_targetCost, m_targetSliderValue;
    Action? onExchangeEvent;

    protected override bool NeedsGems => base.NeedsGems || m_targetSliderValue > Most;

    /// <summary>What is missing. Said before the panel opens, like what shall be done once it is there.</summary>
    public void SetTargetCost(int cost)
    {
        if (cost > 0) m_targetCost = cost;
    }

    public void SetOnExchangeEvent(Action exchanged) => onExchangeEvent = exchanged;

    protected override void Enabled()
    {
        m_ExtendedButton.IsShown = false;
        base.Enabled();
        SetSliderToTargetCost();
        m_ExtendedButton.IsShown = onExchangeEvent != null;
    }

    protected override void Disabled()
    {
        base.Disabled();
        (m_targetCost, m_targetSliderValue, onExchangeEvent) = (0, 0, null);
    }

    public void SetSliderToTargetCost()
    {
        m_targetSliderValue = Processor.GetCurrencyForSpecificOutCurrencyNumber(m_targetCost);
        bool suffices = m_targetSliderValue <= Most;
        if (!suffices) onExchangeEvent = null;
        SetSteps(suffices ? m_targetSliderValue : 0);
    }

    /// <summary>One step more than is missing will do, too; with one less he couldn't pay.</summary>
    protected override void OnSliderValueChanged(float value)
    {
        base.OnSliderValueChanged(value);
        if (value < m_targetSliderValue || value > m_targetSliderValue + 1) m_ExtendedButton.IsShown = false;
    }

    /// <summary>Once: a second press would pay for something that he has.</summary>
    public void DoOnExchangeEvent()
    {
        var exchanged = onExchangeEvent;
        onExchangeEvent = null;
        exchanged.Raise();
    }
}
