namespace RooftopRedline.Content;

/// <summary>Where somebody may be while the car is near, and what he does there.</summary>
sealed class WaysidePlace(Vector3 at, float yaw, Pastime pastime)
{
    public Vector3 At => at;
    public float Yaw => yaw;
    public Pastime Pastime => pastime;

    public bool NeedsThing => pastime == Pastime.Sit || Recline > 0;

    public bool IsForBathers;
    public bool IsStart;                    // of an event: whoever stands here cheers when a car comes
    public float Recline;                   // radians by which a sunbed lifts the back of whoever lies on it
    public bool LooksOut;                   // over a railing, if it is the right side of it
    public Walkway? Way;                    // he walks along it
    public bool IsTaken;                    // also by nobody, if none can stand here, until the car has been elsewhere
}
