/// <summary>
/// Ties the counting and completion in CollectionAchievement to the Zirelle set.
/// </summary>
public sealed class GetZirelleCollectionAchievement() : CollectionAchievement(CollectionPickUpsManager.CollectionTypes.Zirelle);
