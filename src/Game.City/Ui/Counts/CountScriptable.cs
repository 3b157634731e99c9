/// <summary>A number that is worth a badge, and when.</summary>
public abstract class CountScriptable
{
    public float UpdateDelay = 0.2f;        // seconds between two looks

    public abstract bool NeedShow();
    public abstract string GetValue();
}
