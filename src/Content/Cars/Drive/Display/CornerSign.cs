using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Tells of a sharp corner on a course while there is still time to brake: the next gate or box may lead past it, and off a quay. And of a long bend,
/// for whoever is so fast that he has to steer early.
/// </summary>
sealed class CornerSign : Row
{
    const float Early = 3.5f, Least = 40, Nearest = 5;              // seconds at his speed, and metres
    const float Taken = 16, Brakes = 7;     // metres per second in the corner, and lost per second before it
    const float EarlyInAir = 5f, BrakesInAir = 2.5f;                // the same where he leaps before the corner
    const float LooksEvery = 0.1f, Reaction = 1.4f;            // seconds
    const float Passes = 15;                    // metres from a box beside which he may be in a moment: that leads him nowhere else
    const float Elsewhere = 30, Back = 135;    // degrees from which on the arrow to the next boxes points to a side, and from which on behind him

    const float Soon = 2.5f;                   // seconds up to a bend
    const float Bends = 0.5f, Careful = 0.75f, GoesOn = 0.8f;         // shares of what his tyres hold that a bend takes; of the first, once he was told
    const float TooMuch = 1.2f;                // of the same: up to there the road is wide enough for whoever stays on the gas

    static readonly Skin brake = Skin.Glass with { Face = Palette.Red }, careful = Skin.Glass with { Face = Palette.Amber };

    readonly MenuController menu;
    readonly NextEvent next;
    readonly Icon arrow = new("left", 40);
    readonly Text words = new("", TextStyle.Strong);
    float told;                         // metres to the corner of which it speaks: whoever brakes for that still wants to know
    bool isBend;                        // of which it speaks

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
        var (known, wasBend) = (told, isBend);
        Alpha = told = 0;
        isBend = false;
        if (menu.Run is not { IsEventRunning: true } run) return;
        var car = TheManager.carObject.Transform;
        float speed = TheManager.kerv_controller.speed / 3.6f;
        if (!run.FollowsStreets)
        {
            if (menu.eventProperties is { Kind.HasFalls: true }) TellBeforeLeap(car, speed, known);
            return;
        }
        if (menu.Gates.CornerAhead(car.Position, car.Angles.Y, MathF.Max(known, MathF.Max(Least, speed * Early))) is not var (turn, away))
        {
            TellOfBend(car, speed, wasBend ? Bends * GoesOn : Bends);
            return;
        }
        if (IsElsewhere(turn)) return;
        bool isFast = IsTooFast(speed, away, Brakes);
        if (!isFast && TurnsRound) return;
        TellOfCorner(turn, away, isFast);
    }

    /// <summary>In the air nobody brakes, and where he lands there may be room for half of what he would need. What can be driven is no news up there.</summary>
    void TellBeforeLeap(Transform car, float speed, float known)
    {
        if (menu.Gates.CornerAhead(car.Position, car.Angles.Y, MathF.Max(known, speed * EarlyInAir)) is not var (turn, away) || !IsTooFast(speed, away, BrakesInAir)) return;
        TellOfCorner(turn, away, isFast: true);
    }

    void TellOfCorner(float turn, float away, bool isFast)
    {
        told = away + Nearest;
        Skin = isFast ? brake : Skin.Glass;
        words.Ink = arrow.Ink = isFast ? Palette.Pure : Palette.Amber;
        Say(isFast ? "Brake! Sharp" : "Sharp", turn, away);
    }

    static bool IsTooFast(float speed, float away, float brakes) => speed * speed > Taken * Taken + 2 * brakes * MathF.Max(0, away - speed * Reaction);

    /// <summary>Whoever has left the course for a box isn't told two ways.</summary>
    bool IsElsewhere(float turn) => next.Direction * turn < 0 && MathF.Abs(next.Direction) > Elsewhere && next.Away > Passes;

    /// <summary>To boxes that he has left there.</summary>
    bool TurnsRound => MathF.Abs(next.Direction) > Back && menu.Gates.checkpointCollider == null;

    void TellOfBend(Transform car, float speed, float least)
    {
        float sharpest = TheManager.kerv_controller.SharpestBend;
        if (menu.Gates.BendAhead(car.Position, car.Angles.Y, speed * Soon, sharpest * least) is not var (bend, away) || IsElsewhere(bend)) return;
        float takes = MathF.Abs(bend) / sharpest;
        isBend = true;
        (Skin, words.Ink, string what) = takes > TooMuch ? (brake, Palette.Pure, "Brake! Bend") : takes > Careful ? (careful, Palette.Black, "Ease off! Bend") : (Skin.Glass, (Colour?)null, "Bend");
        arrow.Ink = words.Ink;
        Say(what, bend, away);
    }

    void Say(string what, float turn, float away)
    {
        Alpha = 1;
        arrow.Sign = turn < 0 ? "left" : "right";
        if (away > Nearest) words.Write($"{what} {MathF.Round(away / 10) * 10:0} m");
        else words.Value = what;
    }
}
