/*
 * Decides at its start whether to show the panel: the profile must hold no flag and enough hours
 * must have passed; otherwise its object goes off. OpenLink ends in HidePanel too, which stores
 * the flag.
 */
using RooftopRedline.Engine.Ui;

/// <summary>Asks once, a day after the first game, what the player thinks of it.</summary>
public sealed class RateGamePanel : Component
{
    public int hoursAfterWhichShowPanel = 24;
    public string StorePage = "";
    public Element canvasGroup = null!;

    const string StringKey = "RateGamePanelShown";

    protected override void Created() => ShowPanel(false);

    protected override void Started()
    {
        if (IsNotYetShown() && IsItRightTime()) ShowPanel(true);
        else Object.IsOn = false;
    }

    public void ShowPanel(bool value) => canvasGroup.IsShown = value;

    public static bool IsNotYetShown() => !BaseProfile.ResolveValue(StringKey, false);

    /// <summary>
    /// Strictly more: at 24, exactly 24 hours aren't enough.
    /// </summary>
    public bool IsItRightTime() => TimeManager.GetHoursFromFirstGame() > hoursAfterWhichShowPanel;

    public static void RememberThatPanelIsShown() => BaseProfile.StoreValue(true, StringKey);

    public void OpenLink()
    {
        World.Outside.OpenPage?.Invoke(StorePage);
        HidePanel();
    }

    public void HidePanel()
    {
        ShowPanel(false);
        Object.IsOn = false;
        // Stored on closing, not on showing, so a panel left open doesn't count as answered.
        RememberThatPanelIsShown();
    }
}
