namespace Game.Traffic;

/// <summary>What he does when he doesn't get on: he honks, squeezes past, backs off, and at last goes home when nobody looks.</summary>
public sealed partial class TrafficDriver
{
    const float KlaxonTimeoutMin = 3, KlaxonTimeoutMax = 15;                // seconds, as all here
    const float PatienceMin = 6, PatienceMax = 16;      // two who wait for each other mustn't lose it at once
    const float Politeness = 2;
    const float StuckTime = 4, PushingTime = 3, PassingTime = 6;
    const float Nudge = 4;                              // kilometres per hour, at somebody who stands before his bumper and waits for him in turn
    const float Aside = 0.7f;                           // metres to the left for each ahead, past a wreck
    const float FarthestAside = 2.5f;                   // metres from his lane's middle
    const float ShortestBacking = 1, LongestBacking = 4;    // likewise
    const float BackingSpeed = 2;                       // metres per second
    const float Bumper = 0.7f;                          // metres
    const float GivesUpTime = 40;                       // longer than any red light
    const float ClearsJunctionTime = 15;                // in the middle of one he holds up everybody
    const float LosesHopeTime = 50, Far = 15;           // seconds, metres from the hero
    const int LargestRing = 8;
    const float Headway = 3;                            // metres; two who are wedged rock to and fro

    const float Mirror = 16, SameLane = 2.5f;           // metres behind him in which he sees the hero, and beside
    const float Hurry = 55;                             // kilometres per hour
    const float Pressure = 1.5f;                        // seconds that he feels it

    double pressedUntil;
    float klaxonTimeout, patience, backing, pushing;
    float standing, hindered;                           // the latter only while nothing stands ahead
    Vector3 stands;
    bool waitsForLight, goesAround;
    Collider? obstacle;

    void BeginPatient()
    {
        klaxonTimeout = KlaxonTimeoutMin;
        patience = World.Random.Between(PatienceMin, PatienceMax);
        (standing, hindered, backing, pushing, pressedUntil, frightenedUntil) = (0, 0, 0, 0, 0, 0);
    }

    /// <summary>Nobody honks at a red light, nor at who only waits as he does: of a queue one hears the first.</summary>
    void Klaxon(float time)
    {
        if (!roadBlocked || waitsForLight)
        {
            klaxonTimeout = KlaxonTimeoutMin;
            return;
        }
        klaxonTimeout -= time;
        if (klaxonTimeout >= 0) return;
        if (!IsInQueue) Honk();
        klaxonTimeout = World.Random.Between(KlaxonTimeoutMin, KlaxonTimeoutMax);
    }

    /// <summary>Each vehicle by its own horn, and any will do for one that has none.</summary>
    void Honk()
    {
        if (car!.SoundsPrefab?.Horn is { } horn) PointSoundManager.Instance?.PlaySoundAtPoint(Transform.Position, horn);
        else PointSoundManager.Instance?.PlaySoundAtPoint(Transform.Position, TypeOfSound.Klaxon);
    }

    void GetFree(float time)
    {
        var place = body.Transform.Position;
        if (Vector3.Distance(place, stands) > Headway) (stands, standing, hindered) = (place, 0, 0);
        standing += time;
        hindered = roadBlocked || HasToWait || isBehindGuest ? 0 : hindered + time;
        backing -= time;
        pushing -= time;
        if (hindered > StuckTime && backing < -StuckTime) BackOff();
        if (!roadBlocked || standing <= Politeness || obstacle.IsAlive && IsGuest(obstacle.Body)) return;
        float patience = IsBeforeHero || IsBeforeThings || IsBeforeWreck ? Politeness : this.patience;
        if (standing <= patience) return;                           // what stands ahead is looked at by the impatient only
        if (!waitsForLight && pushing < -patience)
        {
            if (IsBeforeWreck) GoAround();
            else if (!IsInQueue) (pushing, goesAround) = (PushingTime, false);
        }
        if (backing < -patience && (isCrossing || IsNoseToNose)) BackOff();
    }

    /// <summary>Nobody plays to stand in a queue: whoever has the hero behind him hurries, drives over a free junction at red, and so do all before him.</summary>
    bool IsPressed => Clock.SceneTime < pressedUntil;

    void LookInTheMirror()
    {
        if (PlayerInteractionsManager.Instance is { inVehicle: true, LastDrivableVehicle: { } hero } && IsBehind(hero.Transform))
            pressedUntil = Clock.SceneTime + Pressure;
        if (IsPressed) Ahead?.pressedUntil = Clock.SceneTime + Pressure;
    }

    bool IsBehind(Transform other)
    {
        var place = body.Transform.ToLocal(other.Position);
        return place.Z is < 0 and > -Mirror && MathF.Abs(place.X) < SameLane && Vector3.Dot(other.Forward, body.Transform.Forward) > 0.7f;
    }

    void BackOff()
    {
        if (!HasSomebodyBehind()) backing = World.Random.Between(ShortestBacking, LongestBacking);
    }

    bool HasSomebodyBehind()
    {
        var back = -body.Transform.Forward;
        var tail = body.Transform.Position + Vector3.UnitY + back * (specifics.MaxLength / 2 + Bumper);
        int count = World.Physics.Queries.Overlap(tail, tail + back, Bumper, behind, Layers.Mask(Layers.BigDynamic));
        for (int i = 0; i < count; i++)
            if (behind[i].Body is { } other && other != body) return true;
        return false;
    }

    /// <summary>Whoever drives ahead of him will get on by himself, unless he waits for him in turn.</summary>
    bool IsInQueue => obstacle.IsAlive && Vector3.Dot(obstacle.Transform.Forward, body.Transform.Forward) > 0.5f && Ahead != null && !IsInRing;

    /// <summary>The hero would wait for him in turn.</summary>
    bool IsBeforeHero => obstacle.IsAlive && PlayerInteractionsManager.Instance is { inVehicle: true, LastDrivableVehicle: { } hero }
        && obstacle.Body == hero.MainRigidbody;

    /// <summary>A bin or a lamp that somebody has knocked over never makes room by itself.</summary>
    bool IsBeforeThings => obstacle.IsAlive && obstacle.Layer is Layers.SmallDynamic or Layers.ComplexStaticObject;

    /// <summary>He may stand there with a card before him, and reads.</summary>
    static bool IsGuest(Body? body) => body != null && body.Object == TrafficManager.Instance.Guest;

    /// <summary>Nobody sits in it any more, so it won't get on.</summary>
    bool IsBeforeWreck => Ahead == null && obstacle.IsAlive && obstacle.Object.FindAbove<DrivableVehicle>() != null;

    /// <summary>A little back, and then past its left side.</summary>
    void GoAround()
    {
        BackOff();
        pushing = MathF.Max(backing, 0) + PassingTime;      // with somebody behind him he can't back off
        goesAround = true;
    }

    /// <summary>One of them has left his lane. Only from farther off do both find back to theirs.</summary>
    bool IsNoseToNose => Ahead is { } other && Vector3.Dot(other.body.Transform.Forward, body.Transform.Forward) < -0.3f;

    TrafficDriver? Ahead
        => roadBlocked && obstacle.IsAlive ? obstacle.Object.FindAbove<DrivableVehicle>()?.TrafficDriver : null;

    /// <summary>Side by side before one lane, or around a junction, all may wait for each other.</summary>
    bool IsInRing
    {
        get
        {
            var driver = Ahead;
            for (int i = 0; i < LargestRing && driver != null; i++, driver = driver.Ahead)
                if (driver == this) return true;
            return false;
        }
    }

    /// <summary>Wedged for good: better that somebody may see him go than that a whole street stands still for ever.</summary>
    bool HasLostHope => standing > LosesHopeTime && !waitsForLight
        && (Watcher is not { } watcher || Vector3.Distance(body.Transform.Position, watcher) > Far);

    /// <summary>Whoever only drives about has no hero, but an eye.</summary>
    Vector3? Watcher => PlayerInteractionsManager.Instance?.GetPlayerPosition() ?? World.Graphics.MainCamera?.Transform.Position;
}
