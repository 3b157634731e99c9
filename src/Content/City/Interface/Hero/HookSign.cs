using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Stands beside the crosshair while the line would find something there, so that nobody throws it to see whether it reaches. A hand says that this would come
/// to him: somebody who walks past the house at which he aims.
/// </summary>
sealed class HookSign : Element
{
    const float LooksEvery = 0.12f;                 // seconds

    readonly Icon sign = new Icon("rope", 28, Palette.Pure) { Rim = 1.5f };

    public HookSign() : base("Hook")
    {
        IsTouchable = false;
        this.Sized(28);
        Add(sign);
    }

    protected override void Started() => Every(LooksEvery, Look);

    void Look()
    {
        var heroes = PlayerManager.Instance;
        bool mayThrow = !PlayerInteractionsManager.Instance.inVehicle && heroes.Player is { IsActive: true, TakesAim: false };
        bool? holds = mayThrow ? heroes.AnimationController.RopeWouldHold : null;
        sign.Alpha = holds == null ? 0 : 0.9f;
        if (holds is { } wall) sign.Sign = wall ? "rope" : "action";
    }
}
