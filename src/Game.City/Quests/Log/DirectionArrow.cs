namespace Game.GlobalComponent.Qwest;

/// <summary>Floats above what the hero drives and points to where the marked quest leads. On foot the sign at the edge of the screen does that.</summary>
public sealed class DirectionArrow : Component
{
    public const float AmpValue = 0.3f;             // metres

    public Vector3 Shift;                           // from the hero
    public float AnimSpeed = 0.4f;                  // of its beat, in each step
    public SceneObject? Paper, Ahead, Back;         // what one sees of it, and its two shapes: for whoever has to turn round the second
    public SceneObject? Arm;                        // of the first, which turns to where the way goes on

    /// <summary>Where the street goes on from a place, on the way to the goal. Nothing where none leads there.</summary>
    public Func<Vector3, Vector3?>? StreetFrom;

    const float LyingEase = 5;                      // a second, while the hero rolls about
    const float Behind = 127, Beside = 105;         // degrees from where he looks, at which it begins to lead back and ends

    Vector3 currShift, before;
    bool leadsBack;

    public float animValue { get; private set; }

    static Transform? Target => GameEventManager.Instance.MarkedQwest?.currentTask.TaskTarget();

    protected override void Started() => RefreshShift(PlayerManager.Instance.Player.NPCShootVectorOffset);

    public void RefreshShift(Vector3 offset) => currShift = Shift + offset;

    /// <summary>The runner switches it on again when there is something to point at.</summary>
    protected override void Step()
    {
        if (Target == null)
        {
            Object.IsOn = false;
            return;
        }
        before = Base;
        animValue += AnimSpeed;
        if (animValue > MathF.PI) animValue = -MathF.PI;
    }

    Vector3 Base
    {
        get
        {
            var riding = PlayerInteractionsManager.Instance;
            if (riding.IsDrivingAVehicle())
                return riding.LastDrivableVehicle!.Transform.ToWorld(riding.LastDrivableVehicle.VehicleSpecificPrefab.ArrowPosOffset);
            return riding.Player.GetRagdollHips() is { } hips ? hips.Position + Shift : riding.Player.Transform.Position + currShift;
        }
    }

    /// <summary>Like all that moves in steps it is drawn between the last two.</summary>
    protected override void Late()
    {
        if (Target is not { } target) return;
        // It would hang into the picture of whoever speaks, before roofs that one wants to see, and on the crosshair of a walking machine. No street leads
        // through the air: there the goal's sign is enough. Nor does one lead out of the harbour.
        Paper?.IsOn = !DialogManager.IsSpeaking && PlayerInteractionsManager.Instance is var riding && riding.IsDrivingAVehicle()
            && riding.LastDrivableVehicle is { DeepInWater: false, KeepsToStreets: true };
        var place = Vector3.Lerp(before, Base, Clock.ShareOfStep) + Transform.Forward * (MathF.Cos(animValue) * AmpValue);
        bool isLying = PlayerInteractionsManager.Instance.Player.GetRagdollHips() != null;
        Transform.Position = isLying ? Blend.Linear(Transform.Position, place, Clock.Share(LyingEase)) : place;
        Transform.LookAt(StreetAhead(place) ?? target.Position);
        Bend();
    }

    /// <summary>As on a road sign: up is where one looks.</summary>
    void Bend()
    {
        if (World.Graphics.MainCamera is not { } eye) return;
        float aside = Angles.Between(Angles.Heading(eye.Transform.Forward), Angles.Heading(Transform.Forward));
        leadsBack = MathF.Abs(aside) > (leadsBack ? Beside : Behind);
        Arm?.Transform.LocalAngles = new(0, aside, 0);
        Ahead?.IsOn = !leadsBack;
        Back?.IsOn = leadsBack;
    }

    /// <summary>Whoever drives can't go through houses.</summary>
    Vector3? StreetAhead(Vector3 place)
    {
        var riding = PlayerInteractionsManager.Instance;
        if (!riding.IsDrivingAVehicle()) return null;
        return StreetFrom?.Invoke(riding.LastDrivableVehicle!.Transform.Position) is { } ahead ? ahead with { Y = place.Y } : null;
    }
}
