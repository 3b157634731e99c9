/*
 * Builds the card for a finished quest and refills it through Write, which sets the title and adds
 * one entry to the row of pay for each kind of reward the quest has. The card starts hidden, and
 * nothing here shows it.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A job is done, and this is what it has paid: to be read on the run.</summary>
sealed class DoneCard : Row
{
    const float Sign = 92;

    static readonly TextStyle heading = new(44, Weight.Bold, 1.1f, -0.03f);

    readonly Text title = new("", heading);
    readonly Row pay = new(28);

    /// <summary>
    /// Holds the reward of the quest written last, and an empty one before the first Write, so it
    /// isn't null at the start.
    /// </summary>
    public UniversalReward Reward { get; private set; } = new();

    public DoneCard() : base(28)
    {
        Add(new Element("Sign") { new Icon("check", Sign * 0.62f, Palette.Pure).Centre() }.On(new Skin(99, Palette.Teal)).Sized(Sign),
            new Column(4) { new Text("Done", TextStyle.Strong, Palette.Amber), title, pay });
        this.On(Skin.Glass).Padded(36, 26).Top(0).Hidden();
    }

    public void Write(Qwest quest)
    {
        title.Value = quest.QwestTitle;
        // The row is used again for each quest, so the last one's pay has to go first.
        pay.Object.Empty();
        var reward = Reward = quest.Rewards;
        // MoneyReward is one amount in one currency: RewardInGems picks the icon and the type
        // given to Paid together, and the two must agree.
        if (reward.MoneyReward > 0)
            Gain(reward.RewardInGems ? "gem" : "money", UniversalReward.Paid(reward.RewardInGems ? PlayerInfoType.Gems : PlayerInfoType.Money, reward.MoneyReward));
        if (reward.ExperienceReward > 0) Gain("experience", UniversalReward.Paid(PlayerInfoType.Experience, reward.ExperienceReward));
        if (ItemsManager.Instance.GetItem(reward.ItemRewardID) is { } item) Gain("gift", item.ShopVariables.Name);
    }

    void Gain(string icon, string words) => pay.Add(new Row(10) { new Icon(icon, 32, Palette.Amber), new Text(words, TextStyle.Heading) });
}
