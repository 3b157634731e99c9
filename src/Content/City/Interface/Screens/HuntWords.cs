using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Below the stars: whether the police sees him, and how long it still takes until it has forgotten him.</summary>
sealed class HuntWords : Row
{
    readonly Text words = new("", TextStyle.SmallStrong);
    int shown = -1;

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
        int now = !isWanted ? 0 : police.IsPlayerSeen ? -2
            : TrafficManager.Instance.IsPoliceOnTheRoofs ? -4 : police.IsPoliceComing ? -3 : police.IsPoliceNear ? -5 : (int)MathF.Ceiling(police.TimeToForget);
        if (Alpha == 0 || now == shown) return;
        shown = now;
        words.Value = now switch
        {
            0 => "They have lost you",
            -2 => "They see you",
            -3 => "They are coming",
            -5 => "They are close: slip away",
            -4 => "They are on the roofs",
            _ => $"Looking for you: {now} s",
        };
    }
}
