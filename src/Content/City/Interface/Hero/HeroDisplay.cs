using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How the hero is: health, breath, what he holds, and whom he aims at.</summary>
public sealed class HeroDisplay : Element
{
    const int Throws = 10;                          // of the line, from the ground, with the breath of a beginner

    readonly StatBar health = new() { BarColor = Palette.Red }, stamina = new() { BarColor = Palette.Amber };
    readonly Text ammo = new("", TextStyle.Amount);
    readonly Icon weapon = new("fists", 34);
    readonly DangerSign danger = new();
    readonly Icon crosshair = new Icon("aim", 44) { Rim = 1.5f }.Named("Crosshair");
    readonly Text breath = Name(Breath);            // or that he has to rest
    readonly Element held;                          // what he has in his hands
    readonly Icon rideSign = new("car", 18, Palette.Sky);
    readonly Bar rideHealth = new(Palette.Sky);
    readonly LoadWord load = new();
    readonly Row ride;                              // what he drives has a health of its own
    readonly Element crosshairStart = new Element("CrosshairStart").Sized(4).Centre();

    internal KeyCap WayOut => danger.WayOut;
    public readonly Column Body;                    // a slim strip with all that is his, while it changes

    // These belong on an object that stays on while the display is hidden.
    public readonly TargetManager Targets;
    public readonly HeldWeapon HeldWeapon;

    internal readonly WeaponWheel Wheel;            // before everything else

    public readonly ComboMeter Combo = new ComboMeter().Wide(380).Top(210);

    public HeroDisplay(Action chooseWeapon)
    {
        this.Fill();
        Targets = new TargetManager { CrosshairImage = crosshair, CrosshairStart = crosshairStart, autoAimPositioningSpeed = 5 };
        HeldWeapon = new HeldWeapon(ammo, weapon);
        var news = new HandsNews();
        var bar = new WeaponBar(news);
        Wheel = new(bar);
        Add(new ReloadKey(), new MissedKick(news), new UnlearntAbility(news, "A mighty kick", Key.F, Abilities.Kick),
            new UnlearntAbility(news, "A line to throw", Key.R, Abilities.Rope, static () => PlayerManager.Instance.DefaulAnimationController.useRope),
            new UnlearntAbility(news, "Flying", Key.V, Abilities.Flight, static () => PlayerManager.Instance.DefaulAnimationController.UseSuperFly));
        // Danger is told where no news of a quest covers it.
        Add(crosshairStart, crosshair, new HookSign(), news.Centre(0, 60), danger.Bottom(128), Combo);
        held = new Row(10)
        {
            new Row(8) { weapon, ammo }.Clickable(static () => PlayerManager.Instance.WeaponController.ChooseNextSlot(right: true), Key.Q)
                .Named("Weapon"),
            new WeaponsKey(Wheel, chooseWeapon),
        };
        ride = new Row(10) { rideSign, rideHealth.High(Thin).Growing(), Name("Ride") }.Named("Ride");
        // Beside a gun and its rounds the bars would be too short to be read.
        var strip = new Column(9)
        {
            Line("health", Name("Health"), Palette.Pure, health, ends: Palette.Red), Line("stamina", breath, Palette.Amber, stamina, Throws), ride, held, load,
            new Fleeting(State, () => Touches || NeedsCare || load.Loads),
        }.On(Skin.Glass).Padded(14, 11);
        Add(Body = new Column(8)
        {
            strip, new Row { bar, new Fleeting(static () => Carried.CurrentWeapon?.GetHashCode() ?? 0, static () => Touches) { Lasts = 2.5f } },
        }.Wide(SmallMap.Size).TopLeft(48, 44 + SmallMap.Size + 10));
        var alarm = new RedEdge();
        Add(alarm);
        Add(new DangerIndicator { Sign = danger, Panel = alarm });
    }

    const string Breath = "Breath";
    const float Thin = 8, Names = 56;
    const float Short = 0.25f;                      // share of his breath
    const float Smokes = 0.75f, Fails = 0.35f;      // shares of a vehicle's health

    static Player Hero => PlayerManager.Instance.Player;
    static WeaponController Carried => PlayerManager.Instance.WeaponController;
    static bool Touches => World.Current.Screen.Hand == Hand.Fingers;
    static bool NeedsCare => Hero.Health.Current < Hero.Health.Max / 2 || Hero.stats.stamina is var breath && breath.Current < breath.Max * Short;

    /// <summary>Another number whenever one of the bars, the weapon or its rounds change.</summary>
    float State()
    {
        float rounds = 0;
        foreach (char digit in ammo.Words) rounds = rounds * 3 + digit;
        return Hero.Health.Current + Hero.stats.stamina.Current * 1.7f + rounds + (Carried.CurrentWeapon?.GetHashCode() ?? 0) % 1000
            + rideHealth.Share * 100;
    }

    static Row Line(string sign, Text name, Colour colour, StatBar display, int parts = 1, Colour? ends = null)
    {
        var flash = new Element("Flash") { Skin = new(6, Palette.Pure), Alpha = 0 }.Fill();
        display.blinkingImage = flash;
        return new Row(10) { new Icon(sign, 18, colour), new Bar(colour) { display, flash }.Marked(parts).Ending(ends ?? colour).High(Thin).Growing(), name };
    }

    static Text Name(string words) => new Text(words, TextStyle.SmallStrong).Wide(Names);

    protected override void Started()
    {
        var hero = PlayerManager.Instance.DefaulPlayer;
        Show(hero.Health, health);
        Show(hero.stats.stamina, stamina);
    }

    protected override void Frame()
    {
        var riding = PlayerInteractionsManager.Instance;
        var driven = riding.inVehicle ? riding.LastDrivableVehicle : null;
        (held.IsShown, ride.IsShown) = (driven == null, driven != null);
        TellToRest();
        if (driven != null) load.TellOfRide(driven.Guns?.Launcher);
        else load.TellOfHand(Carried.CurrentWeapon is { IsActive: true } weapon ? weapon : null);
        if (driven != null) ShowRide(riding, driven);
        danger.Tell(Hero, driven);
    }

    /// <summary>Until he has enough for a leap or for his line. Pressing their keys says for how long.</summary>
    void TellToRest() => breath.Value = Hero.RestFor(Hero.StaminaPerJump) == 0 ? Breath : "Rest";

    void ShowRide(PlayerInteractionsManager riding, DrivableVehicle ride)
    {
        var health = ride.GetVehicleStatus().Health;
        rideHealth.Share = health.Max > 0 ? health.Current / health.Max : 0;
        rideSign.Ink = rideHealth.Share < Fails ? Palette.Red : rideHealth.Share < Smokes ? Palette.Amber : Palette.Sky;
        rideSign.Sign = riding.GetInSprites[ride.GetVehicleType()] ?? "car";
    }

    static void Show(CharacterStat stat, StatBar display)
    {
        stat.StatDisplay = display;
        display.Setup(stat.Max, stat.Current);
    }
}
