/*
 * Turns the achievements held by GameEventManager into rows. Enabling the panel runs Init, which
 * clears the holder, shows the message if there is nothing to list, and calls CreateView; that
 * builds a row for each achievement, in their order, and has SetupView fill it. Nothing here
 * listens for progress, so the rows show how things stood when Init ran.
 */
using RooftopRedline.Engine.Ui;

namespace Game.GameAchievements;

/// <summary>Lists what there is to achieve, and how far one has come. It is made anew whenever it is opened.</summary>
public sealed class AchievmentPanel : Component
{
    public string m_IconGem = "", m_IconMoney = "";
    public Colour m_ColorGem = new(1, 0, 0), m_ColorMoney = new(1, 0.92f, 0.016f);
    public Colour m_ColorAchieveIconLock = new(1, 1, 1), m_ColorAchieveIconUnlock = new(1, 1, 1);
    public Colour m_ColorViewLock = new(0.5f, 0.5f, 0.5f), m_ColorViewUnlock = new(1, 1, 1);
    public Colour m_ColorReward = new(1, 1, 1);
    public Element m_NoDataMessage = null!, m_ContentHolder = null!;
    public Template m_AchievementViewObject = null!;        // with an AchievementPanelItem

    /// <summary>
    /// Set by Init and read by CreateView, which therefore can't be called before it.
    /// </summary>
    GameEventManager? m_GameEventManager;

    protected override void Enabled() => Init();

    public void Init()
    {
        // Without this the rows of the last opening would stay, and each achievement would be
        // listed twice.
        m_ContentHolder.Object.Empty();
        m_GameEventManager = GameEventManager.Instance;
        m_NoDataMessage.IsShown = m_GameEventManager.allAchievements.Count == 0;
        CreateView();
    }

    public void CreateView()
    {
        foreach (var achievement in m_GameEventManager!.allAchievements)
        {
            var row = m_AchievementViewObject.Build();
            m_ContentHolder.Add(row);
            SetupView(achievement, row.Get<AchievementPanelItem>());
        }
    }

    public void SetupView(Achievement achievement, AchievementPanelItem view)
    {
        var (progress, reward) = (achievement.achiveParams, achievement.Rewards);
        view.SetTitle(achievement.achievementName);
        // What is missing is added only if there is any: with Taxi left, the description is
        // followed by "Still missing: Taxi."
        view.SetInfo(achievement.Missing is { Length: > 0 } missing ? $"{achievement.achievementDiscription} Still missing: {missing}."
            : achievement.achievementDiscription);
        // Icon and colour are chosen by currency, while the amount comes from MoneyReward for
        // both.
        var (icon, colour) = reward.RewardInGems ? (m_IconGem, m_ColorGem) : (m_IconMoney, m_ColorMoney);
        view.SetReward(icon, colour, reward.MoneyReward, m_ColorReward);
        view.SetAchieveIcon(achievement.achievementPicture, progress.isDone ? m_ColorAchieveIconUnlock : m_ColorAchieveIconLock);
        view.SetViewColor(progress.isDone ? m_ColorViewUnlock : m_ColorViewLock);
        view.SetActivateCompliteIcon(progress.isDone);
        // A target of 0 has no progress to tell, and SetProgress would divide by it. A finished
        // one shows its mark instead of the bar.
        bool isCounted = !progress.isDone && progress.achiveTarget > 0;
        view.SetActivateProgressBar(isCounted);
        if (isCounted) view.SetProgress(progress.achiveCounter, progress.achiveTarget);
    }
}
