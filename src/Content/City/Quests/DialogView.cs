using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>
/// Shows who speaks, while the game stands still: somebody who stands before the hero is seen past his shoulder, with all others he telephones.
/// Nobody else stands in the picture, and nothing hovers there. Afterwards all is as it was.
/// </summary>
[Order(CameraManager.Last + 1)]
sealed class DialogView : Component
{
    public const string Teo = "Teo";
    const float Eyes = 1.5f, Chest = 1.2f;          // metres above the ground
    const float Waist = 1.5f;                       // the same, of a robot
    const float HalfFace = 20;                      // degrees from straight before him
    const float Steepest = 45;                      // degrees: he may have been carried off since the last picture

    static readonly int pastime = Parameter.Id("Pastime"), pace = Parameter.Id("Forward"), aims = Parameter.Id("Strafe");

    const float Elbow = 2.2f, Behind = 6;           // metres that a view leaves free on both sides, and behind whoever is shown
    const float Large = 6.5f;                       // metres from the eye within which a stranger, halted in his stride, would draw all looks
    const float Crowd = 8, Sight = 40;              // metres around him where somebody may stand in the way, and where one sees who lies there

    readonly SceneObject lamp = new("Lamp", isOn: false) { new Glow { Strength = 1.2f, Reach = 5, Halo = 0 } };     // at night one sees who speaks
    readonly Applause applause = new();
    readonly List<SceneObject> known = [], met = [];
    readonly List<Renderer> hidden = [], armed = [], parts = [];
    readonly Collider[] around = new Collider[8];
    FaceView faces = null!;
    DialogManager? talk;
    Dialog? shown;
    int line;
    Vector2 turned;                                 // degrees by which he has turned a telescope
    float lowered;                                  // degrees by which the view looks down on whoever sits, swims or hangs
    SceneObject? partner;                           // of several the one who has spoken last
    Animator? body, robot;                          // the hero's, while he stands there and talks: whoever he is just now, or the machine
    (AnimationGraph? Graph, Action? Looking) habits;
    (Vector3 Place, Quaternion Rotation) before, view;
    Vector3 ahead;                                  // where the hero looked before he turned to anybody

    static Transform Eye => CameraManager.Instance.CorvaneCamera!.Transform;
    static Player Hero => PlayerManager.Instance.Player;

    /// <summary>In a car, in the water and on a wall he has no hand free, and the view stays as it is.</summary>
    static bool StandsFree => PlayerManager.Instance is { AnimationController: { AnimOnGround: true, IsWallClimbing: false } }
        && !PlayerInteractionsManager.Instance.inVehicle && !Hero.IsSwiming;

    protected override void Started()
    {
        Object.Add(lamp);
        faces = new(World);
        talk = World.Find<DialogManager>();
        talk?.Ended += End;
    }

    protected override void Late()
    {
        if (talk?.currentDialog is not { } dialog) return;
        if (dialog != shown) Begin(dialog);
        if (dialog.ShowsSight(talk.indexLeprica)) CameraManager.Instance.CorvaneCamera!.Opened.Clear();         // what has given way to his own eye belongs to the picture
        if (body == null && partner == null)
        {
            if (dialog.ShowsSight(talk.indexLeprica)) ShowSight(dialog, talk.indexLeprica);
            else LookAsBefore();
            return;
        }
        TransparencyManager.Instance.Restore();             // whoever speaks may have stood before him a moment ago
        if (body != null) applause.Hear(body);
        if (talk.indexLeprica != line && talk.indexLeprica < dialog.Replics.Length)
        {
            line = talk.indexLeprica;
            Show(dialog.Replics[line].Actor);
            view = (Eye.Position, Eye.Rotation);
        }
        if (dialog.Turns && dialog.ShowsSight(line)) ShowSight(dialog, line);
        else Eye.Place(view.Place, view.Rotation);          // he may have landed a moment ago, and the picture still shakes
    }

    void Begin(Dialog dialog)
    {
        (shown, line, before, turned) = (dialog, -1, (Eye.Position, Eye.Rotation), default);
        bool isPerson = !Hero.IsTransformer;
        lowered = Math.Clamp(Below(Hero.Transform.Position + (isPerson ? default : Vector3.UnitY * Waist)), 0, Steepest);
        if (!StandsFree) return;
        ClearDust();
        HideFallen();
        ahead = Hero.Transform.Forward.Level.Normalized;
        foreach (var words in dialog.Replics) partner ??= StoryPeople.Beside(words.Actor, Hero.Transform.Position);
        if (isPerson) PlayerManager.Instance.AnimationController.ArriveFromSeat();
        if (partner != null)
        {
            PushVehicles(partner.Transform.Position);
            if (isPerson) StepUpTo(partner.Transform.Position);
            Face(partner);
        }
        var moves = PlayerManager.Instance.AnimationController.MainAnimator;
        if (!isPerson)
        {
            Halt(moves);
            return;
        }
        body = moves;
        habits = (body.Graph, body.Looking);
        (body.Graph, body.Looking, body.Posture, body.Mode, body.MovesBody) = (StreetGraph.Value, null, default, AnimatorMode.RealTime, false);
        if (Hero.WeaponController.CurrentWeapon is { } weapon) Hide(weapon.Object, armed);          // nobody talks with a bat in his hand
    }

    /// <summary>A robot has neither a telephone nor hands that talk. He stands there, and turns round to whoever plays him while nobody is before him.</summary>
    void Halt(Animator moves)
    {
        robot = moves;
        (robot.Mode, robot.MovesBody, robot[pace], robot[aims]) = (AnimatorMode.RealTime, false, 0, 0);
        if (partner == null) Hero.Transform.Forward = (Eye.Position - Hero.Transform.Position).Level;
    }

    /// <summary>Degrees from the middle of the picture. What is said would cover his car.</summary>
    static float Below(Vector3 place)
    {
        var way = Eye.ToLocal(place);
        return MathF.Atan2(-way.Y, way.Z) * Angles.ToDegrees;
    }

    void LookAsBefore() => Eye.Place(before.Place, before.Rotation * Rotations.About(Vector3.UnitX, lowered));

    void Face(SceneObject other)
    {
        met.Add(partner = other);
        Hero.Transform.Forward = (other.Transform.Position - Hero.Transform.Position).Level;
        other.Transform.Forward = -Hero.Transform.Forward;
        other.Get<Animator>().Mode = AnimatorMode.RealTime;
    }

    /// <summary>Out of whoever speaks: nobody looks where he leaves his car.</summary>
    void PushVehicles(Vector3 place)
    {
        const float room = 0.6f;                        // metres around him
        foreach (var vehicle in World.FindAll<DrivableVehicle>())
        {
            if (vehicle.VehicleSpecificPrefab is not { } model) continue;
            var (body, wide, way) = (vehicle.Transform, model.MaxWidth / 2, vehicle.Transform.ToLocal(place));
            if (MathF.Abs(way.Y) > model.MaxHeight) continue;
            var (aside, least) = (Vector3.Zero, float.MaxValue);
            foreach (var (axis, half, off) in (ReadOnlySpan<(Vector3, float, float)>)
                [(body.Right, wide, way.X), (-body.Right, wide, -way.X), (body.Forward, model.MaxLength / 2, way.Z), (-body.Forward, model.MaxLength / 2, -way.Z)])
            {
                float far = half + room + off;
                bool isBlocked = far > 0 && World.Physics.Queries.Ray(body.Position + Vector3.UnitY, axis, half + far, out _, Layers.Ground, withTriggers: false);
                if (far < least && !isBlocked) (aside, least) = (axis * far, far);
            }
            if (least is > 0 and < float.MaxValue) body.Position += aside;
        }
    }

    /// <summary>Nobody shouts across a washing line, stands in it, or on the toes of whoever sits there.</summary>
    void StepUpTo(Vector3 other)
    {
        const float apart = 1.5f;                       // metres
        var here = Hero.Transform.Position;
        var way = (here - other).Level.Normalized;
        var (best, least) = (here, float.MaxValue);
        foreach (int turn in (ReadOnlySpan<int>)[0, 30, -30, 60, -60, 90, -90, 120, -120, 150, -150])
        {
            var aside = Vector3.Transform(way, Rotations.About(Vector3.UnitY, turn));
            float cost = MathF.Abs(turn) / 180f + StageLight.Shade(aside);
            if (cost < least && HasRoom(other + aside * apart, out var place)) (best, least) = (place, cost);
        }
        Hero.Transform.Position = best;
        before.Place += best - here;                    // the view follows him
    }

    /// <summary>No wall between, ground below, and neither a bench nor anybody's legs there.</summary>
    bool HasRoom(Vector3 there, out Vector3 place)
    {
        const float waist = 1, girth = 0.25f, knee = 0.6f, stance = 0.4f, legs = 0.9f;          // metres
        var (here, queries) = (Hero.Transform.Position, World.Physics.Queries);
        var way = (there - here).Level;
        place = here;
        if (queries.Sweep(here + Vector3.UnitY * waist, girth, way.Normalized, way.Length(), out _, Layers.Ground, Hero.MainRigidbody, withTriggers: false)
            || !queries.Ray(here + way + Vector3.UnitY * waist, -Vector3.UnitY, 2 * waist, out var ground, Layers.Ground, Hero.MainRigidbody, withTriggers: false))
            return false;
        place = ground.Point;
        int count = queries.Overlap(place + Vector3.UnitY * knee, stance, around, Layers.Ground | Layers.Mask(Layers.BigDynamic, Layers.SmallDynamic));
        foreach (var thing in around.AsSpan(0, count))
            if (!thing.IsTrigger) return false;
        foreach (var _ in EntityManager.Instance.FindAllClosestNPCs(place, legs, onPlayerSignlineOnly: false)) return false;
        return true;
    }

    /// <summary>What flies about would hang in the air.</summary>
    void ClearDust()
    {
        foreach (var puff in World.FindAll<Particles>())
            if (!puff.IsEmitting && Vector3.Distance(puff.Transform.Position, Hero.Transform.Position) < Crowd) puff.Clear();
    }

    /// <summary>Nobody chats while somebody lies there.</summary>
    void HideFallen()
    {
        foreach (var fallen in World.FindAll<Ragdoll>())
            if (fallen.IsActive && Vector3.Distance(fallen.Hips.Transform.Position, Hero.Transform.Position) < Sight) Hide(fallen.Object, armed);
    }

    void End()
    {
        Show(hidden);
        Show(armed);
        lamp.IsOn = false;
        if (shown != null) Eye.Place(before.Place, before.Rotation);
        if (body != null || partner != null || robot != null)
        {
            LookOn();
            Hero.Transform.Forward = ahead;
            CameraManager.Instance.CorvaneCamera!.Subject = CameraManager.Instance.CameraTarget;
        }
        if (body != null) (body.Graph, body.Looking, body.Mode) = (habits.Graph, habits.Looking, AnimatorMode.Step);
        foreach (var other in met)
            if (other.Get<Animator>() is var moves) (moves.Mode, moves[pastime]) = (AnimatorMode.Frame, (int)Pastime.Stand);
        met.Clear();
        robot?.Mode = AnimatorMode.Step;
        (shown, partner, body, robot) = (null, null, null, null);
    }

    /// <summary>
    /// The picture changes anyway, so it may as well show where they have sent him, and from where no sign, trunk or bench stands before him.
    /// </summary>
    void LookOn()
    {
        const float beside = 30, near = 6;              // degrees, metres
        var (here, turn) = (Hero.Transform.Position, 0f);
        if (QuestGoal.Place is { } goal && (goal.Position - here).Level is var way && way.Length() >= near)
        {
            float aside = Angles.Between(Angles.Heading(Eye.Forward), Angles.Heading(way));
            if (MathF.Abs(aside) >= beside) (turn, ahead) = (aside, way.Normalized);
        }
        foreach (float more in (ReadOnlySpan<float>)[0, 14, -14, 28, -28, 45, -45, 70, -70])
        {
            if (!SeesFreely(here + Vector3.Transform(Eye.Position - here, Rotations.About(Vector3.UnitY, turn + more)), here)) continue;
            turn += more;
            break;
        }
        if (turn == 0) return;
        var round = Rotations.About(Vector3.UnitY, turn);
        Eye.Place(here + Vector3.Transform(Eye.Position - here, round), round * Eye.Rotation);
        CameraManager.Instance.CutTo(Eye.Rotation);     // after a hard landing it may still be on its way to him, and would turn back
    }

    bool SeesFreely(Vector3 eye, Vector3 feet)
    {
        const float wide = 0.6f, slim = 0.2f, hip = 0.9f, skin = 0.5f, usual = 4.2f;        // metres; the last one from the eye to him, once it has room again
        var body = feet + Vector3.UnitY * hip;
        var way = body - eye;
        if (way.Length() < usual) (way, eye) = (way.Normalized * usual, body - way.Normalized * usual);
        int count = World.Physics.Queries.Overlap(eye, body - way.Normalized * skin, wide, around, Layers.Mask(Layers.BigDynamic, Layers.SmallDynamic, Layers.ComplexStaticObject));
        foreach (var thing in around.AsSpan(0, count))
            if (!thing.IsTrigger) return false;
        return !World.Physics.Queries.Sweep(body, slim, -way.Normalized, way.Length(), out _, Layers.Ground, Hero.MainRigidbody, withTriggers: false);
    }

    void Show(string speaker)
    {
        bool isHero = speaker == Teo, claps = shown!.Claps;
        if (!isHero && partner != null && StoryPeople.Beside(speaker, Hero.Transform.Position) is { } other && other != partner)
        {
            partner.Get<Animator>()[pastime] = (int)Pastime.Listen;
            Face(other);
        }
        if (body != null) body[pastime] = (int)(line == 0 && shown.Signals ? Pastime.Cheer : partner == null && !claps && !shown.WithoutPhone ? Pastime.Phone
            : isHero ? Pastime.Talk : claps ? Pastime.Clap : Pastime.Listen);
        if (shown.ShowsSight(line))
        {
            Show(hidden);
            ShowSight(shown, line);
            if (Vector3.Distance(Hero.Transform.Position, Eye.Position) < Large) MakeRoom(Hero.Transform, shown.SightAt(line).To);
            return;
        }
        if (partner == null)
        {
            Look(Hero.Transform, StageLight.TurnedTo(ahead), -1);       // the telephone is in his other hand
            return;
        }
        partner.Get<Animator>()[pastime] = (int)(speaker == partner.Name ? Pastime.Talk : Pastime.Listen);
        var way = partner.Transform.Position - Hero.Transform.Position;
        if (isHero && body == null)
        {
            Show(hidden);
            lamp.IsOn = false;
            CameraManager.Instance.CorvaneCamera!.Subject = Hero.Transform;
            LookAsBefore();
        }
        else if (isHero) Look(Hero.Transform, way, 1);
        else Look(partner.Transform, -way, -1);
    }

    void ShowSight(Dialog dialog, int line)
    {
        const float pace = 0.03f, padPace = 25, farthest = 30;          // degrees for a unit of the screen, in a second, and to each side
        var (from, to) = dialog.SightAt(line);
        Eye.Position = from;
        Eye.LookAt(to);
        if (!dialog.Turns) return;
        turned += World.Input.MouseWay * pace + World.Input.LookStick * (padPace * Clock.RealFrameTime);
        turned = Vector2.Clamp(turned, new(-farthest), new(farthest));
        Eye.Rotation = Rotations.About(Vector3.UnitY, turned.X) * Eye.Rotation * Rotations.About(Vector3.UnitX, -turned.Y);
    }

    /// <param name="ahead">Where he looks by himself: to whom he talks, or straight ahead.</param>
    /// <param name="side">On which side of that the eye stands, so that each of two keeps to his half of the picture.</param>
    void Look(Transform whom, Vector3 ahead, float side)
    {
        ahead = ahead.Level.Normalized;
        var across = Vector3.Transform(ahead, Rotations.About(Vector3.UnitY, HalfFace * side));
        Eye.Position = faces.Find(whom.Position, across, Hero.MainRigidbody);
        Eye.LookAt(whom.Position + Vector3.UnitY * Chest);
        // Where there is no room before him he turns to the eye, as far as one sees his face.
        float seen = Angles.Heading(Eye.Position - whom.Position), own = Angles.Heading(ahead);
        whom.Angles = new(0, seen + Math.Clamp(Angles.Between(seen, own), -HalfFace, HalfFace), 0);
        lamp.Transform.Position = Vector3.Lerp(Eye.Position, whom.Position + Vector3.UnitY * Eyes, 0.5f) + Vector3.UnitY;
        lamp.IsOn = true;
        CameraManager.Instance.CorvaneCamera!.Subject = whom;
        Show(hidden);
        var people = EntityManager.Instance.FindAllClosestNPCs(whom.Position, Crowd, onPlayerSignlineOnly: false);
        foreach (var other in people)
            if (Vector3.Distance(other.Transform.Position, Eye.Position) < Large) Hide(other.Object, hidden);
            else MakeRoomFor(whom, other.Transform);
        MakeRoomFor(whom, Hero.Transform);
        known.Clear();
        StoryPeople.Gather(known);
        foreach (var other in known) MakeRoomFor(whom, other.Transform);
        foreach (var treasure in World.FindAll<PickUp>()) MakeRoomFor(whom, treasure.Transform);
    }

    void MakeRoomFor(Transform whom, Transform other)
    {
        if (other != whom) MakeRoom(other, whom.Position);
    }

    /// <summary>Time stands still, so whoever is in the way can't step aside.</summary>
    void MakeRoom(Transform other, Vector3 shown)
    {
        var (from, way) = (Eye.Position.Level, (shown - Eye.Position).Level);
        float share = Math.Clamp(Vector3.Dot(other.Position.Level - from, way) / way.LengthSquared(), 0, 1 + Behind / way.Length());
        if (Vector3.Distance(other.Position.Level, from + way * share) > Elbow) return;
        Hide(other.Object, hidden);
    }

    void Hide(SceneObject whole, List<Renderer> now)
    {
        parts.Clear();
        whole.FindAllBelow(parts);
        foreach (var part in parts)
        {
            if (!part.IsOn) continue;
            part.IsOn = false;
            now.Add(part);
        }
    }

    static void Show(List<Renderer> parts)
    {
        foreach (var part in parts)
            if (part.IsAlive) part.IsOn = true;
        parts.Clear();
    }
}
