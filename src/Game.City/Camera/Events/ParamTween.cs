namespace Game.Character;

/// <summary>Takes a number of the camera from one value to another.</summary>
sealed class ParamTween(float time, Action<float> write)
{
    float spent;

    /// <summary>True when it has arrived.</summary>
    public bool Advance(float seconds)
    {
        spent += seconds;
        write(spent < time ? spent / time : 1);
        return spent > time;
    }
}
