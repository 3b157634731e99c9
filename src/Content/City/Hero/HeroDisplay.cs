/*
 * Shows the hero's bars, weapon, crosshair, vehicle and warnings. The constructor builds the tree
 * and hands the same elements to the helpers that drive them, such as TargetManager, HeldWeapon
 * and DangerIndicator. Started ties the two bars to his stats, and from then on Frame swaps the
 * weapons for the ride and picks the words of the warning.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How the hero is: health, breath, what he holds, and whom he aims at.</summary>
public sealed class HeroDisplay : Element
{
    readonly StatBar health = new() { BarColor = Palette.Red }, stamina = new() { BarColor = Palette.Amber };
    readonly Text ammo = new("", TextStyle.Amount), dangerWords = new("", TextStyle.Strong);
    readonly Icon weapon = new("fists", 40);
    readonly Icon dangerSign = new("down", 28, Palette.Red);
    readonly Icon crosshair = new Icon("aim", 44) { Rim = 1.5f }.Named("Crosshair");
    readonly Column weapons = new(10);
    readonly Icon rideSign = new("car", 24, Palette.Sky);
    readonly Bar rideHealth = new(Palette.Sky);
    readonly Row ride;                              // what he drives has a health of its own
    readonly Element crosshairStart = new Element("CrosshairStart").Sized(4).Centre(0, 110);

    public readonly Column Body;                    // the card with all that is his

    // These belong on an object that stays on while the display is hidden.
    public readonly TargetManager Targets;
    public readonly HeldWeapon HeldWeapon;

    internal readonly WeaponWheel Wheel;            // before everything else

    public readonly ComboMeter Combo = new ComboMeter().Wide(380).Top(210);

    public HeroDisplay(Action chooseWeapon)
    {
        this.Fill();
        Targets = new TargetManager { CrosshairImage = crosshair, CrosshairStart = crosshairStart };
        HeldWeapon = new HeldWeapon(ammo, weapon);
        var danger = new Row(12) { dangerSign, dangerWords }
            .On(Skin.Glass).Padded(24, 14).Top(186).Named("Danger");
        // One object for two users: the weapon bar is given it, and the screen shows it below the
        // middle.
        var news = new HandsNews();
        var bar = new WeaponBar(news);
        // Must exist before the card below, since WeaponsKey takes it. It is not among the
        // children added here.
        Wheel = new(bar);
        Add(crosshairStart, crosshair, news.Centre(0, 170), danger, Combo);
        weapons.Add(new Row(12)
        {
            new Row(12) { weapon, ammo }.Clickable(static () => PlayerManager.Instance.WeaponController.ChooseNextSlot(right: true), Key.Q)
                .Named("Weapon"),
            new Space(),
            new WeaponsKey(Wheel, chooseWeapon),
        }, bar);
        ride = new Row(12) { rideSign, rideHealth.Growing() }.Named("Ride");
        // Width and top follow the map, so the card moves down if the map grows: a size of 200
        // puts its top at 254.
        Add(Body = new Column(10)
        {
            Line("health", Palette.Pure, health),
            Line("stamina", Palette.Amber, stamina),
            ride,
            weapons,
        }.On(Skin.Glass).Padded(new Sides(16, 16, 20, 16)).Wide(SmallMap.Size).TopLeft(48, 44 + SmallMap.Size + 10));
        var alarm = new RedEdge();
        Add(alarm);
        // Gets the very row and red edge that were added above; Frame only changes what the row
        // says.
        Add(new DangerIndicator { Sign = danger, Panel = alarm });
    }

    /// <summary>
    /// Lays the flash over the bar, unseen at alpha 0, and gives it to the StatBar as its blinking
    /// image, so each bar blinks by itself.
    /// </summary>
    static Row Line(string sign, Colour colour, StatBar display)
    {
        var flash = new Element("Flash") { Skin = new(6, Palette.Pure), Alpha = 0 }.Fill();
        display.blinkingImage = flash;
        return new Row(12) { new Icon(sign, 24, colour), new Bar(colour) { display, flash }.Growing() };
    }

    /// <summary>
    /// The bars are bound once, to DefaulPlayer, whereas Frame asks for Player anew each time.
    /// </summary>
    protected override void Started()
    {
        var hero = PlayerManager.Instance.DefaulPlayer;
        Show(hero.Health, health);
        Show(hero.stats.stamina, stamina);
    }

    protected override void Frame()
    {
        var riding = PlayerInteractionsManager.Instance;
        bool drives = riding.inVehicle, burns = drives && riding.LastDrivableVehicle?.GetVehicleStatus().IsBurning == true;
        (weapons.IsShown, ride.IsShown) = (!drives, drives);
        if (drives) ShowRide(riding, riding.LastDrivableVehicle!);
        // The first case that fits wins: fire before water, and both before height and falls,
        // which count only on foot. If none fits, the old sign and words stay, so that they do not
        // change while the warning goes away.
        var hero = PlayerManager.Instance.Player;
        (dangerSign.Sign, dangerWords.Value) = burns ? ("get_out", "On fire: get out")
            : drives ? ("get_out", "Sinking: get out")
            : hero.ToHighToFly ? ("down", "Thin air: come down")
            : hero.WillBeHurt ? ("down", hero.WillDie ? "Too deep: catch a wall" : "A long way down")
            : (dangerSign.Sign, dangerWords.Value);         // he is just getting out of it
    }

    void ShowRide(PlayerInteractionsManager riding, DrivableVehicle ride)
    {
        var health = ride.GetVehicleStatus().Health;
        // A vehicle without a maximum shows an empty bar instead of dividing by zero; 30 of 120
        // gives 0.25.
        rideHealth.Share = health.Max > 0 ? health.Current / health.Max : 0;
        rideSign.Sign = riding.GetInSprites[ride.GetVehicleType()] ?? "car";
    }

    /// <summary>
    /// Links the stat to its bar and fills the bar at once, so it need not wait for the first
    /// change.
    /// </summary>
    static void Show(CharacterStat stat, StatBar display)
    {
        stat.StatDisplay = display;
        display.Setup(stat.Max, stat.Current);
    }
}
