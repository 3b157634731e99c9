namespace RooftopRedline.Engine.Navigation;

/// <summary>What a search knows about a patch: the best way into it so far, and whether it has gone on from there.</summary>
struct Note
{
    public int Patch, Before;
    public Way In;
    public float Cost;
    public Vector2 Entry;
    public bool Done;
}
