/*
 * Boils the state of the hunt down to one number in each frame and writes a sentence only when
 * that number changes. Zero means lost, positive numbers are seconds left, small negative ones are
 * situations, and those from Charges downwards carry a crime.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Below the stars: what the last one is for, then whether the police sees him, and how long it still takes until it has forgotten him.</summary>
sealed class HuntWords : Row
{
    const double Reading = 3;               // seconds
    /// <summary>
    /// A crime is coded as -10 minus its value, so value 2 becomes -12 and can't meet the
    /// situations, which end at -6.
    /// </summary>
    const int Charges = -10;                // from there on downwards

    readonly Text words = new("", TextStyle.SmallStrong);
    /// <summary>
    /// None of the fixed codes, so the first sentence gets written.
    /// </summary>
    int shown = -1, stars;
    /// <summary>
    /// Lies infinitely far back, so no charge is read out before a star is gained.
    /// </summary>
    double charged = double.NegativeInfinity;

    public HuntWords() : base(0)
    {
        Add(words);
        Alpha = 0;
    }

    protected override void Frame()
    {
        var police = FactionsManager.Instance;
        bool isWanted = police.IsPlayerWanted;
        Alpha = isWanted || police.HasJustEscaped ? 1 : 0;
        int had = stars;
        stars = (int)(-police.GetPlayerRelationsValue(Faction.Police) / PlayerRelations.OneStarWeight);
        // Only a gained star starts the three seconds anew, not a lost one.
        if (stars > had) charged = Clock.GameTime;
        // The first case that fits wins, so a fresh charge hides even that he is seen. Seconds are
        // rounded up: 0.4 reads as 1, since 0 would say that he is lost.
        int now = !isWanted ? 0 : Clock.GameTime < charged + Reading ? Charges - (int)police.LastCrime : police.IsPlayerSeen ? -2
            : police.IsPoliceComing ? -3 : TrafficManager.Instance.LostAt == null ? -6
            : police.IsPoliceNear ? TrafficManager.Instance.IsPoliceOnTheRoofs ? -4 : -5 : (int)MathF.Ceiling(police.TimeToForget);
        if (Alpha == 0 || now == shown) return;
        shown = now;
        words.Value = now switch
        {
            0 => "They have lost you",
            -2 => "They see you: get out of sight",
            -3 => "They are coming: be gone",
            -6 => "They know where you went: go on",
            -5 => "They are close: slip away",
            -4 => "They are on the roofs: run on",
            <= Charges => Charge((Crime)(Charges - now)),
            _ => $"{(TrafficManager.Instance.IsInStrangeCar ? "They don't know these wheels" : "Looking for you")}: {now} s",
        };
    }

    static string Charge(Crime crime) => crime switch
    {
        Crime.Harm => "Wanted: somebody is hurt",
        Crime.Resistance => "Wanted: an officer is hurt",
        Crime.Death => "Wanted: somebody is out cold",
        Crime.Shots => "Wanted: shots in the street",
        Crime.Theft => "Wanted: stolen wheels",
        Crime.Ironing => "Wanted: a car ironed flat",
        _ => "Wanted: a car blown up",
    };
}
