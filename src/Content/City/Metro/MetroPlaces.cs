namespace RooftopRedline.Content;

/// <summary>Where people, trains and cameras stand, seen from the stairs in the street and from the middle of a hall.</summary>
sealed class MetroPlaces
{
    public required Dictionary<string, float[]> Street, Hall;
}
