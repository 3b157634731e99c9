using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Which way the next bend goes, how sharply, how soon, and when it is time to brake for it.</summary>
sealed class BendSign : Row
{
    const float Sight = 170, Nearest = 15, Stride = 10, Piece = 20, Long = 60, Near = 60;         // metres
    const float Slight = 8, Hardly = 3, Sharp = 20, Hairpin = 32;  // degrees by which the road turns in a piece
    const float Straight = 6, Spun = 60;    // degrees by which the car still has to turn where the road hardly does any more
    const float Eased = 0.2f;               // share of the tyres' hold from which on at his speed a bend is one, however slight: he drifts off the track before he sees it
    const float Foresees = 2, Wide = 4;     // seconds, and metres from the middle of the road where his way would lead him by then
    const float Followed = 1.05f, Sharper = 1.2f;           // share of the tyres' hold that a bend may take of whoever is in it and follows it, and times the bend that he is in: of less he needn't hear
    const float LooksEvery = 0.1f, Soon = 0.45f, WarnsFor = 0.4f, Taps = 0.5f;           // seconds
    const float Early = 0.8f, TurnsIn = 1.2f;               // seconds by which he is told to ease off before he has to, and in which he then turns in

    /// <summary>
    /// Seconds until he brakes, the share of the tyres' hold that he uses in a bend, and times that hold that one may take on the fastest line, and he
    /// still gets through with his foot down. A newcomer doesn't drive there, and flew off the track over the sea.
    /// </summary>
    static readonly (float Reaction, float Corners, float Flat) newcomer = (1.3f, 0.8f, 1.15f), winner = (0.7f, 1.05f, 1.4f);

    /// <summary>Whoever may get through with his foot down, on a good line, isn't told to brake.</summary>
    static readonly (string Words, Skin Skin, Colour Ink) brake = ("Brake! ", Skin.Glass with { Face = Palette.Red }, Palette.Pure),
        careful = ("Ease off! ", Skin.Glass with { Face = Palette.Amber }, Palette.Black);

    readonly UiManager race;
    readonly WayBack back;
    readonly Icon arrow = new("left", 40);
    readonly Text words = new("", TextStyle.Strong);
    float side;                             // of the bend in which he is: above 0 to the right
    float turns;                            // degrees per second, on the average of his taps at the wheel
    double warnsUntil, turnsInUntil;
    (string Words, Skin Skin, Colour Ink) warns = brake;
    (float Reaction, float Corners, float Flat) driver;

    public bool IsCalm => Alpha == 0;

    /// <summary>Near enough to pull the handbrake soon.</summary>
    public bool IsHairpin { get; private set; }

    public bool IsWarning => !IsCalm && Clock.GameTime < warnsUntil;

    public BendSign(UiManager race, WayBack back) : base(12)
    {
        (this.race, this.back) = (race, back);
        this.Aligned(0.5f, 0.5f).On(Skin.Glass).Padded(22, 8);
        Add(arrow, words);
    }

    protected override void Started()
    {
        // Who has won here is only told what he can't make, or he wouldn't listen.
        driver = Saved.Int(SavedKeys.MapBestPlace(MapNumbers.Circuit)) == 1 ? winner : newcomer;
        Every(LooksEvery, Look);
    }

    void Look()
    {
        bool isIn = Alpha > 0;          // a bend lasts until the road is straight again
        (Alpha, IsHairpin) = (0, false);
        var (track, here) = (race.carControl[0]._waypointManager, race.carControl[0].Here);
        if (!race.running || race.HasFinished || here <= 0 || back.IsTurned) return;        // before the line one looks at the lamps
        if (isIn && GoesOn(track, here))
        {
            Alpha = 1;
            return;
        }
        bool wasIn = side != 0;
        side = 0;
        turns = Blend.Linear(turns, race.car[0].Object.Get<Body>().Spin.Y * Angles.ToDegrees, LooksEvery / Taps);
        for (float ahead = Nearest; ahead < Sight; ahead += Stride)
        {
            float turn = track.TurnAt(here + ahead, Piece), most = 0;
            if (MathF.Abs(turn) < (isIn && ahead == Nearest || IsFastFor(turn) ? Hardly : Slight)) continue;
            for (float on = 0; on < Long; on += Stride) most = MathF.Max(most, track.TurnAt(here + ahead + on, Piece) * MathF.Sign(turn));
            (Alpha, IsHairpin) = (1, most > Hairpin && ahead < Near);
            arrow.Sign = turn < 0 ? "left" : "right";
            if (ahead == Nearest) side = MathF.Sign(turn);
            // Whoever was told before it has eased off by now, and his car needs a moment to turn in.
            if (side != 0 && !wasIn) turnsInUntil = Clock.GameTime < warnsUntil ? Clock.GameTime + TurnsIn : 0;
            bool isClean = ahead == Nearest && !GoesWide(track, here);
            if (Warning(track, here, ahead > Nearest ? ahead : 0, isClean) is { } warning && (warning == brake || side == 0 || Clock.GameTime > turnsInUntil))
                (warnsUntil, warns) = (Clock.GameTime + WarnsFor, warning);
            bool isLate = Clock.GameTime < warnsUntil;
            string how = most > Hairpin ? "Hairpin" : most > Sharp ? "Sharp bend" : "Bend", before = isLate ? warns.Words : "";
            if (ahead > Nearest) words.Write($"{before}{how} {ahead:0} m");
            else words.Write($"{before}{how}");
            Skin = isLate ? warns.Skin : Skin.Glass;
            words.Ink = arrow.Ink = isLate ? warns.Ink : most > Hairpin ? Palette.Alarm : most > Sharp ? Palette.Amber : null;
            return;
        }
    }

    bool IsFastFor(float turn)
        => race.car[0] is var car && car.GetCurrentMPS() > car.FastestBefore(MathF.Abs(turn) * Angles.ToRadians / Piece, 0, Eased);

    /// <summary>Whoever is told of the next one too soon steers straight on, into the sand.</summary>
    bool GoesOn(WaypointManager track, float here)
    {
        float rest = Angles.Between(race.car[0].Transform.Angles.Y, Angles.Heading(track.GetRoutePoint(here + Nearest).direction)) * side;
        return rest is > Straight and < Spun && MathF.Abs(track.TurnAt(here + Nearest, Piece)) < Hardly;
    }

    /// <summary>
    /// For any place of that bend or behind it, if he goes on like this for another moment. Where he will be by then no brake helps any more, and
    /// whoever leaves a bend would be told to brake on the straight. Who is in a bend and follows it needn't hear more of it.
    /// </summary>
    (string, Skin, Colour)? Warning(WaypointManager track, float here, float ahead, bool isClean)
    {
        var car = race.car[0];
        float speed = car.GetCurrentMPS(), early = ahead > 0 ? speed * Early : 0;
        bool isFast = false;
        for (ahead = MathF.Max(ahead, speed * Soon); ahead < Sight; ahead += Stride)
        {
            float bend = BendAt(ahead), room = ahead - speed * driver.Reaction;
            if (isClean && bend < BendAt(0) * Sharper) continue;
            if (speed > car.FastestBefore(MathF.Abs(track.BendAt(here + ahead)), room, driver.Flat)) return brake;
            isFast |= speed > car.FastestBefore(bend, room - early, isClean ? Followed : driver.Corners);
        }
        return isFast ? careful : null;

        float BendAt(float ahead) => MathF.Abs(track.TurnAt(here + ahead, Piece)) * Angles.ToRadians / Piece;
    }

    /// <summary>If he goes on turning as he does now.</summary>
    bool GoesWide(WaypointManager track, float here)
    {
        var car = race.car[0];
        var then = car.Transform.Position + Vector3.Transform(car.Velocity * Foresees, Rotations.About(Vector3.UnitY, turns * Foresees / 2));
        var (place, way) = track.GetRoutePoint(here + car.GetCurrentMPS() * Foresees);
        return Vector3.Dot(then - place, new(way.Z, 0, -way.X)) * -side > Wide;
    }
}
