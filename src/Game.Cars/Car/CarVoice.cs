/*
 * Turns the state of a car into sound. Each frame sets volume and pitch of the loops from speed,
 * revs and slip, and compares the car with what was kept from the frame before, to play single
 * sounds when something begins or ends. Contacts come in separately: they play knocks at once, but
 * for scraping only leave a time, which Frame reads to keep that loop audible.
 */
namespace Game.Cars;

/// <summary>What one hears of a car: the engine, tyres and wind, and what happens to it.</summary>
public sealed class CarVoice : Component
{
    public required EngineSound Engine;
    public required SoundSource Happenings;             // one after the other
    public required SoundSource Squeal, Roll, Wind, Scrape, Nitro;             // loops
    public Sound[] GearChanges = [], BlowOffs = [], Backfires = [], NitroStarts = [], NitroEnds = [];
    public Sound[][] Knocks = [];                       // from light to heavy
    public Sound? Starter;                              // as it is heard in the garage

    public float EngineVolume = 1, SquealVolume = 1, RollVolume = 1, WindVolume = 0.3f, NitroVolume = 1;

    const float Squeals = 0.14f, Screams = 0.4f;        // of the speed by which a tyre slides
    const float FullRoll = 160, WindFrom = 90, FullWind = 260;                 // kilometres per hour
    const float BlowOffRevs = 0.5f, BackfireRevs = 0.75f;                      // shares of the full ones, when the pedal comes up
    const float HeavyKnock = 9, LightKnock = 0.8f;      // metres per second by which a blow changes the car's way
    const float KnockPause = 0.15f, ScrapeLasts = 0.12f, SlowestScrape = 2;    // seconds, metres per second

    RoadCar car = null!;
    Body body = null!;
    RandomSource random = null!;
    float lastThrottle;
    bool wasChanging, burnt;
    /// <summary>
    /// Starts infinitely long ago, so that nothing scrapes before the first contact.
    /// </summary>
    double lastKnock, lastScrape = double.NegativeInfinity;

    protected override void Created() => (car, body, random) = (Object.Get<RoadCar>(), Object.Get<Body>(), new RandomSource(Object.Id));

    protected override void Frame()
    {
        float revs = car.engineRPM / car.TopRpm;
        Engine.Volume = car.engineRunning && !TheManager.menu ? EngineVolume * car.maxEngineSoundVolume : 0;
        (Engine.Rpm, Engine.Throttle) = (MathF.Max(car.engineRPM, car.IdleRpm * 0.5f) * car.maxEngineSoundPitch, car.Throttle);
        HearTyres();
        Wind.Volume = Blend.ShareOf(car.speed, WindFrom, FullWind) * WindVolume;
        Wind.Pitch = 0.8f + car.speed / FullWind * 0.4f;
        // The loop outlasts the last scraping contact by 0.12 seconds, which bridges short gaps
        // between contacts.
        Scrape.Volume = Clock.GameTime - lastScrape < ScrapeLasts ? 0.4f : 0;
        Nitro.Volume = car.BurnsNitro ? NitroVolume : 0;
        // Here burnt still tells of the frame before: if it is true, the burning has just ended.
        // The kept values may therefore only be renewed after all these comparisons.
        if (car.BurnsNitro != burnt) Say(burnt ? NitroEnds : NitroStarts);
        if (car.changingGear && !wasChanging) Say(GearChanges, 0.5f);
        if (car.Throttle < 0.1f && lastThrottle >= 0.1f) LiftOff(revs);
        (burnt, wasChanging, lastThrottle) = (car.BurnsNitro, car.changingGear, car.Throttle);
    }

    void HearTyres()
    {
        float slide = 0;
        // Slow and without much throttle no wheel is asked; slide stays 0 and the squeal fades
        // out.
        for (int i = 0; i < car.Wheels.Count && (car.speed > 12 || car.Throttle > 0.5f); i++)
        {
            var tyre = car.Wheels[i].Road;
            // The worst wheel counts, not the sum. Spinning or locking weighs less than sliding
            // sideways: a forward slip of 0.5 counts as 0.3.
            if (tyre.OnGround) slide = MathF.Max(slide, MathF.Max(MathF.Abs(tyre.SidewaysSlip), MathF.Abs(tyre.ForwardSlip) * 0.6f));
        }
        float soft = car.Softness, goal = Blend.ShareOf(slide, Squeals, Screams) * (1 - soft) * SquealVolume;
        Squeal.Volume = Blend.Linear(Squeal.Volume, goal, Clock.Share(12));
        Squeal.Pitch = (0.85f + Blend.ShareOf(slide, Squeals, 1) * 0.3f) * (TheManager.carKeeper.IsAlive ? TheManager.carKeeper.skidAudioPitch : 1);
        Roll.Volume = car.OnGround ? MathF.Min(1, car.speed / FullRoll) * RollVolume * (1 - soft) : 0;
        Roll.Pitch = 0.6f + car.speed / FullRoll * 0.6f;
    }

    /// <summary>
    /// High revs go first: at 0.8 of the full ones it is a backfire whatever the spool, at 0.6 a
    /// blow-off if the spool is above 0.6. A car without backfires stays silent at 0.8.
    /// </summary>
    void LiftOff(float revs)
    {
        if (car.changingGear) return;
        if (revs > BackfireRevs) Say(Backfires, 0.5f);
        else if (revs > BlowOffRevs && car.Spool > 0.6f) Say(BlowOffs, 0.6f);
    }

    void Say(Sound[] sounds, float volume = 0.7f)
    {
        if (sounds.Length > 0) Happenings.PlayOnce(random.Pick(sounds), volume);
    }

    // ---- blows -----------------------------------------------------------------------------------------------------------

    protected override void ContactBegan(Contact contact) => Knock(contact);

    void Knock(Contact contact)
    {
        // Impulse by mass gives the change of speed, so the limits hold for light and heavy cars
        // alike.
        float blow = contact.Impulse / body.Mass;
        if (Knocks.Length == 0 || blow < LightKnock || Clock.GameTime - lastKnock < KnockPause) return;
        lastKnock = Clock.GameTime;
        // With three sets a blow of 4 gives 4 / 9 * 3 = 1.33, so set 1; from 9 upwards the minimum
        // keeps it at the last set.
        int heavy = Math.Min(Knocks.Length - 1, (int)(blow / HeavyKnock * Knocks.Length));
        Say(Knocks[heavy], Blend.Linear(0.3f, 1, blow / HeavyKnock));
    }

    protected override void ContactStayed(Contact contact)
    {
        // A lasting contact can bring a new blow, too; the pause in Knock keeps it from sounding
        // at every call.
        Knock(contact);
        if (contact.RelativeVelocity.Length() > SlowestScrape) lastScrape = Clock.GameTime;
    }
}
