namespace Game.GlobalComponent;

/// <summary>What happens, for those who want it heard and leave the choice of the sound to the scene.</summary>
public enum TypeOfSound
{
    None = -1, Explosion, hit, CarHit, CarHitHuman, CarHitCar, Klaxon, StrongCarHit, KickHumen, KickCar, KickObj, NormalLanding, HardLanding,
    RopeShoot, Mech,
    TransformationMain, GetAchievment, GetCollectionItem, Fail,
}
