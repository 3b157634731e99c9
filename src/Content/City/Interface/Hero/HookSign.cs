using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Stands beside the crosshair while the line would find something there, so that nobody throws it to see whether it reaches. A hand says that this would come
/// to him: somebody who walks past the house at which he aims. Whoever falls is caught by a wall at which he may not look: then it stands there.
/// </summary>
[Order(50)]         // when the camera has its place
sealed class HookSign : Element
{
    const float LooksEvery = 0.12f;                 // seconds
    const float Elsewhere = 110;                    // units from the crosshair
    const float Edge = 0.05f, Large = 1.7f;         // share of the screen; there nobody looks for it

    static readonly Vector2 beside = new(36, -28);  // units from the crosshair

    readonly Icon sign = new Icon("rope", 28, Palette.Pure) { Rim = 1.5f };
    Vector3 place;                                  // that it would take

    public HookSign() : base("Hook")
    {
        IsTouchable = false;
        this.Sized(28).Centre(beside.X, beside.Y);
        Add(sign);
    }

    protected override void Started() => Every(LooksEvery, Look);

    void Look()
    {
        var heroes = PlayerManager.Instance;
        bool mayThrow = !PlayerInteractionsManager.Instance.inVehicle && heroes.Player is { IsActive: true, TakesAim: false };
        var target = mayThrow ? heroes.AnimationController.RopeTarget : null;
        sign.Alpha = target == null ? 0 : 0.9f;
        if (target is not var (there, holds)) return;
        place = there;
        sign.Sign = holds ? "rope" : "action";
    }

    protected override void Late()
    {
        if (sign.Alpha == 0 || World.Graphics.MainCamera is not { } camera) return;
        var (seen, middle) = (camera.ToPicture(place), new Vector2(0.5f));
        var there = seen.Z > 0 ? new Vector2(seen.X, seen.Y) : new(seen.X > 0.5f ? 0 : 1, 0.5f);
        bool isElsewhere = ((there - middle) * Screen.Size).Length() > Elsewhere;
        there = Vector2.Clamp(there, new(Edge), new(1 - Edge));
        Scale = isElsewhere ? Large : 1;
        Shift += (isElsewhere ? there * Screen.Size : middle * Screen.Size + beside) - Position;
    }
}
