/// <summary>
/// Ties the counting and completion in CollectionAchievement to the Qorvin set.
/// </summary>
public sealed class GetQorvinCollectionAchievement() : CollectionAchievement(CollectionPickUpsManager.CollectionTypes.Qorvin);
