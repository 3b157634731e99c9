/*
 * Lists the items of the chosen pack as tags with the player's count beside each. Frame rebuilds
 * the list through Show when another pack is chosen, then rewrites only the counts that have
 * changed.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What the chosen pack holds, and how much of each the player has. Whoever buys it sees the numbers jump.</summary>
sealed class PackContents : Row
{
    const float Jump = 1.35f, JumpTime = 0.35f;         // of a number's size, and in real seconds

    /// <summary>
    /// Known is the count last written, and -1 means none yet: the first number appears without a
    /// jump, while 3 turning into 4 jumps.
    /// </summary>
    readonly List<(GameItem Item, Text Count, int Known)> things = [];
    GameItemPack? shown;

    public PackContents() : base(12) { }

    protected override void Frame()
    {
        // Null when there is no shop, no choice or no pack; Show then empties the list, so the
        // loop below has nothing to ask a missing shop about.
        var pack = ShopManager.Instance?.CurrentSelectedItem?.GameItem as GameItemPack;
        if (pack != shown) Show(pack);
        for (int i = 0; i < things.Count; i++)
        {
            var (item, count, known) = things[i];
            int now = ShopManager.Instance!.CountOf(item);
            if (now == known) continue;
            count.Write($"{now}");
            if (known >= 0) count.Play(Motion.Scale, Jump, 1, JumpTime, Ease.OutBack);
            // The tuple is a copy, so it must be put back, or the number would jump in every
            // frame.
            things[i] = (item, count, now);
        }
    }

    void Show(GameItemPack? pack)
    {
        shown = pack;
        Object.Empty();
        things.Clear();
        if (pack == null) return;
        Add(new Text("You have", TextStyle.Small, Palette.AsphaltLight));
        foreach (var item in pack.PackedItems)
        {
            var count = new Text("", TextStyle.SmallStrong, Palette.Amber);
            Add(new Row(8) { new Text(item.ShopVariables.Name, TextStyle.SmallStrong), count }.On(Skin.Tag).In(Palette.Pure).Padded(18, 6));
            things.Add((item, count, -1));
        }
    }
}
