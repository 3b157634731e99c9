using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>
/// Shows who speaks, while the game stands still: somebody who stands before the hero is seen past his shoulder, with all others he telephones.
/// Afterwards all is as it was.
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

    readonly SceneObject lamp = new("Lamp", isOn: false) { new Glow { Strength = 1.2f, Reach = 5, Halo = 0 } };     // at night one sees who speaks
    readonly Applause applause = new();
    readonly List<SceneObject> met = [];
    readonly Collider[] around = new Collider[8];
    FaceView faces = null!;
    ClearStage stage = null!;
    MeetingPlace places = null!;
    DialogManager? talk;
    Dialog? shown;
    int line;
    Vector2 turned;                                 // degrees by which he has turned a telescope
    float lowered;                                  // degrees by which the view looks down on whoever sits, swims or hangs
    SceneObject? partner;                           // of several the one who has spoken last
    Animator? body, robot;                          // the hero's, while he stands there and talks: whoever he is just now, or the machine
    (AnimationGraph? Graph, Action? Looking) habits;
    (Vector3 Place, Quaternion Rotation) before, view;
    float breadth;                                  // degrees that he saw before
    Vector3 ahead;                                  // where the hero looked before he turned to anybody
    double ended = double.NegativeInfinity;
    Vector3 oldGoal;                                // as the last one ended

    static Transform Eye => CameraManager.Instance.CorvaneCamera!.Transform;
    static Player Hero => PlayerManager.Instance.Player;

    /// <summary>In a car, in the water and on a wall he has no hand free, and the view stays as it is.</summary>
    static bool StandsFree => PlayerManager.Instance is { AnimationController: { AnimOnGround: true, IsWallClimbing: false } }
        && !PlayerInteractionsManager.Instance.inVehicle && !Hero.IsSwiming;

    protected override void Started()
    {
        Object.Add(lamp);
        (faces, stage, places) = (new(World), new(World), new(World));
        talk = World.Find<DialogManager>();
        talk?.Ended += End;
    }

    protected override void Late()
    {
        if (talk?.currentDialog is not { } dialog)
        {
            LookOnToNewGoal();
            return;
        }
        if (dialog != shown) Begin(dialog);
        if (dialog.ShowsSight(talk.indexLeprica)) CameraManager.Instance.CorvaneCamera!.Opened.Clear();         // what has given way to his own eye belongs to the picture
        if (body == null && partner == null)
        {
            bool isNew = talk.indexLeprica != line;
            line = talk.indexLeprica;
            if (isNew) stage.EndPicture();
            if (!dialog.ShowsSight(line)) LookAsBefore();
            else if (isNew) OpenSight(dialog);
            else ShowSight(dialog);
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
        if (dialog.Turns && dialog.ShowsSight(line)) ShowSight(dialog);
        else Eye.Place(view.Place, view.Rotation);          // he may have landed a moment ago, and the picture still shakes
    }

    void Begin(Dialog dialog)
    {
        (shown, line, before, breadth, turned) = (dialog, -1, (Eye.Position, Eye.Rotation), CameraManager.Instance.CorvaneCamera!.FieldOfView, default);
        bool isPerson = !Hero.IsTransformer;
        lowered = Math.Clamp(Below(Hero.Transform.Position + (isPerson ? default : Vector3.UnitY * Waist)), 0, Steepest);
        if (!StandsFree) return;
        stage.Begin();
        ahead = Hero.Transform.Forward.Level.Normalized;
        foreach (var words in dialog.Replics) partner ??= StoryPeople.Beside(words.Actor, Hero.Transform.Position);
        if (isPerson) PlayerManager.Instance.AnimationController.ArriveFromSeat();
        if (partner != null)
        {
            places.PushVehicles(partner.Transform.Position);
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
        if (Hero.WeaponController.CurrentWeapon is { } weapon) stage.Hide(weapon.Object);          // nobody talks with a bat in his hand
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

    /// <summary>The view follows him.</summary>
    void StepUpTo(Vector3 other)
    {
        var (here, place) = (Hero.Transform.Position, places.Beside(other));
        Hero.Transform.Position = place;
        Hero.Object.Find<DontGoThroughThings>()?.SetPrevPostion(place);         // or he is back on the awning afterwards
        before.Place += place - here;
    }

    void End()
    {
        stage.End();
        lamp.IsOn = false;
        if (shown != null)
        {
            Eye.Place(before.Place, before.Rotation);
            CameraManager.Instance.CorvaneCamera!.FieldOfView = breadth;
        }
        if (body != null || partner != null || robot != null)
        {
            LookOn();
            (ended, oldGoal) = (Clock.RealTime, QuestGoal.Place?.Position ?? default);
            CameraManager.Instance.CorvaneCamera!.Subject = CameraManager.Instance.CameraTarget;
        }
        if (body != null)
        {
            body.Graph = null;                              // the view cuts to him, and a card may halt the game at once, with his gun at his ear
            (body.Graph, body.Looking, body.Mode) = (habits.Graph, habits.Looking, AnimatorMode.Step);
        }
        foreach (var other in met)
            if (other.Get<Animator>() is var moves) (moves.Mode, moves[pastime]) = (AnimatorMode.Frame, (int)Pastime.Stand);
        met.Clear();
        robot?.Mode = AnimatorMode.Step;
        if (shown != null) CameraManager.Instance.Cut();
        (shown, partner, body, robot) = (null, null, null, null);
    }

    /// <summary>Where he is sent next may be known only once the last word is said.</summary>
    void LookOnToNewGoal()
    {
        const double moment = 0.25;                     // seconds
        const float same = 6;                           // metres
        if (Clock.RealTime > ended + moment || QuestGoal.Place is not { } goal || Vector3.Distance(goal.Position, oldGoal) < same) return;
        ended = double.NegativeInfinity;
        if (!StandsFree || Hero.Push != Vector3.Zero) return;
        ahead = Hero.Transform.Forward.Level.Normalized;
        LookOn();
        CameraManager.Instance.Cut();
    }

    /// <summary>
    /// The picture changes anyway, so it may as well show where they have sent him, and from where no sign, trunk or bench stands before him.
    /// </summary>
    void LookOn()
    {
        const float beside = 30, outside = 60, near = 6;                // degrees from the picture's middle to what is still in it, and to what isn't; metres
        var (here, turn) = (Hero.Transform.Position, 0f);
        if (QuestGoal.Place is { } goal && (goal.Position - here).Level is var way && way.Length() >= near)
        {
            float aside = Angles.Between(Angles.Heading(Eye.Forward), Angles.Heading(way));
            if (MathF.Abs(aside) >= beside) (turn, ahead) = (aside, way.Normalized);
        }
        var (best, least) = (0f, float.PositiveInfinity);
        foreach (float more in (ReadOnlySpan<float>)[0, 14, -14, 28, -28, 45, -45, 70, -70])
        {
            float hidden = Hidden(here + Vector3.Transform(Eye.Position - here, Rotations.About(Vector3.UnitY, turn + more)), here);
            float cost = hidden == 0 ? 0 : hidden + MathF.Abs(more) / outside;
            if (cost < least) (best, least) = (more, cost);
            if (hidden == 0) break;
        }
        turn += best;
        Hero.Transform.Forward = ahead;
        if (turn == 0) return;
        var round = Rotations.About(Vector3.UnitY, turn);
        Eye.Place(here + Vector3.Transform(Eye.Position - here, round), round * Eye.Rotation);
        CameraManager.Instance.CutTo(Eye.Rotation);     // after a hard landing it may still be on its way to him, and would turn back
    }

    /// <summary>How much is between, from 0 for nothing. A wall counts less, the nearer it is to the eye: that goes no farther, or the house gives way.</summary>
    float Hidden(Vector3 eye, Vector3 feet)
    {
        const float wide = 0.6f, slim = 0.2f, hip = 0.9f, skin = 0.5f, usual = 4.2f;        // metres; the last one from the eye to him, once it has room again
        const float thing = 0.5f;
        var body = feet + Vector3.UnitY * hip;
        var way = body - eye;
        if (way.Length() < usual) (way, eye) = (way.Normalized * usual, body - way.Normalized * usual);
        int count = World.Physics.Queries.Overlap(eye, body - way.Normalized * skin, wide, around, Layers.Mask(Layers.BigDynamic, Layers.SmallDynamic, Layers.ComplexStaticObject));
        float hidden = 0;
        foreach (var found in around.AsSpan(0, count))
            if (!found.IsTrigger) hidden = thing;
        return World.Physics.Queries.Sweep(body, slim, -way.Normalized, way.Length(), out var wall, Layers.Ground, Hero.MainRigidbody, withTriggers: false)
            ? hidden + (1 - wall.Distance / way.Length()) * (1 - thing) : hidden;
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
            stage.EndPicture();
            OpenSight(shown);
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
            stage.EndPicture();
            lamp.IsOn = false;
            CameraManager.Instance.CorvaneCamera!.Subject = Hero.Transform;
            LookAsBefore();
        }
        else if (isHero) Look(Hero.Transform, way, 1);
        else Look(partner.Transform, -way, -1);
    }

    void OpenSight(Dialog dialog)
    {
        ShowSight(dialog);
        var place = dialog.SightAt(line).To;
        SectorManager.Instance.Show(place);
        if (!stage.ShowPlace(place)) body?[pastime] = (int)Pastime.Listen;         // a telephone that he takes out now would hang in the air
    }

    void ShowSight(Dialog dialog)
    {
        const float pace = 0.05f, padPace = 25, farthest = 30;          // degrees for a unit of the screen, in a second, and to each side
        var (from, to) = dialog.SightAt(line);
        Eye.Position = from;
        Eye.LookAt(to);
        if (!dialog.Turns) return;
        CameraManager.Instance.CorvaneCamera!.FieldOfView = Telescopes.Breadth;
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
        stage.ShowOnly(whom);
    }
}
