/*
 * Builds the scene object that carries the controller, its sounds and the canvas with all screens
 * of the drive. The MenuController comes first, because the screens take it or its parts and write
 * their own elements back into its fields. Only when that tree stands are the controller's parts
 * and the drift notes added. Pause sheet and settings take turns through one local function.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Everything that lies over the road, and the controller that lets it come and go.</summary>
static class DriveScreens
{
    public static SceneObject Build(DriveMap map, DrivePlace place)
    {
        // Each source is needed twice: the controller plays through it, and the scene has to
        // contain the same instance.
        SoundSource effects = new() { IsFlat = true }, clicks = new() { IsFlat = true, Volume = 0.4f };
        var music = new SoundSource { IsFlat = true, Group = SoundGroup.Music };
        var menu = new MenuController
        {
            effectAudioSource = effects, musicAudioSource = music, musicClip = SoundKit.Any(map.Music),
            Views = { clickAudioSource = clicks, generalClick = One("ui_press") },
            Scores = { smallCrashClip = One("drift_lost") },
            Damage = { crashHumanClips = [.. SoundKit.All("man_alarm"), .. SoundKit.All("woman_alarm")] },
            Start = { threeClip = One("count_three"), twoClip = One("count_two"), oneClip = One("count_one"), goClip = One("count_go") },
            StreetShow = { boxImpactClip = One("box_smash_1") },
            SpeedCameras = { speedCapturedClip = One("speed_camera") },
            Zones = { gravityLoopUp = One("gravity_up"), gravityDownClip = One("gravity_down"), audioReverbZone = Zones.Echo },
        };
        // Both are declared before they are made, because Open captures them and each one's
        // callback leads to the other. Open must not run until both are assigned.
        DriveSettings settings = null!;
        PauseSheet pause = null!;
        // Shows one page and hides the other: Open(settings) also hides the wallet, Open(pause)
        // brings it back. The wallet is made further down, which works because the field is read
        // only when Open is called.
        void Open(Element page)
        {
            pause.IsShown = menu.Wallet.topBarParent.IsShown = page == pause;        // the settings need the whole width
            settings.IsShown = page == settings;
        }
        settings = new(menu.Controls, menu.Options, () => Open(pause));
        pause = new(menu, () => Open(settings));

        var chart = new DriveMapScreen(menu.Pause.CloseMap);
        menu.Pause.mapPanel = chart;
        menu.Zones.gravityEffect = Tint("Weightless", Palette.Cyan);
        menu.Fades.faderpanel = Fade("Fade", stays: 0.25f);
        // Runs from clear to black, the other way round from Fade, and without HidesAfterwards, so
        // the tween doesn't take the black away when it ends.
        menu.Fades.sceneLoadFade = new Element("Leaving") { new ElementTween(Motion.Alpha, 0, 1, 0.25f) }
            .On(new Skin(0, Palette.Black)).Fill().Hidden();
        menu.Views.finishedEventCinematicFade = Fade("Film fade", stays: 1);
        menu.Pause.renderTexturePanel = new FrozenFrame();
        menu.Wallet.topBarParent = Wallet(menu.Wallet);
        // EventScreens.InFront fills further fields of the menu while this tree is being built, so
        // nothing before it may rely on them.
        var drive = new SceneObject("UI")
        {
            menu, new SceneObject("Effects") { effects }, new SceneObject("Clicks") { clicks }, new SceneObject("Music") { music },
            menu.Zones.audioReverbZone,
            new Canvas
            {
                menu.Zones.gravityEffect, menu.Pause.renderTexturePanel, new DriveDisplay(menu, map, place), EventScreens.InFront(menu),
                pause, settings, chart,
                menu.Wallet.topBarParent, menu.Views.finishedEventCinematicFade, menu.Fades.faderpanel, menu.Fades.sceneLoadFade,
            },
        };
        foreach (var part in menu.Parts) drive.Add(part);
        drive.Add(new DriftNotes(menu.Scores));
        return drive;
    }

    static Element Wallet(MenuWallet wallet)
    {
        (wallet.cashLabel, wallet.diamondLabel) = (new Text("0", TextStyle.Amount), new Text("0", TextStyle.Amount));
        return new Row(28)
        {
            new Row(10) { new Icon("money", 34, Palette.Ochre), wallet.cashLabel }, new Row(10) { new Icon("diamond", 34, Palette.Sea), wallet.diamondLabel },
        }.On(Skin.Floating).Padded(30, 20).TopRight(64, 48).Hidden().Named("Wallet");
    }

    /// <summary>
    /// Black that clears in 0.35 seconds after the delay and then hides itself: with stays at 1 it
    /// is gone 1.35 seconds after the tween begins.
    /// </summary>
    static Element Fade(string name, float stays) => new Element(name)
    {
        new ElementTween(Motion.Alpha, 1, 0, 0.35f) { Delay = stays, HidesAfterwards = true },
    }.On(new Skin(0, Palette.Black)).Fill().Hidden();

    /// <summary>
    /// It fills the whole screen while the driving goes on, so it must not take touches.
    /// </summary>
    static Element Tint(string name, Colour colour) => new Element(name) { IsTouchable = false }.On(new Skin(0, colour.Fade(0.4f))).Fill().Hidden();

    /// <summary>
    /// Looks in the assets of the current world, which must exist before Build is called:
    /// "count_go" becomes "Sounds/count_go".
    /// </summary>
    static Sound One(string name) => World.Current.Assets.Get<Sound>("Sounds/" + name);
}
