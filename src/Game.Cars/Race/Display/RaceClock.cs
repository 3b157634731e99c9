namespace Game.Cars;

/// <summary>Times everybody's laps, from the green light on. Before the race ends, or its last lap would be missing.</summary>
[Order(-60)]
public sealed class RaceClock : Component
{
    public UiManager race = null!;

    /// <summary>Seconds; 0 for what isn't there yet.</summary>
    public record struct Run(float Total, float BestLap, float LastLap, float LapBegan, int Lap);

    const float SlowestPace = 15;           // metres per second, for who is asked about before he has moved

    const float Mark = 2;                   // metres from one to the next

    Run[] runs = [];
    List<float>[] passed = [];              // when each racer came by each mark

    public float Time { get; private set; }

    public Run Of(int racer) => racer < runs.Length ? runs[racer] : default;

    /// <summary>Of who still drives it is what he will need at his pace.</summary>
    public float TotalOf(int racer)
    {
        if (runs[racer].Total > 0) return runs[racer].Total;
        float come = race.carControl[racer]._progressDistance, pace = MathF.Max(SlowestPace, come / MathF.Max(1, Time));
        return Time + (race.totalLaps * TrackManager.LapLength - come) / pace;
    }

    /// <summary>All others are over the line, and he isn't.</summary>
    public bool OnlyPlayerIsOut
    {
        get
        {
            for (int i = 1; i < runs.Length; i++)
                if (runs[i].Total == 0) return false;
            return Of(0).Total == 0;
        }
    }

    /// <summary>Sorts the numbers of all cars by how far they have come. Who is over the line keeps his place, however he drives on.</summary>
    public void Order(int[] racers)
    {
        for (int i = 1; i < racers.Length; i++)
            for (int j = i; j > 0 && IsAhead(racers[j], racers[j - 1]); j--) (racers[j], racers[j - 1]) = (racers[j - 1], racers[j]);
    }

    bool IsAhead(int racer, int other)
    {
        if (Of(racer).Total > 0 && Of(other).Total > 0) return runs[racer].Total < runs[other].Total;
        float lead = race.carControl[racer]._progressDistance - race.carControl[other]._progressDistance;
        return lead > 0 || lead == 0 && other == 0;
    }

    /// <summary>Seconds since somebody was where somebody else is now. It is steady, whatever either does with his pedals.</summary>
    public float Gap(int ahead, int behind)
    {
        if (runs[ahead].Total > 0 && runs[behind].Total > 0) return runs[behind].Total - runs[ahead].Total;
        float marks = race.carControl[behind]._progressDistance / Mark, come = race.carControl[ahead]._progressDistance / Mark;
        var (times, last) = (passed[ahead], (int)marks);
        if (marks >= come || last >= times.Count) return 0;
        // Side by side he hasn't come to the next mark yet: there is only where he is now.
        var (next, at) = last + 1 < times.Count ? (last + 1, times[last + 1]) : (come, Time);
        return Time - Blend.Linear(times[last], at, (marks - last) / (next - last));
    }

    protected override void Started()
    {
        runs = new Run[race.car.Length];
        int marks = (int)(race.totalLaps * TrackManager.LapLength / Mark) + 2;
        passed = [.. runs.Select(_ => new List<float>(marks))];
    }

    protected override void Frame()
    {
        if (!race.running) return;
        Time += Clock.FrameTime;
        for (int i = 0; i < runs.Length; i++)
        {
            ref var run = ref runs[i];
            var times = passed[i];
            while (times.Count < times.Capacity && times.Count * Mark < race.carControl[i]._progressDistance) times.Add(Time);
            int lap = race.carControl[i].CurrentLap;
            if (run.Lap == 0) run.Lap = 1;
            if (lap <= run.Lap || run.Total > 0) continue;
            // Between this picture and the last one: two who come together aren't equal.
            float over = race.carControl[i]._progressDistance % TrackManager.LapLength / MathF.Max(SlowestPace, race.car[i].GetCurrentMPS());
            float now = Time - MathF.Min(over, Clock.FrameTime), time = now - run.LapBegan;
            run = run with { Lap = lap, LapBegan = now, LastLap = time, BestLap = run.BestLap == 0 ? time : MathF.Min(run.BestLap, time) };
            if (lap > race.totalLaps) run.Total = now;
        }
    }
}
