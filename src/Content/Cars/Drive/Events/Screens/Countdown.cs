/*
 * Shows the number that EventStart writes and, under it, three lamps that take their colours from
 * that same text. Nothing else tells the lamps where the count is, so a change of the words
 * changes them too.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Three lamps and a large number, until "GO!". They stay above the road, where the first gate waits.</summary>
sealed class Countdown : Column
{
    readonly Text number = new("", new TextStyle(140, Weight.Bold, 0.9f, -0.05f)) { Side = 0.5f, Haze = 12 };

    public Countdown(EventStart start) : base(10)
    {
        this.Aligned(0, 0.5f).In(Palette.Pure).Top(20).Hidden();
        IsTouchable = false;
        number.Add(new ElementTween(Motion.Scale, 1.2f, 1, 0.25f) { Ease = Ease.OutBack });
        Add(number, new Lamps(number));
        (start.starterWaitParent, start.starterWaitLabel) = (this, number);
    }

    /// <summary>
    /// Clears the last "GO", or the lamps would start the next countdown green.
    /// </summary>
    protected override void Enabled() => number.Value = "";

    /// <summary>One more is red with every number; then all are green.</summary>
    sealed class Lamps : Element
    {
        const float Side = 32, Gap = 16, Rim = 3;

        readonly Text number;

        public Lamps(Text number)
        {
            this.number = number;
            // Three lamps and the two gaps between them: 3 * 32 + 2 * 16 = 128 wide.
            this.Sized(3 * Side + 2 * Gap, Side);
        }

        protected override void Draw(Quads quads)
        {
            // The count falls while the lamps rise: at "2" the first two are red. Any other text
            // lights none.
            int lit = number.Value switch { "3" => 1, "2" => 2, "1" => 3, _ => 0 };
            bool goes = number.Value.StartsWith("GO", StringComparison.Ordinal);
            for (int i = 0; i < 3; i++)
            {
                var lamp = new Rect(i * (Side + Gap), 0, Side, Side);
                quads.Box(lamp.Grown(Rim), Palette.Pure, Side);
                quads.Box(lamp, goes ? Palette.Green : i < lit ? Palette.Red : Palette.Charcoal, Side);
            }
        }
    }
}
