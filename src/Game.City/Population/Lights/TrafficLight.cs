namespace Game.Traffic;

/// <summary>
/// Sweeps from red to green and back by the clock that all lights share, so neighbours keep in step without knowing each other.
/// It only switches objects; cars obey the box that is there while it shows red.
/// </summary>
public sealed class TrafficLight : Component
{
    public bool RedFirst;                   // the roads that cross here take turns
    public LightObjects[] LightAndObjects = [];         // red, yellow, green

    double lastSignalChangeTime;
    float currentSignalLength, cycleTime;
    bool redPhase;                          // towards green

    public TrafficLightColor CurrentTrafficLight { get; private set; } = TrafficLightColor.Red;

    protected override void Created()
    {
        // The sweep turns at both ends, where one colour shows twice in a row.
        LightAndObjects[0].ActiveTime /= 2;
        LightAndObjects[^1].ActiveTime /= 2;
        cycleTime = LightAndObjects.Sum(static light => light.ActiveTime);
        foreach (var light in LightAndObjects) SetLightObjectsStatus(light.TrafficLight, false);
    }

    /// <summary>Finds out where the clock has got to.</summary>
    protected override void Enabled()
    {
        double cycles = Clock.GameTime / cycleTime;
        float remaining = 0;
        var colour = CalculateCurrentColor((float)((cycles - Math.Floor(cycles)) * cycleTime), Math.Floor(cycles) % 2 == 0, ref remaining,
            ref redPhase);
        ActivateLight(colour);
        currentSignalLength = remaining;
    }

    public TrafficLightColor CalculateCurrentColor(float phaseTime, bool evenCycle, ref float signalLength, ref bool localRedPhase)
    {
        localRedPhase = RedFirst == evenCycle;
        int count = LightAndObjects.Length, last = localRedPhase ? count - 1 : 0;
        for (int i = 0; i < count; i++)
        {
            int light = localRedPhase ? i : count - 1 - i;
            signalLength = LightAndObjects[light].ActiveTime - phaseTime;
            if (signalLength > 0) return (TrafficLightColor)light;
            phaseTime -= LightAndObjects[light].ActiveTime;
        }
        return (TrafficLightColor)last;
    }

    public void ActivateLight(TrafficLightColor colour)
    {
        if (CurrentTrafficLight != TrafficLightColor.None) SetLightObjectsStatus(CurrentTrafficLight, false);
        currentSignalLength = SetLightObjectsStatus(colour, true);
        CurrentTrafficLight = colour;
        lastSignalChangeTime = Clock.GameTime;
    }

    /// <returns>Seconds that this colour lasts.</returns>
    public float SetLightObjectsStatus(TrafficLightColor colour, bool activate)
    {
        foreach (var light in LightAndObjects)
        {
            if (light.TrafficLight != colour) continue;
            foreach (var item in light.Objects) item.IsOn = activate;
            return light.ActiveTime;
        }
        return 0;
    }

    protected override void Step()
    {
        if (Clock.GameTime >= lastSignalChangeTime + currentSignalLength) NextSignal();
    }

    public void NextSignal()
    {
        int next = CalculateNextLightIndex();
        if (next >= 0 && next < LightAndObjects.Length)
        {
            ActivateLight((TrafficLightColor)next);
            return;
        }
        redPhase = !redPhase;
        lastSignalChangeTime = Clock.GameTime;
    }

    public int CalculateNextLightIndex() => (int)CurrentTrafficLight + (redPhase ? 1 : -1);
}
