/*
 * Ranks picture quality from lowest up; QualityManager adds the number to 6, so High gives 8.
 */
namespace Game.GlobalComponent.Quality;

public enum QualityLvls { Low, Mid, High, Ultra }
