/*
 * Shows six figures of the car on show, each with a bar behind which green marks what one more
 * level of a part would add. Show takes the place of a part, copies the car's levels with that one
 * raised, and has garage.upgrades work out the abilities before and after. Each Line gets both
 * values twice: as shares of a full bar, for its Track, and as figures to be written out. A Track
 * eases to its new lengths, so showing another part moves the bars on from where they are.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What the car on show can do, and in green what one more level would add.</summary>
public sealed class AbilityFigures : Column
{
    /// <summary>What figures don't tell, in the order of the parts.</summary>
    static readonly string[] words =
    [
        "Pulls harder and runs faster.", "More push, and a whistle.",
        "More grip, in bends and on the brakes.", "Quicker gears, and a longer last one.",
        "Lighter, firmer at speed, and it takes a knock.", "Leans less and turns in sooner.",
    ];

    /// <summary>
    /// The garage is read afresh at each Show, so the figures follow whichever car is on show then
    /// and the unit that is set then.
    /// </summary>
    readonly MainGarageManager garage;
    readonly Text name = new("", TextStyle.Heading), about = new("", ink: CarsPage.Soft);
    readonly Line speed = new("Top speed"), pickUp = new("0 to 100"), grip = new("Grip"), power = new("Power"),
        weight = new("Weight"), turnIn = new("Turns in");

    public AbilityFigures(MainGarageManager garage) : base(12)
    {
        this.garage = garage;
        this.In(Palette.Pure).Aligned(0, 0);
        Add(name, about, new Space(4), speed, pickUp, power, grip, turnIn, weight);
    }

    public void Show(int part)
    {
        (name.Value, about.Value) = (garage.lineUp.scp.title, words[part]);
        // The with expressions below make changed copies: what the car really has stays in has,
        // and looking at a part upgrades nothing.
        var has = UpgradeLevels.Of(garage.lineUp.scp.carID);
        var next = part switch
        {
            0 => has with { Engine = Better(has.Engine) },
            1 => has with { Turbo = Better(has.Turbo) },
            2 => has with { Tires = Better(has.Tires) },
            3 => has with { Transmission = Better(has.Transmission) },
            4 => has with { Chassis = Better(has.Chassis) },
            _ => has with { Suspension = Better(has.Suspension) },
        };
        var after = garage.upgrades.AbilityOf(TheManager.carObject, next);
        var now = garage.upgrades.AbilityOf(TheManager.carObject, has);
        float unit = garage.settings.mileMultiplier;
        speed.Show(now.TopSpeed / 320, after.TopSpeed / 320, now.TopSpeed * unit, after.TopSpeed * unit, 0, unit == 1 ? " km/h" : " mph");
        // For time and weight less is better, so the share is turned over: 6 s fills 3 / 6 = 0.5
        // of the bar and 5 s fills 0.6. That way green means gain on every line.
        pickUp.Show(3 / now.ToHundred, 3 / after.ToHundred, now.ToHundred, after.ToHundred, 1, " s");
        grip.Show((now.Grip - 0.6f) / 1.2f, (after.Grip - 0.6f) / 1.2f, now.Grip, after.Grip, 2, " g");
        turnIn.Show(0.12f / now.TurnIn, 0.12f / after.TurnIn, now.TurnIn, after.TurnIn, 2, " s");
        weight.Show(700 / now.Weight, 700 / after.Weight, now.Weight, after.Weight, 0, " kg");
        power.Show(now.Power / 500, after.Power / 500, now.Power, after.Power, 0, " kW");

        // At level 20 nothing is added, so both abilities come out alike and the line shows a
        // single figure without green.
        static int Better(int level) => Math.Min(20, level + 1);
    }

    sealed class Line : Row
    {
        static readonly TextStyle figures = new(26, Weight.Bold, 1.2f, -0.01f);

        const int Finest = 3;               // digits more than usual, at which nobody would see a difference

        readonly Text value = new("", figures);
        readonly Track track = new();

        public Line(string name) : base(26) => Add(new Text(name, ink: CarsPage.Soft).Wide(130), track, value);

        /// <summary>Whatever changes shows it: with one digit more, or two.</summary>
        public void Show(float now, float next, float figure, float improved, int digits, string unit)
        {
            track.Show(now, next, Now);
            string Words(float figure, int more) => figure.ToString("N" + (digits + more));
            // Adds digits until the two figures read differently. Grip of 1.231 and 1.234 is
            // "1.23" twice, so one digit more shows 1.231 → 1.234. If two more digits don't part
            // them either, finer reaches Finest and goes back to 0, and the figure stands alone in
            // its usual form.
            int finer = 0;
            while (finer < Finest && Words(figure, finer) == Words(improved, finer)) finer++;
            if (finer == Finest) finer = 0;
            var (value, better) = (Words(figure, finer), Words(improved, finer));
            this.value.Value = value == better ? value + unit : $"{value}  →  {better}{unit}";
        }
    }

    sealed class Track : Element
    {
        Eased now = new(0), next = new(0);

        public Track() => this.Sized(360, 14);

        public void Show(float now, float next, double time)
        {
            // At least 0.02 keeps a sliver in sight for the weakest car, and at most 1 keeps a
            // strong one from running out of the bar.
            this.now.To(Math.Clamp(now, 0.02f, 1), 0.5f, Ease.OutCubic, time);
            this.next.To(Math.Clamp(next, 0.02f, 1), 0.5f, Ease.OutCubic, time);
        }

        protected override void Draw(Quads quads)
        {
            quads.Box(Whole, Palette.Pure.Fade(0.28f), 7);
            // Green goes under white and reaches at least as far, so only the gain beyond the
            // present value stays visible, even while both are still moving.
            quads.Box(Whole with { Width = Rect.Width * MathF.Max(next.At(quads.Now), now.At(quads.Now)) }, Palette.Green, 7);
            quads.Box(Whole with { Width = Rect.Width * now.At(quads.Now) }, Palette.Pure, 7);
        }
    }
}
