using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All that the hero carries, around the middle of the screen: he takes what the mouse points at. The city goes on, but slowly.</summary>
sealed class WeaponWheel : Element
{
    const float Slowness = 0.2f;
    const float Outside = 398, Thick = 176, Middle = 310, Hub = 205, Gap = 7;       // units
    const float Starts = 60, Farthest = 160;            // how far the hand goes before it means something, and before it can turn back at once

    readonly WheelSlot[] slots = new WheelSlot[WeaponBar.Slots];
    readonly Text title = new("", TextStyle.Heading) { Side = 0.5f }, about = new("", TextStyle.Small) { Side = 0.5f, IsParagraph = true };

    readonly Element ofPad = new Element("Sticks").Fill();      // it takes the left one from the hero, who would run off behind the wheel
    readonly WeaponBar bar;
    WeaponSlot[] carried = [];                          // when it was opened: somebody else may stand there before it closes
    Vector2 hand;
    int count, chosen;

    public WeaponWheel(WeaponBar bar) : base("WeaponWheel")
    {
        this.bar = bar;
        Catches = true;
        this.On(new Skin(0, Palette.Black.Fade(0.42f))).In(Palette.Pure).Fill(-4000, -4000, -4000, -4000).Hidden();
        Add(new FreeCursor());
        for (int i = 0; i < slots.Length; i++) Add(slots[i] = new());
        Add(new Column(8) { title, about }.Wide(330).Centre());
        Add(new Hints { { Key.Tab, "Let go to take it" } }.In(Palette.Pure).Centre(0, -470));
        ofPad.Add(new Text("Either stick points at one", TextStyle.Hint).In(Palette.Pure).Centre(0, 470));
        foreach (var way in (Key[])[Key.W, Key.A, Key.S, Key.D]) ofPad.Add(new Element { Key = way }.Sized(0));
        Add(ofPad);
    }

    static WeaponSlot[] Carried => PlayerManager.Instance.WeaponController.WeaponSet.Slots;

    protected override void Enabled()
    {
        GameplayUtils.SetSpeed(Slowness);
        carried = Carried;
        ofPad.IsShown = Screen.Hand == Hand.Pad;
        (hand, count) = (Vector2.Zero, Math.Min(carried.Length, slots.Length));
        for (int i = 0; i < slots.Length; i++)
        {
            slots[i].IsShown = i < count;
            if (i >= count) continue;
            slots[i].Show(carried[i]);
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / count);
            slots[i].Centre(sine * Middle, cosine * Middle);
        }
        Choose(Math.Max(0, Array.FindIndex(carried, static slot => slot.WeaponInstance == PlayerManager.Instance.WeaponController.CurrentWeapon)));
        this.Play(Motion.Scale, 0.9f, 1, 0.12f);
    }

    protected override void Disabled() => GameplayUtils.SetSpeed(1);

    /// <param name="way">Of the mouse or the finger.</param>
    public void Point(Vector2 way)
    {
        hand += way;
        if (hand.Length() > Farthest) hand = Vector2.Normalize(hand) * Farthest;
        if (hand.Length() < Starts) return;
        float turns = MathF.Atan2(hand.X, hand.Y) / MathF.Tau;
        int place = ((int)MathF.Round(turns * count) + count) % count;
        if (place != chosen) Choose(place);
    }

    /// <summary>By a gamepad's stick, which stands where it points.</summary>
    public void Lean(Vector2 stick)
    {
        hand = Vector2.Zero;
        Point(stick * Farthest);
    }

    void Choose(int place)
    {
        chosen = place;
        (title.Value, about.Value) = (SlotWords.Title(carried[place]), SlotWords.About(carried[place]));
    }

    /// <summary>A slot that isn't his yet is offered to him.</summary>
    public void Take()
    {
        if (carried != Carried) return;
        var slot = carried[chosen];
        if (!slot.Available) WeaponDialogPanel.BuyWeaponSlot(slot.BuyToUnlock!, additionalAction: null);
        else if (slot.WeaponInstance != null) bar.Draw(chosen);
    }

    protected override void Draw(Quads quads)
    {
        base.Draw(quads);
        var middle = Rect.Size / 2;
        float part = 360f / count;
        quads.Arc(middle, Hub, Hub, 0, 360, Palette.Black.Fade(0.82f), isCut: true);
        for (int i = 0; i < count; i++)
        {
            var colour = i == chosen ? Palette.Red : Palette.Black.Fade(0.72f);
            quads.Arc(middle, Outside, Thick, (i - 0.5f) * part, (i + 0.5f) * part, colour, isCut: true);
        }
        for (int i = 0; i < count; i++)
        {
            var (sine, cosine) = MathF.SinCos((i + 0.5f) * part * Angles.ToRadians);
            var way = new Vector2(sine, cosine);
            quads.Line(middle + way * (Outside - Thick), middle + way * Outside, Gap, Palette.Black);
        }
    }
}
