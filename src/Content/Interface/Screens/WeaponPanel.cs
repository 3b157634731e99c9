/*
 * Lays out one card for each slot of WeaponBar. Open registers the panel with WeaponManager,
 * pauses the game and switches the panel on; closing goes back through that manager. The cards
 * bring themselves up to date when they are enabled.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All that the hero carries, laid out to choose from while the game stands still.</summary>
public sealed class WeaponPanel : Panel
{
    readonly WeaponCard[] cards = [.. Enumerable.Range(0, WeaponBar.Slots).Select(static slot => new WeaponCard(slot))];

    public WeaponPanel() : base("Weapons")
    {
        this.On(new Skin(0, Palette.Navy.Fade(0.35f))).Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(new FreeCursor());
        // Unseen; it gives Tab and the back button one way to close.
        Add(new Element("Close") { new BackButton() }.Sized(0).Clickable(static () => WeaponManager.Instance?.CloseWeaponPanel(), Key.Tab));
        var slots = new Row(16).Named("Slots");
        slots.Add(cards);
        Add(new Column(28)
        {
            new Row { new Text("Weapons", TextStyle.Heading), new Space(), new Hints { { Key.Enter, "Choose" }, { Key.Tab, "Back" } } },
            slots,
        }.On(Skin.Floating).Padded(40, 36).Wide(1408).Centre());
    }

    /// <summary>Keys begin at what he holds.</summary>
    public void Open()
    {
        // Open needs a WeaponManager and fails without one, whereas closing then does nothing.
        WeaponManager.Instance!.chooseWeaponPanel = Object;
        UIGame.Instance.Pause();
        // Null if no card's weapon is in hand. It is set before the panel is switched on, so the
        // start is known by then.
        StartsAt = cards.FirstOrDefault(static card => card.IsInHand);
        Object.IsOn = true;
    }
}
