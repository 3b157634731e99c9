using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>
/// Shows who speaks, while the game stands still: somebody who stands before the hero is seen past his shoulder, with all others he telephones.
/// Nobody else stands in the picture. Afterwards all is as it was.
/// </summary>
[Order(CameraManager.Last + 1)]
sealed class DialogView : Component
{
    const string Teo = "Teo";
    const float Away = 2.2f, Aside = 0.75f;         // metres from whoever is shown
    const float Eyes = 1.5f, Chest = 1.2f;          // metres above the ground
    const float Nearest = 1.5f, EyeRadius = 0.3f;   // metres that a view needs
    const float HalfFace = -20;                     // degrees from straight before him
    const float FullBack = 240;                     // degrees; the farther round, the less one sees of a face

    static readonly int pastime = Parameter.Id("Pastime");
    static readonly float[] turns = [0, 40, -40, 80, -80, 120, -120, 160, -160];         // degrees

    const float Elbow = 1.4f, Behind = 2.5f;        // metres that a view leaves free on both sides, and behind whoever is shown
    const float Crowd = 8;                          // metres around him where somebody may stand in the way

    readonly SceneObject lamp = new("Lamp", isOn: false) { new Glow { Strength = 1.2f, Reach = 5, Halo = 0 } };     // at night one sees who speaks
    readonly Applause applause = new();
    readonly List<Renderer> hidden = [], armed = [], parts = [];
    readonly Collider[] around = new Collider[8];
    DialogManager? talk;
    Dialog? shown;
    int line;
    SceneObject? partner;
    Animator? body;                                 // the hero's, while he stands there and talks
    (AnimationGraph? Graph, Action? Looking) habits;
    (Vector3 Place, Quaternion Rotation) before;

    static Transform Eye => CameraManager.Instance.CorvaneCamera!.Transform;
    static Player Hero => PlayerManager.Instance.Player;

    /// <summary>In a car, in the water and on a wall he has no hand free, and the view stays as it is.</summary>
    static bool StandsFree => PlayerManager.Instance is { PlayerIsDefault: true, AnimationController: { AnimOnGround: true, IsWallClimbing: false } }
        && !PlayerInteractionsManager.Instance.inVehicle && !Hero.IsSwiming;

    protected override void Started()
    {
        Object.Add(lamp);
        talk = World.Find<DialogManager>();
        talk?.Ended += End;
    }

    protected override void Late()
    {
        if (talk?.currentDialog is not { } dialog) return;
        if (dialog != shown) Begin(dialog);
        if (body != null) applause.Hear(body);
        if (body == null || talk.indexLeprica == line || talk.indexLeprica >= dialog.Replics.Length) return;
        line = talk.indexLeprica;
        Show(dialog.Replics[line].Actor);
    }

    void Begin(Dialog dialog)
    {
        (shown, line) = (dialog, -1);
        if (!StandsFree) return;
        ClearDust();
        before = (Eye.Position, Eye.Rotation);
        foreach (var words in dialog.Replics) partner ??= StoryPeople.Beside(words.Actor, Hero.Transform.Position);
        if (partner != null)
        {
            Hero.Transform.Forward = (partner.Transform.Position - Hero.Transform.Position).Level;
            partner.Transform.Forward = -Hero.Transform.Forward;
        }
        body = PlayerManager.Instance.AnimationController.MainAnimator;
        habits = (body.Graph, body.Looking);
        (body.Graph, body.Looking, body.Posture, body.Mode, body.MovesBody) = (StreetGraph.Value, null, default, AnimatorMode.RealTime, false);
        partner?.Get<Animator>().Mode = AnimatorMode.RealTime;
        if (Hero.WeaponController.CurrentWeapon is { } weapon) Hide(weapon.Object, armed);          // nobody talks with a bat in his hand
    }

    /// <summary>What flies about would hang in the air.</summary>
    void ClearDust()
    {
        foreach (var puff in World.FindAll<Particles>())
            if (!puff.IsEmitting && Vector3.Distance(puff.Transform.Position, Hero.Transform.Position) < Crowd) puff.Clear();
    }

    void End()
    {
        Show(hidden);
        Show(armed);
        lamp.IsOn = false;
        if (body != null)
        {
            Eye.Place(before.Place, before.Rotation);
            (body.Graph, body.Looking, body.Mode) = (habits.Graph, habits.Looking, AnimatorMode.Step);
        }
        if (partner?.Get<Animator>() is { } other) (other.Mode, other[pastime]) = (AnimatorMode.Frame, (int)Pastime.Stand);
        (shown, partner, body) = (null, null, null);
    }

    void Show(string speaker)
    {
        bool isHero = speaker == Teo;
        bool claps = shown!.Claps;
        body![pastime] = (int)(partner == null && !claps ? Pastime.Phone : isHero ? Pastime.Talk : claps ? Pastime.Clap : Pastime.Listen);
        if (line == 0 && shown.Sees is { Length: 6 } view)
        {
            Show(hidden);
            Eye.Position = new(view.AsSpan(0, 3));
            Eye.LookAt(new Vector3(view.AsSpan(3)));
            return;
        }
        if (partner == null)
        {
            ShowFace(Hero.Transform);
            return;
        }
        partner.Get<Animator>()[pastime] = (int)(speaker == partner.Name ? Pastime.Talk : Pastime.Listen);
        var (whom, other) = isHero ? (Hero.Transform, partner.Transform) : (partner.Transform, Hero.Transform);
        var way = (other.Position - whom.Position).Level.Normalized;
        // Always from the same side of the two, so that each of them keeps to his half of the picture.
        Look(whom, way * Away + Vector3.Cross(Vector3.UnitY, way) * (isHero ? -Aside : Aside));
    }

    /// <summary>He may have run up to a wall: then he turns to where there is most room before him.</summary>
    void ShowFace(Transform whom)
    {
        var (ahead, head) = (whom.Forward.Level.Normalized, whom.Position + Vector3.UnitY * Eyes);
        (Vector3 facing, float most) = (ahead, 0);
        foreach (float turn in turns)
        {
            var side = Vector3.Transform(ahead, Rotations.About(Vector3.UnitY, turn));
            float room = Vector3.Distance(FreePlace(head, AcrossFrom(side)), head);
            if (room > most + EyeRadius) (facing, most) = (side, room);
        }
        whom.Forward = facing;
        Look(whom, AcrossFrom(facing));

        static Vector3 AcrossFrom(Vector3 facing) => Vector3.Transform(facing, Rotations.About(Vector3.UnitY, HalfFace)) * Away;
    }

    /// <summary>As far that way as there is nothing solid. Whoever leans on a wall is seen all the same.</summary>
    Vector3 FreePlace(Vector3 head, Vector3 way)
    {
        var (queries, length) = (World.Physics.Queries, way.Length());
        float free = queries.Ray(head, way, length + EyeRadius, out var wall, Layers.Ground, Hero.MainRigidbody, withTriggers: false)
            ? wall.Distance - EyeRadius : length;
        for (; free >= Nearest; free -= EyeRadius)
            if (IsOutside(head + way / length * free)) return head + way / length * free;
        return head;
    }

    bool IsOutside(Vector3 place)
    {
        int count = World.Physics.Queries.Overlap(place, EyeRadius, around, Layers.Ground);
        foreach (var collider in around.AsSpan(0, count))
            if (!collider.IsTrigger) return false;
        return true;
    }

    /// <summary>From there, or from the next place around him that has room; in the narrowest corner from above.</summary>
    void Look(Transform whom, Vector3 away)
    {
        var head = whom.Position + Vector3.UnitY * Eyes;
        (Vector3 place, float best) = (head + away / 3 + Vector3.UnitY * Nearest, EyeRadius);
        foreach (float turn in turns)
        {
            var free = FreePlace(head, Vector3.Transform(away, Rotations.About(Vector3.UnitY, turn)));
            float worth = Vector3.Distance(free, head);
            if (worth < Nearest) continue;
            worth *= 1 - MathF.Abs(turn) / FullBack;
            var side = Vector3.Cross(Vector3.UnitY, (head - free).Normalized) * Elbow;
            for (int half = -1; half <= 1; half++)                          // a trunk before him, or a wall beside him
                if (World.Physics.Queries.Line(free, head + side * half, out _, Layers.Ground, withTriggers: false)) worth *= 0.6f;
            if (worth > best + EyeRadius) (place, best) = (free, worth);
        }
        Eye.Position = place;
        Eye.LookAt(whom.Position + Vector3.UnitY * Chest);
        lamp.Transform.Position = Vector3.Lerp(place, head, 0.5f) + Vector3.UnitY;
        lamp.IsOn = true;
        Show(hidden);
        var people = EntityManager.Instance.FindAllClosestNPCs(whom.Position, Crowd, onPlayerSignlineOnly: false);
        foreach (var other in people) MakeRoom(other.Transform, whom);
        MakeRoom(Hero.Transform, whom);
    }

    /// <summary>Time stands still, so whoever is in the way can't step aside.</summary>
    void MakeRoom(Transform other, Transform whom)
    {
        if (other == whom || other == partner?.Transform) return;
        var (from, way) = (Eye.Position.Level, (whom.Position - Eye.Position).Level);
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
