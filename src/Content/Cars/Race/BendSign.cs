using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Which way the next bend goes, how sharply, and how soon.</summary>
sealed class BendSign : Row
{
    const float Sight = 170, Nearest = 15, Stride = 10, Piece = 20, Long = 60;        // metres
    const float Slight = 8, Sharp = 20, Hairpin = 32;  // degrees by which the road turns in a piece
    const float LooksEvery = 0.1f;                      // seconds

    readonly UiManager race;
    readonly Icon arrow = new("left", 40);
    readonly Text words = new("", TextStyle.Strong);

    public BendSign(UiManager race) : base(12)
    {
        this.race = race;
        this.Aligned(0.5f, 0.5f).On(Skin.Glass).Padded(22, 8);
        Add(arrow, words);
    }

    protected override void Started() => Every(LooksEvery, Look);

    void Look()
    {
        Alpha = 0;
        if (!race.running || race.HasFinished) return;
        var (track, here) = (race.carControl[0]._waypointManager, race.carControl[0]._progressDistance);
        for (float ahead = Nearest; ahead < Sight; ahead += Stride)
        {
            float turn = TurnAt(track, here + ahead), most = 0;
            if (MathF.Abs(turn) < Slight) continue;
            for (float on = 0; on < Long; on += Stride) most = MathF.Max(most, TurnAt(track, here + ahead + on) * MathF.Sign(turn));
            Alpha = 1;
            arrow.Sign = turn < 0 ? "left" : "right";
            string how = most > Hairpin ? "Hairpin" : most > Sharp ? "Sharp" : "Bend";
            words.Write($"{how} {ahead:0} m");
            words.Ink = arrow.Ink = most > Hairpin ? Palette.Red : most > Sharp ? Palette.Amber : null;
            return;
        }
    }

    static float TurnAt(WaypointManager track, float way)
        => Angles.Between(Angles.Heading(track.GetRoutePoint(way).direction), Angles.Heading(track.GetRoutePoint(way + Piece).direction));
}
