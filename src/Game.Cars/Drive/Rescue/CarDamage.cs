using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>What one sees and hears of a crash: steam, smoke, the first scratch and whoever is frightened.</summary>
public sealed class CarDamage : DrivePart
{
    public IReadOnlyList<Sound> crashHumanClips = [];
    public SceneObject? crashFinishedSmoke;
    public Element crashedWarningParent = null!, scratchNotice = null!;

    /// <summary>From there on it smokes: of all the damage that a car can take.</summary>
    public const float Battered = 0.6f;

    const float Steams = 0.25f, SteamLasts = 12;                // likewise, by one blow; seconds
    const float Scratches = 0.04f;              // likewise: one sees it
    const float OneBlow = 0.3f;                 // seconds

    float known, blow;
    double struckAt, steamsUntil;

    /// <summary>Steam or smoke comes out of its engine.</summary>
    public bool IsSmoking => kervController.Damage > Battered || kervController.Damage > Steams && Clock.GameTime < steamsUntil;

    /// <summary>After one hard blow it steams, which one sees from behind, too; after too many it smokes until somebody mends it.</summary>
    protected override void Frame()
    {
        float damage = kervController.Damage;
        if (damage > known)
        {
            if (Clock.GameTime > struckAt + OneBlow) blow = 0;
            (blow, struckAt) = (blow + damage - known, Clock.GameTime);
            if (blow > Steams) steamsUntil = Clock.GameTime + SteamLasts;
            if (blow > Scratches && !Drive.Run.IsInEvent) NameFirstScratch();
        }
        known = damage;
        crashedWarningParent.IsShown = IsSmoking;
        if (damage > Steams == crashFinishedSmoke.IsAlive) return;
        if (damage > Steams) CrashedCarFinished();
        else crashFinishedSmoke!.Destroy();
    }

    /// <summary>Whoever has bought the car was told of it.</summary>
    void NameFirstScratch()
    {
        string key = TheManager.currentCarID + SavedKeys.Scratched;
        if (Saved.Int(key) > 0) return;
        Saved.Set(key, 1);
        scratchNotice.IsShown = true;
    }

    public void CrashedCarFinished() => crashFinishedSmoke
        = World.Instantiate(World.Assets.Get<Template>("Misc/EngineCrashedSmoke"), Car.Position, Car.Rotation, TheManager.carObject);

    public void CrashedCar(float intensity) => PlayCrashHuman();

    public void PlayCrashHuman()
    {
        if (crashHumanClips.Count > 0) Drive.effectAudioSource.PlayOnce(World.Random.Pick(crashHumanClips));
    }
}
