using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What one sees over the game while one plays.</summary>
public sealed class GameDisplay : Element
{
    const float BesideQuest = 150;          // units to the right of the middle
    const float BesideWords = 20;           // units from the quest's to what the radio plays
    const float BelowNews = 12;             // units
    const float AboveCombo = 40;            // units between the upper edge of news and that of his row of kills, less a gap

    public readonly HeroDisplay Hero;
    public readonly Messages Messages = new();
    public readonly RadioSign Radio = new();
    internal readonly ScreenMarks Marks;
    internal readonly QuestSign Quest;
    internal readonly BossBar Boss = new();
    internal readonly RunBar Run = new();
    internal readonly FirstSteps Steps = new();

    readonly SmallMap map;
    readonly Row radio;
    readonly LastSeconds lastSeconds = new();
    readonly QuestNews news = new() { Shift = new(BesideQuest, 0) };

    static bool Touches() => World.Current.Screen.Hand == Hand.Fingers;

    internal GameDisplay(Action pause, Action weapons, Action openMap, Action quests, Action level, Action vehicles, QuestCalls calls,
        DailyBonusesManager gifts) : base("Game")
    {
        this.Fill().In(Palette.Pure).Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        var room = new SignRoom();
        var controls = new TouchControls();
        Add(Marks = new(room), new EdgeSign(room, isOwn: true), new EdgeSign(room), new HurtSign(), controls, new DoorWord(room));
        Add(Hero = new(weapons));
        map = new SmallMap(openMap).TopLeft(48, 44);
        map.Add(new UIPanelHide { m_ObservObjects = [Boss.Object] });       // it knows no arena
        Add(map);
        Quest = new(quests);
        var quest = new Column(0) { Quest, new UIPanelHide { m_ObservObjects = [Run.Sheet.Object] } };
        quest.Alpha = 0;                    // or a run would begin with it
        radio = new Row { Radio, new UIPanelHide { m_ObservObjects = [Run.Sheet.Object, Boss.Object] } };
        var powerUps = new PowerUpSigns();
        Add(new Column(12) { quest, powerUps }.Aligned(0, 0).TopLeft(48 + SmallMap.Size + 16, 44));
        var purse = new Wallet(onGlass: true).On(Skin.Glass).Padded(22, 0).High(56).TopRight(0, 0).Named("Wallet");
        purse.Add(new Fleeting(static () => PlayerInfoManager.Money + PlayerInfoManager.Gems * 1000f, Touches));
        var stars = new WantedStars().On(Skin.Glass).Padded(20, 0).High(48).TopRight(0, 68);
        stars.Add(new Fleeting(static () => 0, static () => FactionsManager.Instance.IsPlayerWanted));
        var hints = new OneAtATime
        {
            new EdgeWord(), new HeldUpWord(), new CallWord(), controls.Ways, new Doorbell(vehicles), Steps.Bottom(0), new SkillPoint(level, news.Level), new StepHint(), new CityReminders(),
            new UIPanelHide { m_ObservObjects = [Hero.Wheel.Object, Hero.WayOut.Object] },         // one key, one hint
        }.Named("Hints").Sized(900, 56).Bottom(16);
        var offers = new Offers(calls, gifts).BottomRight(0, 440);
        room.Covers = [map, Hero.Body, Quest, powerUps.Running, purse, stars, Messages, hints, .. news.Cards, .. offers.Lines];
        Add(new Element("Status")
        {
            purse,
            new Element("Pause") { new Icon("pause", 30).Centre(), new BackButton() }
                .On(Skin.Glass).Sized(68).TopRight(0, 350).Clickable(pause).ForFingers(),
            stars,
            new Row { new HuntWords().On(Skin.Glass).Padded(16, 0).High(34), new UIPanelHide { m_ObservObjects = [Boss.Object] } }.TopRight(0, 124),
            Messages.TopRight(0, 160),
            radio.Top(-5),
            lastSeconds.Top(-5),
            Boss.Top(-5),
            Run.Top(-5),
            news.Top(115),                  // above what he aims at
            offers,
            hints,
        }.InReach());
        Add(PowerUpSigns.Description(), Hero.Wheel);
    }

    /// <summary>His bars take the place of a map that has gone, his row of kills makes room for news, radio and last seconds for a long task.</summary>
    protected override void Frame()
    {
        float words = Quest.Alpha > 0 ? Quest.ScreenRect.Right + BesideWords : 0;
        StandBeside(words, radio);
        StandBeside(words, lastSeconds);
        Hero.Body.Shift = new(0, (1 - map.Alpha) * (SmallMap.Size + 10));
        Hero.Combo.Shift = new(0, MathF.Min(0, AboveCombo - news.Depth));
        var lines = Messages.ScreenRect;
        // A long one would lie over the news.
        Messages.Shift = new(0, news.Covered is { } place && place.Right > lines.X ? MathF.Min(0, place.Y - BelowNews - lines.Top + Messages.Shift.Y) : 0);
    }

    /// <summary>What is hidden has no place yet, and would be pushed on and on.</summary>
    static void StandBeside(float words, Element sign)
    {
        if (sign.IsActive) sign.Shift = new(MathF.Max(0, words - sign.ScreenRect.X + sign.Shift.X), 0);
    }
}
