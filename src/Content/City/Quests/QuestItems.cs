namespace RooftopRedline.Content;

/// <summary>What one can be sent to fetch. It glitters, so that nobody misses it after a fight.</summary>
static class QuestItems
{
    const float Size = 1.6f;                        // times life

    public static readonly Template[] All = [.. Enum.GetValues<QwestPickupType>().Select(static kind =>
        Treasure.Of($"Pickups/quest_{kind}", () => new QuestPickUp { type = kind }, height: 0, Size, glitters: true))];
}
