using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All that the hero carries, laid out to choose from while the game stands still. Above, what the player looks at is shown large.</summary>
public sealed class WeaponPanel : Panel
{
    readonly WeaponCard[] cards = [.. Enumerable.Range(0, WeaponBar.Slots).Select(static slot => new WeaponCard(slot))];
    readonly WeaponStage stage = new();
    readonly ChooseWeaponPanel chooses = new();

    public WeaponPanel() : base("Weapons")
    {
        this.On(new Skin(0, Palette.Navy.Fade(0.35f))).Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(new FreeCursor());
        Add(chooses);
        Add(new Element("Close") { new BackButton() }.Sized(0).Clickable(chooses.ClosePanel, Key.Tab));
        var slots = new Row(14).Named("Slots").Aligned(0.5f, 0.5f);
        foreach (var card in cards) slots.Add(card);
        Add(new Column(28)
        {
            stage.Sized(1456, 372),
            slots,
            new Hints { { Key.Enter, "Choose" }, { Key.Escape, "Back" } },
        }.On(Skin.Floating).Padded(36, 36).Centre());
        foreach (var card in cards) card.LookedAt = stage.Show;
    }

    /// <summary>Keys begin at what he holds. Some heroes have fewer slots.</summary>
    public void Open()
    {
        WeaponManager.Instance!.chooseWeaponPanel = Object;
        int count = PlayerManager.Instance.WeaponController.WeaponSet.Slots.Length;
        for (int i = 0; i < cards.Length; i++) cards[i].IsShown = i < count;
        var held = cards.Take(count).FirstOrDefault(static card => card.IsInHand) ?? cards[0];
        StartsAt = held;
        chooses.OpenPanel();
        stage.Show(held);
    }
}
