namespace RooftopRedline.Content;

/// <summary>The next game begins at the door near which the last one was left: whoever stopped in the market doesn't wake up at the beach.</summary>
sealed class LastDoor(Landmark[] doors) : Component
{
    const string Key = nameof(LastDoor);

    /// <summary>His first job begins where the city meets him.</summary>
    static bool KnowsTheCity => QwestProfile.QwestStatus.Count > 0;

    public static Landmark? Of(Landmark[] doors)
        => KnowsTheCity && BaseProfile.HasKey(Key) && BaseProfile.ResolveValue(Key, "") is var name ? Array.Find(doors, door => door.Name == name) : null;

    protected override void Created() => World.Store.Remembering += Remember;
    protected override void Destroyed() => World.Store.Remembering -= Remember;

    void Remember()
    {
        if (!KnowsTheCity) return;
        var here = NearestBed.Here;
        BaseProfile.StoreValue(doors.MinBy(door => Vector3.Distance(door.Foot, here))!.Name, Key);
    }
}
