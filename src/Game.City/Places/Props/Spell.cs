namespace Game.GlobalComponent;

/// <summary>How long something has gone on, felt again and again with hardly a pause.</summary>
struct Spell
{
    double since, last;

    /// <param name="pause">Seconds after which it begins anew.</param>
    /// <param name="goesOn">Or it begins anew at once.</param>
    /// <returns>Seconds.</returns>
    public double Feel(double now, float pause, bool goesOn = true)
    {
        if (now - last > pause || !goesOn) since = now;
        last = now;
        return now - since;
    }
}
