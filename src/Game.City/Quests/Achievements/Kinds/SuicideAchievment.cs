/// <summary>Die in each of several ways.</summary>
public sealed class SuicideAchievment : Achievement
{
    public enum DethType { None, Drowing, Falling, Explosion, CarAccident, Shooting }       // their names are saved

    public List<DethType> DeathList = [];
    public List<DethType> deathYouNeed = [];        // still; one that is listed twice is needed twice

    public Func<DethType, string> TitleOf = static kind => $"{kind}";

    public override string Missing => string.Join(", ", deathYouNeed.Select(TitleOf));

    public override void Init()
    {
        DeathList = deathYouNeed;
        // Counts entries, not different kinds: Falling, Falling and Shooting make a target of 3.
        achiveParams = new(false, 0, deathYouNeed.Count);
    }

    public override void PlayerDeadEvent(DethType type)
    {
        if (GameManager.ShowDebugs) World.Log.Message($"deth = {type}", Object);
        // Only one entry goes per death, so with Falling listed twice the first fall leaves the
        // other still needed. A kind that isn't listed changes nothing.
        if (deathYouNeed.Remove(type)) Advance(achiveParams.achiveCounter + 1, isReached: deathYouNeed.Count == 0);
    }

    public override void SaveAchiev()
    {
        base.SaveAchiev();
        // The field's own name is part of the key, so renaming the field would lose the lists
        // already saved.
        BaseProfile.StoreArray(deathYouNeed, achievementName + nameof(deathYouNeed));
    }

    public override void LoadAchiev()
    {
        base.LoadAchiev();
        // The rest is copied into a new list. On null the list stays as it was set up.
        if (BaseProfile.ResolveArray<DethType>(achievementName + nameof(deathYouNeed)) is { } rest) deathYouNeed = [.. rest];
        else if (GameManager.ShowDebugs) World.Log.Message("Oops, No dethYouNeed", Object);
    }
}
