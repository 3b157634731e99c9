/*
 * Builds one card of the quest list and hands its parts to a QwestUIRecord, which calls Show with
 * the quest the card stands for. Show fills in what the record has no field for: the sign, the
 * present step, the next one and the pay. The distance updates itself from the same quest field,
 * and giving up goes through a question before the record's cancel element is clicked.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A quest in the list. Unfolded, it shows what else there is to say of this step, the next one, and what it pays.</summary>
sealed class QuestCard : Card
{
    public static readonly Template Template = new("Quest", static () => new QuestCard().Object);

    const float Folded = 150, Sign = 92;

    static readonly TextStyle heading = new(26, Weight.Bold, 1.2f, -0.01f), small = new(18, Weight.SemiBold, 1.3f);

    readonly Picture drawing = new Picture().Sized(Sign * 0.72f).Centre(), ground = new Picture { Tint = Palette.Pure, Radius = 26 }.Fill();
    readonly Element sign, giveUp;
    readonly Text title = new("", heading), info = new("", small, Palette.AsphaltLight) { IsParagraph = true };
    readonly Text now = new("", TextStyle.Strong), after = new("", ink: Palette.AsphaltLight);
    readonly Row present;
    readonly Row gains = new(24);

    Qwest? quest;

    QuestCard() : base("Quest")
    {
        LeavesEnter = true;
        this.High(Folded);
        sign = new Element("Sign") { drawing }.Sized(Sign);
        // The quest is looked up anew at each call, so the text follows the current task. Before
        // Show has run the answer is null, and the text stays empty.
        var distance = new DistanceText(TextStyle.Button, () => quest?.currentTask.TaskTarget()) { Side = 1 };
        var arrow = new Icon("up", 26, Palette.AsphaltLight);
        var fold = new Element("Fold") { arrow.Centre() }.Sized(44);
        fold.Catches = true;
        // This button only asks. The element around it is the one the record gets as its cancel
        // button.
        var ask = new Button("Give up", GiveUp) { Key = Key.G }.With(new KeyCap(Key.G)).High(48);
        giveUp = new Element("GiveUp") { ask };
        present = new Row(12) { new Icon("right", 22, Palette.Red), now };
        // The details line up with the title: 26 from the edge plus padding of 92 + 26 gives 144,
        // the same as the row's padding, sign and gap above.
        var details = new Column(14)
        {
            present, after, gains,
        }.Padded(new Sides(Sign + 26, 0, 0, 0)).TopLeft(26, Folded - 8).Wide(780);
        Add(ground, new Row(26) { sign, new Column(4) { title, info }.Growing(), distance, fold }
            .Padded(26, 0).High(Folded).Top(0).FullWidth(), details, giveUp.BottomRight(26, 16));
        Add(new QwestUIRecord
        {
            m_Title = title, m_Info = info, m_LayoutElement = this, m_CanvasGroup = details, m_TitleImage = ground, m_CancelButton = giveUp,
            m_SelectButton = this, m_ShowFullInfoButton = fold, m_FullInfoArrow = arrow, Shown = Show,
        });
    }

    void Show(Qwest quest)
    {
        this.quest = quest;
        var (picture, colour) = QuestSigns.Of(quest);
        drawing.Texture = World.Assets.Get<Texture>("Interface/Pictures/Signs/" + picture);
        sign.Skin = new(26, colour);
        var task = quest.currentTask;
        now.Value = task.Says;
        // The step gets its own line only when it says something other than the task's text.
        present.IsShown = task.Says != task.TaskText;           // which stands above it
        // The last task has no next one, which leaves this empty.
        after.Value = task.NextTask is { TaskText: var next } ? $"Then: {next}" : "";
        var pay = quest.Rewards;
        if (pay.MoneyReward > 0) Gain(pay.RewardInGems ? "gem" : "money", pay.RewardInGems ? Palette.Rose : Palette.Ochre, pay.MoneyReward);
        if (pay.ExperienceReward > 0) Gain("experience", Palette.Teal, pay.ExperienceReward);
    }

    /// <summary>With keys, to stand on a card is to follow it.</summary>
    protected override void FocusGained(bool byKeys)
    {
        // The card is also the record's select button, so this click selects the quest. Focus that
        // comes by other means than keys must not do so.
        if (byKeys) Click();
    }

    /// <summary>
    /// Only a yes clicks the cancel element; a no does nothing. It reads the quest's title, so Show
    /// must have run before.
    /// </summary>
    void GiveUp() => UniversalYesNoPanel.Instance.DisplayOffer("Give it up?",
        $"{quest!.QwestTitle} will hang on the Line again. What you have done for it is lost.",
        giveUp.Click, revertButtonsColor: true, onNoAction: null, disableYesBitton: false);

    void Gain(string icon, Colour colour, int amount)
        => gains.Add(new Row(8) { new Icon(icon, 26, colour), new Text($"{amount:N0}", TextStyle.Strong) });
}
