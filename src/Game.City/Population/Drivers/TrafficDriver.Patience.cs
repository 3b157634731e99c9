namespace Game.Traffic;

/// <summary>What he does when he doesn't get on: he honks, squeezes past, backs off, and at last goes home when nobody looks.</summary>
public sealed partial class TrafficDriver
{
    const float KlaxonTimeoutMin = 3, KlaxonTimeoutMax = 15;                // seconds, as all here
    const float PatienceMin = 6, PatienceMax = 16;      // two who wait for each other mustn't lose it at once
    const float StuckTime = 4, PushingTime = 3;
    const float ShortestBacking = 1, LongestBacking = 4;    // likewise
    const float BackingSpeed = 2;                       // metres per second; what is behind him he doesn't see
    const float GivesUpTime = 40;                       // longer than any red light
    const float Headway = 3;                            // metres; two who are wedged rock to and fro

    float klaxonTimeout, patience, backing, pushing;
    float standing, hindered;                           // the latter only while nothing stands ahead
    Vector3 stands;
    bool waitsForLight;
    Collider? obstacle;

    void BeginPatient()
    {
        klaxonTimeout = KlaxonTimeoutMin;
        patience = World.Random.Between(PatienceMin, PatienceMax);
        (standing, hindered, backing, pushing) = (0, 0, 0, 0);
    }

    /// <summary>Nobody honks at a red light.</summary>
    void Klaxon(float time)
    {
        if (!roadBlocked || waitsForLight)
        {
            klaxonTimeout = KlaxonTimeoutMin;
            return;
        }
        klaxonTimeout -= time;
        if (klaxonTimeout >= 0) return;
        PointSoundManager.Instance?.PlaySoundAtPoint(Transform.Position, TypeOfSound.Klaxon);
        klaxonTimeout = World.Random.Between(KlaxonTimeoutMin, KlaxonTimeoutMax);
    }

    void GetFree(float time)
    {
        var place = body.Transform.Position;
        if (Vector3.Distance(place, stands) > Headway) (stands, standing, hindered) = (place, 0, 0);
        standing += time;
        hindered = roadBlocked || HasToWait ? 0 : hindered + time;
        backing -= time;
        pushing -= time;
        if (roadBlocked && !waitsForLight && standing > patience && pushing < -patience && !IsInQueue) pushing = PushingTime;
        if (roadBlocked && isCrossing && standing > patience && backing < -patience) backing = World.Random.Between(ShortestBacking, LongestBacking);
        if (hindered > StuckTime && backing < -StuckTime) backing = World.Random.Between(ShortestBacking, LongestBacking);
    }

    /// <summary>Whoever drives ahead of him will get on by himself.</summary>
    bool IsInQueue => obstacle.IsAlive && Vector3.Dot(obstacle.Transform.Forward, body.Transform.Forward) > 0.5f
        && obstacle.Object.FindAbove<DrivableVehicle>() is { } ahead && ahead.Object.FindBelow<TrafficDriver>() != null;

    /// <summary>In a full street the police would come only when somebody happens to leave, minutes later.</summary>
    bool MakesRoomForPolice
        => Vector3.Distance(body.Transform.Position, SectorManager.Instance.DynamicWorldCenter) > SectorManager.Instance.DynamicSectorSize
        && TrafficManager.Instance.CheckCopsSpawn();
}
