/*
 * Reads the shop's selected item anew in each frame and shows how that ability is set off, so
 * nobody has to tell this row about a new selection.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How the chosen ability is used: with which key, or by itself.</summary>
sealed class AbilityUse : Row
{
    readonly KeyCap key = new(Key.None) { Layout = HeroPanel.Keys.Pad };
    readonly Text words = new("", TextStyle.SmallStrong);

    public AbilityUse() : base(12) => Add(key, words);

    protected override void Frame()
    {
        // Null for no shop, no selection or an item of another kind. Both parts are then hidden
        // before the early return, or the last ability's hint would stay.
        var ability = ShopManager.Instance?.CurrentSelectedItem?.GameItem as GameItemAbility;
        words.IsShown = ability != null;
        var button = ability?.Button?.Find<Element>();
        key.IsShown = button != null;
        if (ability == null) return;
        if (button != null) key.Show(button.Key);
        bool isReady = PlayerAbilityManager.IsAbilityAdded(ability);
        words.Value = (isReady, button != null) switch
        {
            (true, true) => "Ready. Press it outside.",
            (false, true) => "Does it, once it's yours.",
            (true, _) => "Ready. It works by itself.",
            _ => "Works by itself.",
        };
    }
}
