namespace Game.Traffic;

/// <summary>What he does when he doesn't get on: he honks, squeezes past, backs off, and at last goes home when nobody looks.</summary>
public sealed partial class TrafficDriver
{
    const float KlaxonTimeoutMin = 3, KlaxonTimeoutMax = 15;                // seconds, as all here
    const float PatienceMin = 6, PatienceMax = 16;      // two who wait for each other mustn't lose it at once
    const float StuckTime = 2, BackingTime = 1.5f, PushingTime = 3;
    const float GivesUpTime = 40;                       // longer than any red light
    const float StandingSpeed = 0.3f;                   // metres per second

    float klaxonTimeout, patience, standing, backing, pushing;
    bool waitsForLight;

    void BeginPatient()
    {
        klaxonTimeout = KlaxonTimeoutMin;
        patience = World.Random.Between(PatienceMin, PatienceMax);
        (standing, backing, pushing) = (0, 0, 0);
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
        standing = MathF.Abs(speed) < StandingSpeed ? standing + time : 0;
        backing -= time;
        pushing -= time;
        if (roadBlocked && !waitsForLight && standing > patience && pushing < -patience) pushing = PushingTime;
        if (!roadBlocked && standing > StuckTime && backing < -StuckTime) backing = BackingTime;
    }

    /// <summary>In a full street the police would come only when somebody happens to leave, minutes later.</summary>
    bool MakesRoomForPolice => Vector3.Distance(body.Transform.Position, SectorManager.Instance.DynamicWorldCenter) > SectorManager.Instance.DynamicSectorSize
        && TrafficManager.Instance.CheckCopsSpawn();
}
