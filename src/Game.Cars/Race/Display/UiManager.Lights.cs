namespace Game.Cars;

public sealed partial class UiManager
{
    public float waitTime = 2;              // seconds from one lamp to the next

    const float SettleTime = 5, Again = 0.5f;           // seconds before the first, and for whoever races again

    IEnumerator<Wait> StartWait()
    {
        yield return Wait.Seconds(StartsAgain ? Again : SettleTime);
        for (int i = 0; i < startLights.Length; i++)
        {
            for (int other = 0; other < startLights.Length; other++) startLights[other].IsOn = other == i;
            yield return Wait.Seconds(waitTime);
        }
        PaintLights(lightTextureG);
        running = true;
        foreach (var racer in car) racer._start = true;
    }

    /// <summary>The opening shot has reached the grid. The lamps count since the scene began.</summary>
    public void IniciaStartGird()
    {
        cameras[0].IsOn = btoCams.IsShown = speedometer.IsShown = interiorLow.IsShown = true;
        interiorHi.IsShown = false;
    }

    void PaintLights(Material? look)
    {
        if (look != null) rendStartLight?.Wear(BodyMaterial, look);
    }
}
