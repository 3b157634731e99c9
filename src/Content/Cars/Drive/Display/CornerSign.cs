using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Tells of a sharp corner on a course while there is still time to brake: the next gate or box may lead past it, and off a quay.</summary>
sealed class CornerSign : Row
{
    const float Early = 3.5f, Least = 40, Nearest = 5;              // seconds at his speed, and metres
    const float Taken = 16, Brakes = 7;     // metres per second in the corner, and lost per second before it
    const float LooksEvery = 0.1f, Reaction = 1.4f;            // seconds
    const float Elsewhere = 30;                // degrees from which on the arrow to the next boxes points to a side

    static readonly Skin brake = Skin.Glass with { Face = Palette.Red };

    readonly MenuController menu;
    readonly NextEvent next;
    readonly Icon arrow = new("left", 40);
    readonly Text words = new("", TextStyle.Strong);
    float told;                         // metres to the corner of which it speaks: whoever brakes for that still wants to know

    public CornerSign(MenuController menu, NextEvent next) : base(12)
    {
        (this.menu, this.next) = (menu, next);
        this.Aligned(0.5f, 0.5f).On(Skin.Glass).Padded(22, 8);
        Add(arrow, words);
        Alpha = 0;
    }

    protected override void Started() => Every(LooksEvery, Look);

    void Look()
    {
        float known = told;
        Alpha = told = 0;
        // Whoever drifts against the clock may slide wherever he likes.
        if (!menu.Run.IsEventRunning || menu.eventProperties is { eventType: EventTypes.Parkour } or { eventType: EventTypes.DriftExtreme, driftCheckpointMode: false }) return;
        var car = TheManager.carObject.Transform;
        float speed = TheManager.kerv_controller.speed / 3.6f;
        if (menu.Gates.CornerAhead(car.Position, car.Angles.Y, MathF.Max(known, MathF.Max(Least, speed * Early))) is not var (turn, away)) return;
        // Whoever has left the course for a box isn't told two ways.
        if (next.Direction * turn < 0 && MathF.Abs(next.Direction) > Elsewhere) return;
        bool isFast = speed * speed > Taken * Taken + 2 * Brakes * MathF.Max(0, away - speed * Reaction);
        Alpha = 1;
        told = away + Nearest;
        arrow.Sign = turn < 0 ? "left" : "right";
        Skin = isFast ? brake : Skin.Glass;
        words.Ink = arrow.Ink = isFast ? Palette.Pure : Palette.Amber;
        if (away > Nearest) words.Write($"{(isFast ? "Brake! " : "")}Sharp {MathF.Round(away / 10) * 10:0} m");
        else words.Write($"{(isFast ? "Brake! " : "")}Sharp");
    }
}
