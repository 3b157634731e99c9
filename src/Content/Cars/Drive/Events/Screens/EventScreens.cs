using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All that events show. Some of it belongs to the display of the drive, some lies in front of it.</summary>
static class EventScreens
{
    /// <summary>Hidden together with the display.</summary>
    public static Element OnDisplay(MenuController menu) => new Element("Events")
    {
        new TimeTrialBoard(menu), new ParkourBoard(menu), new StreetShowBoard(menu), new DriftBoard(menu),
        new Countdown(menu.Start), new StartKeys(() => menu.Start.starterWaitParent.IsShown).Bottom(30), Later(menu.Offer),
    }.InReach();

    /// <summary>Where the offer was.</summary>
    static Element Later(RingOffer offer)
        => offer.laterParent = new Row(14) { (offer.laterLabel = new Text("", TextStyle.Strong)), new KeyCap(Key.Enter) }
            .On(Skin.Glass).Padded(18, 10).Clickable(offer.LookAgain, Key.Enter).TopLeft(0, NextEvent.Below).Hidden().Named("Later");

    public static Element[] InFront(MenuController menu)
    {
        menu.Offer.eventTriggerParent = new Element("Event") { new EventOffer(menu), new StakesPage(menu) }.Fill().Hidden();
        menu.SpeedCameras.flash = new Element("Flash") { new ElementTween(Motion.Alpha, 0.35f, 0, 0.5f) { HidesAfterwards = true } }
            .On(new Skin(0, Palette.Pure)).Fill().Hidden();
        return
        [
            menu.Offer.eventTriggerParent, new EventEnd(menu), new SpeedPhoto(menu), new LeagueCard(menu), menu.SpeedCameras.flash,
            .. Covers(menu.Fades, menu.Start),
        ];
    }

    /// <summary>Nobody presses what is about to change.</summary>
    static Element[] Covers(DriveFades fades, EventStart start)
    {
        fades.faderEvent = new Blackout("Event fade", begins: 0.85f, stays: 0.1f);      // when the course is laid out
        fades.flashEventContinue = new Blackout("Continue fade", begins: 0, stays: 0.1f);
        fades.faderstart = new Blackout("Start fade", begins: 0, stays: 0.6f);
        start.eventLoadingParent = new Element("Loading").Hidden();
        fades.freeModeStart = new Row { new Text("", TextStyle.Heading) }.Hidden();
        return [fades.faderEvent, fades.flashEventContinue, fades.faderstart, start.eventLoadingParent, fades.freeModeStart];
    }
}
