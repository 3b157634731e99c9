namespace RooftopRedline.Content;

/// <summary>What one can be sent to fetch. It glitters, so that nobody misses it after a fight.</summary>
static class QuestItems
{
    const float Size = 1.6f;                        // times life

    static readonly Dictionary<QwestPickupType, string> titles = new()
    {
        [QwestPickupType.Ball] = "A float", [QwestPickupType.DocumentsFolder] = "A folder", [QwestPickupType.KeyCard] = "A key card",
    };

    public static readonly Template[] All = [.. Enum.GetValues<QwestPickupType>().Select(static kind =>
        Treasure.Of($"Pickups/quest_{kind}", () => new QuestPickUp { type = kind, Title = titles.GetValueOrDefault(kind) },
            height: 0, Size, glitters: true))];
}
