namespace RooftopRedline.Content;

/// <summary>What the file of the metro says about a station.</summary>
sealed class StationPlan
{
    public string Name = "", Words = "";
    public Vector3 Position;                            // of the stairs in the street
    public float Facing;                                // degrees: the way out
    public string Hall = "";                            // a model
}
