using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Takes the key of the super-kick while he can't kick: he turns round for it, or hears why not.</summary>
sealed class MissedKick : Element
{
    Player? hero;
    SuperKick? kick;                        // his, learnt or not

    public MissedKick(HandsNews news)
    {
        this.Sized(1);
        Clicked = _ =>
        {
            if (kick?.TurnAndKick() != true) news.Tell(WhyNot);
        };
    }

    string WhyNot => kick switch
    {
        { HasBreath: false } => $"No strength for a kick: {HandsNews.RestFor(kick.staminaForKick)}",
        { HasTarget: false } => "Nothing to kick: stand right before it",
        { HasRested: false } => "Not so soon after the last kick",
        _ => "Both feet on the ground for that kick",
    };

    protected override void Frame()
    {
        if (hero != PlayerManager.Instance.Player) kick = (hero = PlayerManager.Instance.Player).Object.FindBelow<SuperKick>(alsoInactive: true);
        Key = kick is { IsActive: true, KickConditions: false } && !SuperKick.isInKickState ? Key.F : Key.None;
    }
}
