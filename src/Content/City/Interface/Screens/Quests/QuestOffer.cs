/*
 * Puts up a poster for a quest that has come by itself and passes the answer back to whoever
 * offered it. Offers arrive through Calls, which leads to Show: it keeps the begin action, fills
 * in the texts and pauses the game. Both buttons and the time limit in Frame end in Answer, which
 * resumes the game and runs the action only on a yes.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A job that has come by itself, with what it pays. Whoever doesn't answer has said no.</summary>
sealed class QuestOffer : Poster
{
    const float Drawing = 170;
    /// <summary>
    /// Counted on the real clock, because Show pauses the game while the poster hangs.
    /// </summary>
    const double Patience = 30;                     // real seconds

    static readonly TextStyle heading = new(56, Weight.Bold, 1.1f, -0.035f);

    readonly Element sign = new Element("Sign").Sized(Drawing).Centre();
    readonly Text title = new("", heading) { Side = 0.5f }, words = new("", ink: Palette.AsphaltLight) { Side = 0.5f, IsParagraph = true };
    readonly Text money = new("", TextStyle.Heading), experience = new("", TextStyle.Heading), yes = new("", TextStyle.Button);
    readonly Text way = new("", TextStyle.SmallStrong) { Side = 0.5f };
    Action? begin;
    double until;

    /// <summary>
    /// Makes the picture first, so that the private constructor can hand it to the base and still
    /// hold it to put the sign inside.
    /// </summary>
    public QuestOffer() : this(new Element("Picture").Fill()) { }

    QuestOffer(Element picture) : base("Offer", Palette.Mint, picture, width: 760)
    {
        picture.Add(sign);
        var no = new Button("Not now", () => Answer(false)).With(new KeyCap(Key.Escape)).Wide(260).Named("No");
        no.Add(new BackButton());
        var take = new Button("", () => Answer(true)) { Look = Button.Act, Key = Key.Enter }.With(yes, new KeyCap(Key.Enter)).Growing().Named("Yes");
        Body.Add(title, words, way, new Space(16), new Row(40)
        {
            new Row(14) { new Icon("money", 40, Palette.Ochre), money }, new Row(14) { new Icon("experience", 40, Palette.Teal), experience },
        }.Aligned(0.5f, 0.5f), new Space(24), new Row(18) { no, take }.FullWidth());
        Calls = new(Show);
    }

    /// <summary>Hangs above the poster, which is off until somebody calls.</summary>
    public QuestCalls Calls { get; }

    void Show(Qwest quest, Action begin)
    {
        (this.begin, until) = (begin, Clock.RealTime + Patience);
        // The poster is used again for each offer, so the last drawing has to go before the new
        // one is added.
        sign.Object.Empty();
        sign.Add(new Picture("Signs/" + QuestSigns.Of(quest).Picture).Fill());
        (title.Value, words.Value) = (quest.QwestTitle, quest.Pitch ?? "Somebody has a job for you.");
        (money.Value, experience.Value) = ($"{quest.Rewards.MoneyReward:N0}", $"{quest.Rewards.ExperienceReward:N0}");
        // Only a quest whose first task is a ReachPointTask has a distance to tell, as 412.6
        // becomes "413 m"; for others the line is left empty.
        way.Value = quest.TasksList[0] is ReachPointTask { PointPosition: var place }
            ? $"It begins {Vector3.Distance(place, PlayerInteractionsManager.Instance.GetPlayerPosition()):0} m from here" : "";
        yes.Value = quest is QuestForBuyItem { buyItemReward.rewardIsACarNotAWeapon: true } ? "I'll drive" : "I'll try it";
        UIGame.Instance.Pause();
        IsShown = true;
        World.Audio.Play(SoundKit.Any("quest_offered"));
    }

    protected override void Frame()
    {
        if (Clock.RealTime > until) Answer(false);
    }

    /// <summary>
    /// Hides the poster and resumes the game before begin runs, so the quest starts in a running
    /// game. The action is then dropped, and the next Show brings its own.
    /// </summary>
    void Answer(bool accepted)
    {
        IsShown = false;
        UIGame.Instance.Resume();
        if (accepted) begin?.Invoke();
        begin = null;
    }
}
