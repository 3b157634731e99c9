namespace Game.Character;

/// <summary>Takes a number of the camera from one value to another.</summary>
/// <param name="usual">What it was before it began to move.</param>
sealed class ParamTween(object number, object usual, float time, Action<float> write)
{
    public object Number => number;
    public object Usual => usual;

    float spent;

    /// <summary>True when it has arrived.</summary>
    public bool Advance(float seconds)
    {
        spent += seconds;
        write(spent < time ? spent / time : 1);
        return spent > time;
    }
}
