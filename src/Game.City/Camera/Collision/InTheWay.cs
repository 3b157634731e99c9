namespace Game.Character;

/// <summary>
/// Whoever and whatever moves, and painted scenery, is seen through as a whole while it stands between the eye and whom one plays, or right before the eye.
/// </summary>
sealed class InTheWay
{
    const float Reach = 1.3f, Wide = 0.45f;             // metres from the eye towards the hero
    const float Share = 0.5f;                           // of that way: who is nearer to him than to the eye may be his enemy
    const float Before = 0.8f, Slim = 0.1f;             // share of the way to a vehicle, and metres beside it, in which somebody covers that
    const float Shoulder = 0.25f;                       // the same for people, who would hide half of him
    const float Skin = 0.35f;                           // metres around the hero: what is nearer touches him
    const float Veil = 0.15f, Foe = 0.5f;               // opacity of whoever does, and of whoever fights him there
    const float Glass = 0.3f;                           // of a vehicle: never less, or one would run into it, and be asked to get into nothing
    const float Within = 0.5f;                          // metres
    const float Aside = 0.35f;                          // of the way ahead: what is nearer to its middle would fill a third of the picture

    static readonly int People = Layers.Mask(Layers.Character), Things = Layers.Mask(Layers.BigDynamic, Layers.ComplexStaticObject);

    readonly Collider[] found = new Collider[24];
    readonly List<MovingModel> looks = [];

    /// <summary>What he gets into or out of stays, with all that can be hit of its driver: he would sit in the air. The eye keeps out of it.</summary>
    public static Body? Boarded => PlayerInteractionsManager.Instance?.Ride is { } ride ? (ride.Now is OnFoot ? ride.StandsBeside : ride.Vehicle)?.MainRigidbody : null;

    public void Fade(Transform eye, in Figure whom, Body? own)
    {
        var (way, body) = (whom.Head - eye.Position, whom.Middle - eye.Position);
        var (toHead, toBody) = whom.IsHero ? (Short(way), Short(body)) : (way * Before, body * Before);
        float person = whom.IsHero ? Veil : Glass;          // nobody fights a car at arm's length
        var (ride, boarded) = (PlayerInteractionsManager.Instance?.Ride, Boarded);
        var kept = HidesHim(ride) ? null : boarded;
        Fade(eye, toHead, Shoulder, own, People, person, boarded);
        Fade(eye, toBody, Shoulder, own, People, person, boarded);

        foreach (float side in (ReadOnlySpan<float>)[-Aside, Aside])
            Fade(eye, (eye.Forward + eye.Right * side).Normalized * (way.Length() * Share), Slim, own, whom.IsHero ? Things : Things | People, Glass, boarded);
        Fade(eye, toHead, Slim, own, Things, Glass, kept);
        Fade(eye, toBody, Slim, own, Things, Glass, kept);
        if (whom.IsHero) FadeLegs(eye, body, own, boarded);
        if (whom.IsHero && ride is { LeftBehind: { } left }) FadeDriverless(eye, left);
        Fade(eye, way.Normalized * Within, Within, own, Things, Glass, boarded);
        var near = way.Normalized * MathF.Min(Reach, way.Length() * Share);
        Fade(eye, near, Wide, own, People, 0, boarded);             // a driver's face would fill the picture
        Fade(eye, near, Wide, own, Things, Glass, boarded);
    }

    /// <summary>He is on his way round it to its door, or already out of that.</summary>
    static bool HidesHim(Ride? ride)
    {
        const float there = 0.6f;                           // metres from what one sees of him to where he will stand
        return ride?.Now switch
        {
            WalksToDoor => true,
            StepsOut => ride.Pose.Hips is { } hips && (hips.Position - Ride.Hero.Transform.Position).Level.Length() < there,
            _ => false,
        };
    }

    /// <summary>The legs of a walking machine have nothing solid, but they hide whoever stands among them.</summary>
    void FadeLegs(Transform eye, Vector3 way, Body? own, Body? boarded)
    {
        const float reach = 3;                              // metres from the way to a machine's middle
        int count = eye.Object.World.Physics.Queries.Overlap(eye.Position, eye.Position + way * Before, reach, found, Layers.Mask(Layers.BigDynamic));
        foreach (var collider in found.AsSpan(0, count))
        {
            if (collider.Body is not { } body || body == own || body == boarded || body.Object.FindAbove<DrivableVehicle>() is not { VehicleSpecificPrefab: { } size } machine) continue;
            if (RoomOf(size).Meets(machine.Transform.ToLocal(eye.Position), machine.Transform.ToLocal(eye.Position + way * Before)))
                Fade(machine.Object, Glass);
        }
        Array.Clear(found, 0, count);
    }

    static Box RoomOf(VehicleSpecific size)
    {
        var half = new Vector3(size.MaxWidth / 2, size.MaxHeight, size.MaxLength / 2);
        return new(-half, half);
    }

    /// <summary>A helicopter that flies on beside whoever has jumped out of it would fill the picture.</summary>
    void FadeDriverless(Transform eye, DrivableVehicle vehicle)
    {
        const float slow = 2, filling = 0.5f;               // metres per second; of its length by the way to it
        var way = vehicle.Transform.Position - eye.Position;
        if (vehicle.MainRigidbody.Velocity.Length() > slow && vehicle.VehicleSpecificPrefab?.MaxLength > way.Length() * filling && Vector3.Dot(way, eye.Forward) > 0) Fade(vehicle.Object, Glass);
    }

    static Vector3 Short(Vector3 way) => way * MathF.Max(0, 1 - Safe.Divide(Skin, way.Length()));

    /// <summary>A bench that was in the way is gone, and nobody shall sit in the air.</summary>
    public void FadeSitters(Camera eye)
    {
        const float bench = 1;                              // metres from its middle
        foreach (var place in eye.Missing)
        {
            int count = eye.World.Physics.Queries.Overlap(place, bench, found, People);
            foreach (var collider in found.AsSpan(0, count))
                if (collider.Body?.Object is { } sitter && sitter.Find<BaseNPC>() is { } person && Bystanders.Rests(person)
                    && Vector3.Distance(person.Transform.Position, place) < bench) Fade(sitter, 0);
            Array.Clear(found, 0, count);
        }
    }

    /// <summary>Until he has jumped clear of a machine he hangs on it, and he himself is never in the way. What opens around him stays solid elsewhere.</summary>
    void Fade(SceneObject whole, float opacity)
    {
        looks.Clear();
        whole.FindAllBelow(looks);
        foreach (var look in looks)
            if (!look.OpensAround && look.Object.FindAbove<Player>() == null) TransparencyManager.Instance.UpdateObject(look.Object, opacity);
    }

    void Fade(Transform eye, Vector3 way, float wide, Body? own, int layers, float opacity, Body? boarded = null)
    {
        int count = eye.Object.World.Physics.Queries.Overlap(eye.Position, eye.Position + way, wide, found, layers);
        SceneObject? last = null;
        foreach (var collider in found.AsSpan(0, count))
        {
            if (collider.Object.Find<TransparentCollision>() is { } pane) TransparencyManager.Instance.UpdateObject(collider.Object, pane.Opacity);
            if (collider.IsTrigger || collider.Layer == Layers.ComplexStaticObject) continue;
            var (body, whole) = (collider.Body, collider.Body?.Object ?? collider.Object);          // whoever only stands there has none
            if (body != null && (body == own || body == boarded) || whole == last) continue;
            last = whole;
            Fade(whole, opacity == Veil && FightsHim(whole) ? Foe : opacity);
        }
        Array.Clear(found, 0, count);
    }

    static bool FightsHim(SceneObject somebody)
        => somebody.Find<BaseNPC>() is { CurrentController: SmartHumanoidController { IsAfterPlayer: true, IsFleeing: false } };
}
