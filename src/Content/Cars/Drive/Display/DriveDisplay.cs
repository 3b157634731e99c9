/*
 * Puts together all that lies over the road while driving, and on the way fills the fields of the
 * menu's parts (Hud, Start, Controls, Damage, Options) with the elements they work with. The
 * constructor builds the two upper corners and the dial first, then the middle, the warnings and
 * the event screens. Status and Message build their pieces and store them in the menu as they go.
 * After that little happens here: the menu's parts act on the stored elements, and the reminders
 * ask their conditions, such as IsBeforeCorner.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What one sees over the road. The middle of the picture belongs to the game.</summary>
sealed class DriveDisplay : Element
{
    const float Fast = 40;                  // kilometres per hour, from which on one may read
    const float TitleLasts = 4;             // seconds
    /// <summary>
    /// The limits are strict: at 50 km/h, 40 m before an active gate that faces 70 degrees aside,
    /// the handbrake is worth a word; at exactly 40 km/h or 60 degrees it is not.
    /// </summary>
    const float Near = 60, Sharp = 60;      // metres, and degrees, of a corner that the handbrake helps round

    public DriveDisplay(MenuController menu, DriveMap here, DrivePlace place) : base("Display")
    {
        menu.Hud.gamePlayParent = this;
        this.Fill().In(Palette.Pure);
        // One NextEvent serves two: it stands below the map, and CornerSign reads Direction and
        // Away from it. So it has to exist before the middle is built.
        var next = new NextEvent(menu, hasFields: here.IsOpen);
        var (map, status) = (Corner(0, 1, new SmallMap(menu.Pause.OpenMap).TopLeft(0, 0), next.TopLeft(0, SmallMap.Size + 10)), Corner(1, 1, Status(menu, place)));
        var dial = new DriveDial(menu).BottomRight(8, -16);
        // These three are scaled as wholes, so whatever should follow the chosen size of the
        // display has to lie in one of them.
        menu.Options.guiScalePivots = [map, status, dial];
        Add(new Shade(0.34f, 0.24f, 0.4f, 0.24f));
        Add(new Element("Corners") { map, status, dial, new DrivingControls(menu.Controls) }.InReach());
        Add(new Element("Middle")
        {
            new ScoreBoard(menu), Message(menu.Hud), new CornerSign(menu, next).Top(48), new EdgeWord(228),
            new OneAtATime
            {
                new Reminders(static () => true, DriveSteps.MovingRoad, DriveSteps.Handbrake(() => IsBeforeCorner(menu.Gates)),
                    DriveSteps.WayOut(() => menu.Rescue.IsStuck && !menu.Parkour.returnParkourAdvisorParent.IsShown && !menu.Hud.NamesWayBack), DriveSteps.NitroNow).Bottom(0),
                new DriveSteps(menu).Bottom(0),
            }.Bottom(30),
        }.InReach());
        // The row's own action is empty, for F as for a click; what mending there is comes from
        // the RepairButton that is added to it.
        menu.Damage.crashedWarningParent = new Row(14)
        {
            new Icon("wrench", 30), new Text("The engine smokes. Mend it", TextStyle.Strong), new KeyCap(Key.F),
        }.On(new Skin(Skin.Strip, Palette.Red)).Padded(22, 12).Clickable(static () => { }, Key.F).Bottom(162).Hidden().Named("Smoke");
        menu.Damage.crashedWarningParent.Add(new RepairButton());
        Add(new Element("Warnings") { menu.Damage.crashedWarningParent }.InReach());
        Add(EventScreens.OnDisplay(menu));
        // It has no size and so can't be touched: it is there only to carry the key.
        Add(new Element("Photograph").Sized(0).Clickable(static () => GameplayUtils.PerformScreenshot(2), Key.F12));
    }

    /// <summary>The next gate is near and faces another way.</summary>
    static bool IsBeforeCorner(RunGates gates)
        => TheManager.kerv_controller is { speed: > Fast } car && gates.checkpointCollider is { IsActive: true, Transform: var gate }
            && Vector3.Distance(gate.Position, car.Transform.Position) < Near && Angles.Between(gate.Forward, car.Transform.Forward) > Sharp;

    /// <summary>Grows and shrinks about its corner of the screen.</summary>
    static Element Corner(float across, float up, params ReadOnlySpan<Element> parts)
    {
        // Pinned by the same corner of the screen it belongs to, 0 and 1 for the upper left, 1 and
        // 1 for the upper right, so that scaling doesn't pull it from the edge.
        var corner = new Element("Corner").Sized(900, 700).Pin(across, up, 0, 0);
        corner.Add(parts);
        return corner;
    }

    static Element Status(MenuController menu, DrivePlace place)
    {
        menu.Controls.headLightButton = new GlassTool("Lights", "lights", menu.Controls.HeadLightsButton, Key.L);
        menu.Start.openMarketButton = new GlassTool("Market", "cart", menu.Market.OpenMarket, Key.B);
        // The same element under two names: whoever hides the one hides the other. It goes into
        // the row below just once, as freeroamParent.
        menu.Hud.freeroamParent = menu.Start.openMarketButton;
        menu.Start.currentDashboardTitleLabel = new Text("", TextStyle.SmallStrong);
        // Only the inner row with the title fades, from 4 to 4.4 seconds after its tween begins.
        // The button to leave stands beside it and stays.
        menu.Start.leaveEventButton = new Row(12)
        {
            new Row { menu.Start.currentDashboardTitleLabel, new ElementTween(Motion.CrossAlpha, 1, 0, 0.4f) { Delay = TitleLasts } }
                .Aligned(0.5f, 0.5f).On(Skin.Glass).Padded(20, 0).High(68),
            new GlassTool("Leave", "close", menu.Pause.PauseGame, Key.X),
        }.Hidden().Named("Run");
        menu.Start.restartCarButton = new GlassTool("Reset", "reset", menu.Rescue.ResetOrReturn, Key.R);
        var view = new GlassTool("View", "camera", menu.Views.NextView, Key.C);
        // Pause and the button to leave aren't among these, so what is done to all of them leaves
        // those two as they are.
        menu.Start.allGamePlayButtons = [view, menu.Start.restartCarButton, menu.Controls.headLightButton, menu.Start.openMarketButton];
        return new Column(0)
        {
            new Row(14)
            {
                new GlassTool("Pause", "pause", menu.Pause.PauseGame) { new BackButton() }, new DriveWallet().On(Skin.Glass).Padded(26, 0).High(68),
            },
            new Space(21), new Row(12)
            {
                view, menu.Start.restartCarButton, menu.Controls.headLightButton,
                menu.Hud.freeroamParent, menu.Start.leaveEventButton,
            }.Aligned(1, 0),
            new Space(32), new Column(14)
            {
                RoadSigns.LockedMap(menu.Signposts), RoadSigns.Shop(menu.Signposts),
                CameraNotes.Info(menu.SpeedCameras), CameraNotes.TooSlow(menu.SpeedCameras),
            }.Aligned(0, 1), new Space(14), new FoundThings(menu, place),
        }.Aligned(0, 1).TopRight(0, -5);
    }

    static Element Message(DriveHud hud)
    {
        hud.messageLabel = new Text("", TextStyle.Strong) { IsParagraph = true, Side = 0.5f };
        hud.messageKey = new KeyCap(Key.R).Hidden();
        // Pivot and parent are one row, so moving the one moves what the other shows or hides.
        hud.messagePivot = hud.messageParent = new Row(14) { hud.messageLabel, hud.messageKey, new ElementTween(Motion.Up, 20, 0, 0.3f) }
            .On(Skin.Glass).Padded(26, 14).Top(230).Hidden().Named("Message");
        return hud.messageParent;
    }
}
