/*
 * Small to Large serve as indexes 0 to 2 into PickUpManager.HealthPacks; Random, being -1, must be
 * replaced first.
 */
namespace Game.PickUps;

public enum HealthPackType { Random = -1, Small, Medium, Large }
