/*
 * Fills the card for a won mission and holds the game while it is open. Enabled does the work at
 * each opening: it pauses, plays the sound, then writes the title, words, time and rewards of the
 * current Mission. GoOn hides the card and resumes, so a close that bypasses it would leave the
 * pause in place.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The machine sleeps again. Here stands what that was worth, and the game stands still until it has been read.</summary>
sealed class MissionWon : MachineCard
{
    readonly Text words = new("", ink: Palette.AsphaltLight) { IsParagraph = true }, time = new("", TextStyle.SmallHeading);
    readonly Row gains = new(40);
    readonly Element record = new Row { new Text("Best time", TextStyle.SmallStrong, Palette.Pure) }.On(new Skin(99, Palette.Orange)).Padded(16, 6);
    readonly FightClock clock;
    readonly Action<bool> pause;

    public MissionWon(FightClock clock, Action<bool> pause) : base("Mission won")
    {
        (this.clock, this.pause) = (clock, pause);
        var close = new Button("Onward", GoOn) { Look = Button.Act, Key = Key.Enter };
        close.Add(new BackButton());
        Body.Add(new Row(14) { Machine.Growing(), new Icon("timer", 34), time, record }.Aligned(0, 1), words,
            new Space(10), gains, new Space(14), close.With(new KeyCap(Key.Enter)));
        StartsAt = close;
    }

    void GoOn()
    {
        IsShown = false;
        pause(false);
    }

    protected override void Enabled()
    {
        base.Enabled();
        pause(true);
        Play("mission_won");
        (Room.Texture, Machine.Value, words.Value) = (World.Assets.Get<Texture>("Interface/Pictures/" + Mission.Icon), Mission.Title, Words.Won);
        time.Value = Minutes(clock.Seconds);
        // Noting the time also decides whether the badge shows, so this call belongs once in each
        // opening.
        record.IsShown = BestTimes.Note(Mission, clock.Seconds);
        // Enabled may run again for a later mission, and without this the old rewards would stay
        // beside the new.
        gains.Object.Empty();
        foreach (var reward in Mission.m_RewardList.OfType<SimpleReward>())
        {
            // The VIP amount comes on top: 500 with a VIP amount of 50 shows 550.
            int paid = reward.amount + (reward.useVipMultiply ? PlayerInfoManager.Instance.GetVipAmount(reward.rewardType, reward.amount) : 0);
            gains.Add(new Row(12) { new Icon(reward.icon, 40, reward.iconColor), new Text($"{paid:N0}", TextStyle.Heading) });
        }
    }
}
