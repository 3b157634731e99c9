/// <summary>Counts the ways in which the hero can die. Their names are saved.</summary>
public static class SuicideAchievment
{
    public enum DethType { None, Drowing, Falling, Explosion, CarAccident, Shooting }
}
