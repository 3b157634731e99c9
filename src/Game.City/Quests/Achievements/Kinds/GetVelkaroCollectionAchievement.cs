/// <summary>
/// Ties the counting and completion in CollectionAchievement to the Velkaro set.
/// </summary>
public sealed class GetVelkaroCollectionAchievement() : CollectionAchievement(CollectionPickUpsManager.CollectionTypes.Velkaro);
