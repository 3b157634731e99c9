using RooftopRedline.Engine.Navigation;

namespace RooftopRedline.Content;

/// <summary>Whoever has put a machine to sleep is expected above: people clap where he comes out, and the first time somebody has a word for him.</summary>
sealed class Homecoming(MissionManager missions) : Component
{
    const float Nearest = 3, Farthest = 5.5f;           // metres from where he comes out
    const int Most = 5, Tries = 12;                     // people, and places where they might stand
    const float Off = 0.25f;                            // metres by which the ground may end before such a place

    readonly Dictionary<MissionConfigBase, Gathering> crowds = [];
    Bystanders? street;
    bool hasWon;

    protected override void Started()
    {
        street = World.Find<Bystanders>();
        Object.Add(new GameEventListener { Event = missions.OnMissionComplete, Response = Expect });
        Object.Add(new GameEventListener { Event = missions.OnMissionEnded, Response = Welcome });
    }

    /// <summary>They stand there before he does.</summary>
    void Expect()
    {
        hasWon = true;
        var mission = missions.m_Variables.m_CurrentMission!;
        if (street == null) return;
        if (!crowds.TryGetValue(mission, out var crowd))
        {
            crowds.Add(mission, crowd = new(Spots(mission.ExitPosition)));
            if (crowd.Spots.Length > 0) street.Gatherings = [crowd, .. street.Gatherings];
        }
        crowd.IsOver = false;
    }

    /// <summary>The card is gone, and he sees the town again.</summary>
    void Welcome()
    {
        if (!hasWon) return;
        hasWon = false;
        var mission = missions.m_Variables.m_CurrentMission!;
        crowds.GetValueOrDefault(mission)?.IsOver = true;
        var echo = MissionServices.EchoOf(mission);
        if (echo.Rains > 0) World.FindAll<Hatch>().Find(hatch => hatch.Mission == mission)?.LetRainOut(echo.Rains);
        if (mission.CompleteCount == 1 && echo.Says != "")
            DialogManager.Instance.StartDialog(new Dialog
            {
                DialogName = mission.missionId, CanWait = true, Sees = echo.Sees, Replics = [new() { Actor = echo.Speaker, Replica = echo.Says }],
            });
    }

    /// <summary>In half a ring before him, where there is room, and turned to him.</summary>
    static Gathering.Spot[] Spots(MissionPoint exit)
    {
        var spots = new List<Gathering.Spot>();
        float heading = Angles.Heading(Vector3.Transform(Vector3.UnitZ, exit.rotation));
        for (int i = 0; i < Tries && spots.Count < Most; i++)
        {
            float facing = heading + (i % 2 == 0 ? 1 : -1) * (18 + i * 9);
            var place = exit.position + Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, facing)) * (i % 3 == 0 ? Farthest : Nearest);
            if (AgentKind.People.SurfaceAt(place) is not { } ground || !ground.Nearest(place, 1, out var free)
                || Vector3.Distance(free.Level, place.Level) > Off) continue;
            spots.Add(new(free, facing + 180, i % 2 == 0 ? Pastime.Clap : Pastime.Cheer));
        }
        return [.. spots];
    }
}
