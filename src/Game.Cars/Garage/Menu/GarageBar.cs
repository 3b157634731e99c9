using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The bar above all pages: where one is, what one owns, and the way out.</summary>
public sealed class GarageBar(MainGarageManager garage) : GarageSection(garage)
{
    public Element upBarParent = null!;
    public Text mainTitleLabel = null!, cashLabel1 = null!;
    public Element settingsButton = null!, openMarketButton = null!, topLeftButtonsParent = null!, backButtonObject = null!;

    const float TitleAfter = 0.25f;                     // seconds

    string title = "";

    internal void Begin()
    {
        PlayerInfoManager.Instance.AddOnValueChangedEvent(PlayerInfoType.Money, ShowMoney);
        UpdateMainLabels();
        ShowTitle("GARAGE");
    }

    internal void End() => PlayerInfoManager.Instance.RemoveOnValueChangedEvent(PlayerInfoType.Money, ShowMoney);

    /// <summary>Shows the cash. Nobody has to call it: it hears when that changes.</summary>
    public void UpdateMainLabels()
    {
        World.Log.Message("AmountUpdate");
        cashLabel1.Value = $"{PlayerInfoManager.Money:N0}";
    }

    void ShowMoney(int money) => UpdateMainLabels();

    public void SetActiveAllButtons(bool active)
    {
        settingsButton.IsShown = openMarketButton.IsUsable = active;
        Garage.roster.SetActiveArrows();
    }

    /// <summary>Whoever is already further on when it is over keeps his own.</summary>
    public IEnumerator<Wait> ChangeTitle(string text)
    {
        title = text;
        Tweeners.AlphaTweener(mainTitleLabel);
        yield return Wait.ForRealSeconds(TitleAfter);
        mainTitleLabel.Value = title;
    }

    internal void ShowTitle(string text) => mainTitleLabel.Value = title = text;
}
