using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>
/// Says that something has been achieved, and what it has paid. Nobody is stopped for that: he is told its name at the edge of the game, and asks
/// for the rest if he wants it. Then the game stands still until he has seen it.
/// </summary>
public sealed class AchievmentCompleteViewController : Component
{
    public Element m_ViewPanel = null!;
    public Picture m_AchieveIcon = null!;
    public Text m_AchieveName = null!;
    public Element m_RewardContent = null!;
    public Template m_InfoPrimitiveMoneyObject = null!, m_InfoPrimitiveGemObject = null!;       // rows, each with a BonusInfoPrimitive
    public Template m_InfoPrimitiveItemObject = null!, m_InfoPrimitiveEXPObject = null!;

    const float Lasts = 10;                 // seconds at the edge
    const float Grace = 0.6f;               // seconds in which whoever reaches for it as it leaves still gets it

    readonly Queue<(string Icon, string Name, UniversalReward Reward)> news = [];
    readonly Stack<(string Icon, string Name, UniversalReward Reward)> unseen = [];
    bool timeWasFreezed, resumes;
    float left;                             // seconds that the first of the news is still told

    /// <summary>Whoever reads something else sees it at once. Whoever buys would lose his next presses to it.</summary>
    public void Announce(string achievIcon, string achievmentName, UniversalReward reward)
    {
        if (GameplayUtils.OnPause && !ShopManager.IsOpen) Show(achievIcon, achievmentName, reward);
        else if (reward.IsHaveReward()) news.Enqueue((achievIcon, achievmentName, reward));
    }

    /// <summary>What the edge of the game tells now. Asked in each picture that has room for it.</summary>
    public string? Tell()
    {
        if (news.Count == 0) return null;
        if (left <= 0)
        {
            left = Lasts + Grace;
            PlaySound();
        }
        left -= Clock.FrameTime;
        string? told = left > Grace ? news.Peek().Name : null;
        if (left <= 0) news.Dequeue();
        return told;
    }

    public void Ask()
    {
        if (!news.TryDequeue(out var first)) return;
        left = 0;
        Show(first.Icon, first.Name, first.Reward);
    }

    /// <summary>News that comes on top of others goes first; those wait beneath it.</summary>
    public void Show(string achievIcon, string achievmentName, UniversalReward reward)
    {
        if (!reward.IsHaveReward()) return;
        unseen.Push((achievIcon, achievmentName, reward));
        Fill();
    }

    /// <summary>The hero hears it although the game falls silent now, or is already.</summary>
    void Fill()
    {
        var (icon, name, reward) = unseen.Peek();
        if (icon != "") m_AchieveIcon.Texture = World.Assets.Get<Texture>(icon);
        ActivateIcon(icon != "");
        m_AchieveName.Value = name;
        FillReward(reward);
        PlaySound();
        Pause(true);
        ActivatePanel(false);           // so that it comes in anew
        ActivatePanel(true);
    }

    static void PlaySound()
    {
        var sounds = SoundManager.instance;
        bool wasMuted = sounds.GameSoundMuted;
        sounds.GameSoundMuted = false;
        PointSoundManager.Instance?.PlaySoundAtPoint(PlayerManager.Instance.Player.Transform.Position, TypeOfSound.GetAchievment);
        sounds.GameSoundMuted = wasMuted;
    }

    public void FillReward(UniversalReward reward)
    {
        m_RewardContent.Object.Empty();
        if (reward.MoneyReward > 0 && reward.RewardInGems) Add(m_InfoPrimitiveGemObject).SetLabel(WithBonus(PlayerInfoType.Gems, reward.MoneyReward));
        else if (reward.MoneyReward > 0) Add(m_InfoPrimitiveMoneyObject).SetLabel(WithBonus(PlayerInfoType.Money, reward.MoneyReward));
        if (reward.ExperienceReward > 0) Add(m_InfoPrimitiveEXPObject).SetLabel(WithBonus(PlayerInfoType.Experience, reward.ExperienceReward));
        if (ItemsManager.Instance.GetItem(reward.ItemRewardID) is not { } item) return;
        var row = Add(m_InfoPrimitiveItemObject);
        row.SetIcon(item.ShopVariables.ItemIcon);
        row.SetLabel(item.ShopVariables.Name);
    }

    static string WithBonus(PlayerInfoType type, int amount)
        => StringsUtility.FormatNumber(amount + PlayerInfoManager.Instance.GetVipAmount(type, amount));

    BonusInfoPrimitive Add(Template row)
    {
        var built = row.Build();
        m_RewardContent.Add(built);
        return built.Get<BonusInfoPrimitive>();
    }

    public void ActivateIcon(bool isShown) => m_AchieveIcon.IsShown = isShown;
    public void ActivatePanel(bool isShown) => m_ViewPanel.IsShown = isShown;

    // ---- the game waits --------------------------------------------------------------------------------------------------

    /// <summary>A game that stood still before, in the shop for one, does so afterwards.</summary>
    public void Pause(bool pause)
    {
        if (pause && !GameplayUtils.OnPause)
        {
            GameplayUtils.PauseGame();
            resumes = true;
        }
        else if (!pause && resumes)
        {
            GameplayUtils.ResumeGame();
            resumes = false;
        }
        timeWasFreezed = pause;
    }

    /// <summary>Another panel may have let the game go on meanwhile.</summary>
    protected override void Frame()
    {
        if (timeWasFreezed && !GameplayUtils.OnPause) Pause(true);
    }

    public void Confirm()
    {
        unseen.TryPop(out _);
        if (unseen.Count > 0)
        {
            Fill();
            return;
        }
        Pause(false);
        ActivatePanel(false);
    }
}
