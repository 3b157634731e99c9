/*
 * Checks buying a home, collecting its rent and asking the time, with the time service and the
 * calendar run by the test itself. The usual path is AnyPort for an address, a TimeService
 * listening there, Open for a stage with one door, then Enter, which clicks the door's mark and
 * waits until DateMaster has a time. The settings and the money are held by singletons, so Ask
 * hands over the settings once the stage exists and again after a restart. A service must be
 * listening before Enter is called, or the wait has nothing to end it. Further tests question the
 * service through RequestPrototype without a stage, and the last two play the Game scene at a
 * home's door and at the garage.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Game.Tests;

/// <summary>Homes pay by the clock of a service, which these tests run themselves.</summary>
public sealed class HomeTests
{
    /// <summary>
    /// Also the profile key under which the start of the running rent period is stored;
    /// RentIsDueWhenItsHourIsOver writes to it directly.
    /// </summary>
    const string Home = "Room under the Bells";     // 5,500, and 550 every hour

    static TimeSettings AnyPort()
    {
        // Port 0 lets the system pick a free port, which is known once the listener has started.
        // It is let go on return, so that a service can bind to it.
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        return new($"http://localhost:{((IPEndPoint)free.LocalEndpoint).Port}/getTime_1_0", "key");
    }

    static HeroStage Open(TimeSettings settings, Calendar? calendar = null)
    {
        var stage = new HeroStage(things: static () => [new("Door", position: new(40, 0, 0)) { new MarkForProperty { Home = Home } }],
            calendar: calendar);
        Ask(stage, settings);
        return stage;
    }

    static void Ask(HeroStage stage, TimeSettings settings)
    {
        // Set before time moves on, so that the frames of this half second already run with the
        // new settings.
        DataMaster.Instance.Settings = settings;
        stage.Play.Advance(0.5f);
    }

    static InteractivePanelContainer Enter(HeroStage stage)
    {
        stage.Play.Find<MarkForProperty>().MarckOnClick();
        // The reply comes through a real socket in real time while play time is simulated, hence
        // the very high limit.
        stage.Play.AdvanceUntil(static () => DateMaster.Instance.DateTimeNow != null, atMost: 100_000);
        stage.Play.Advance(0.1f);
        return InteractivePanelContainer.Instance!;
    }

    /// <summary>It only asked him to look at it again.</summary>
    [Fact]
    public void ItsDoorKnowsItsOwner()
    {
        var (calendar, settings) = (new Calendar(), AnyPort());
        // Service and stage share one calendar, so moving it moves both.
        using var service = new TimeService(settings, calendar);
        using var stage = Open(settings, calendar);
        (PlayerInfoManager.Money, stage.Player.Transform.Position) = (5600, new(40, 0, -2));
        Assert.Equal("Look at this home", Word());
        Enter(stage).Buy();
        stage.Play.Tap(Key.Escape);
        // The rent period starts with the purchase, so a full hour is left.
        Assert.Equal("Welcome home. Your rent comes in 60 min", Word());

        // Gives the first text that contains "home" after a space, or null if there is none. The
        // second that passes first lets the door's text follow what was just done.
        string? Word()
        {
            stage.Play.Advance(1);
            return stage.Play.FindAll<RooftopRedline.Engine.Ui.Text>().Find(static text => text.Value.Contains(" home", StringComparison.Ordinal))?.Value;
        }
    }

    /// <summary>Periods don't pile up, and the day's gifts and bargains come along.</summary>
    [Fact]
    public void AWeekBringsRentGiftsAndBargains()
    {
        var (calendar, settings) = (new Calendar(), AnyPort());
        using var service = new TimeService(settings, calendar);
        using var stage = Open(settings, calendar);
        PlayerInfoManager.Money = 5600;
        Enter(stage).Buy();
        Assert.Equal(100, PlayerInfoManager.Money);
        // The set holds one string of item numbers per choice of bargains, so its count tells how
        // many different choices the week brought.
        var (gifts, gems, bargains) = (0, 0, new HashSet<string>());
        for (int day = 1; day <= 7; day++)
        {
            // The calendar moves before the restart, so that the new start already finds the next
            // day.
            calendar.Now = calendar.Now.AddDays(1);
            stage.Play.Restart();
            Ask(stage, settings);
            // Money is noted twice a day, here before the gift is taken with Enter and again
            // before the rent, so that neither sum gets into the other.
            int before = PlayerInfoManager.Money;
            stage.Play.Advance(4);
            stage.Play.Tap(Key.Enter);
            (gifts, gems) = (gifts + PlayerInfoManager.Money - before, PlayerInfoManager.Gems);
            bargains.Add(string.Join(' ', ItemsManager.Instance.Items.Keys.Where(static number => SalesManager.GetSale(number) > 0)));
            before = PlayerInfoManager.Money;
            var home = Enter(stage);
            Assert.True(home.CheckedButton.IsShown);
            home.CheckedButton.Click();
            stage.Play.Advance(0.5f);
            // Twenty-four hours have gone by, yet one click pays a single 550 and hides the
            // button.
            Assert.Equal((550, false), (PlayerInfoManager.Money - before, home.CheckedButton.IsShown));
        }
        Assert.Equal((5000, 8), (gifts, gems));
        // At least six of the seven days must differ in what they offer.
        Assert.True(bargains.Count > 5);
    }

    /// <summary>
    /// With 59 of 60 minutes gone one minute is left, and with 61 the rent is due and the countdown
    /// stands at zero.
    /// </summary>
    [Theory]
    [InlineData(59, false, "0:1:0")]
    [InlineData(61, true, "0:0:0")]
    public void RentIsDueWhenItsHourIsOver(int minutes, bool isDue, string left)
    {
        var (calendar, settings) = (new Calendar(), AnyPort());
        using var service = new TimeService(settings, calendar);
        using var stage = Open(settings, calendar);
        DailyBonusesManager.SkipToday();
        // Handed over without a purchase, so no money is needed.
        ShopManager.Instance!.Give(stage.Play.Find<MarkForProperty>().GameItemProperty, onBuy: false);
        // Moves the start of the period back, as the text of a local time's binary form. It has to
        // be there before Enter opens the panel that counts from it.
        BaseProfile.StoreValue($"{calendar.Now.LocalDateTime.AddMinutes(-minutes).ToBinary()}", Home);
        var home = Enter(stage);
        Assert.Equal(isDue, home.CheckedButton.IsShown);
        // A second may pass before the panel is read, which turns 0:1:0 into 0:0:59.
        Assert.True(home.Remaining.Value == left || home.Remaining.Value == "0:0:59");
    }

    /// <summary>One can still buy; the rent waits.</summary>
    [Fact]
    public void NobodyPaysWhileTheTimeIsUnknown()
    {
        // Nothing listens on this port, so no time arrives. That is also why the mark is clicked
        // here directly: Enter would wait for one.
        using var stage = Open(AnyPort());
        PlayerInfoManager.Money = 4000;
        stage.Play.Find<MarkForProperty>().MarckOnClick();
        var home = InteractivePanelContainer.Instance!;
        home.BuyButton.Click();
        Assert.True(home.DontHaveMoneyPanel.IsShown);
        // 4,000 and 1,500 make exactly the price. No time passes before the next check, so the
        // change of money itself has to close the panel.
        PlayerInfoManager.Money += 1500;            // by an advert
        Assert.False(home.DontHaveMoneyPanel.IsShown);
        home.BuyButton.Click();
        // A second click must not charge again: 5,500 less 5,500 stays 0.
        home.BuyButton.Click();
        stage.Play.Advance(5);
        Assert.Equal((0, false, true), (PlayerInfoManager.Money, home.CheckedButton.IsShown, home.WaitingPanel.IsShown));
    }

    /// <summary>
    /// A time comes out when the status is 200, the code is 0 and the message is a number that fits
    /// into a date. The largest long doesn't fit, and must give null rather than throw, as must
    /// text that isn't JSON.
    /// </summary>
    [Theory]
    [InlineData(200, """{"code": 0, "message": 1767225600000}""", true)]
    [InlineData(500, """{"code": 0, "message": 1767225600000}""", false)]
    [InlineData(200, """{"code": 503, "message": 1767225600000}""", false)]
    [InlineData(200, """{"code": 0}""", false)]
    [InlineData(200, """{"code": 0, "message": 9223372036854775807}""", false)]
    [InlineData(200, "Welcome to our free network! Please log in.", false)]
    public async Task OnlyASoundReplyIsATime(int status, string reply, bool isTime)
    {
        var settings = AnyPort();
        // A listener's prefix has to end with a slash, so the last part of the path is cut off
        // behind it.
        using var server = new HttpListener { Prefixes = { settings.Url[..(settings.Url.LastIndexOf('/') + 1)] } };
        server.Start();
        // Not awaited yet: the reply is given further down by this same method, and awaiting here
        // would block it.
        var asked = RequestPrototype.Ask(settings);
        var call = await server.GetContextAsync();
        call.Response.StatusCode = status;
        call.Response.Close(Encoding.UTF8.GetBytes(reply), willBlock: true);
        Assert.Equal(isTime, await asked != null);
    }

    /// <summary>Another account's, perhaps.</summary>
    [Fact]
    public void AClockThatCantBeReadStopsNobody()
    {
        string memory = Path.GetTempFileName();
        // Opened without sharing, so the service can't get at its memory; the file vanishes when
        // this stream closes.
        using var held = new FileStream(memory, FileMode.Open, FileAccess.ReadWrite, FileShare.None, bufferSize: 1, FileOptions.DeleteOnClose);
        var calendar = new Calendar();
        using var service = new TimeService(AnyPort(), calendar, memory);
        Assert.InRange(service.Now, calendar.Now.ToUnixTimeMilliseconds(), calendar.Now.AddMinutes(1).ToUnixTimeMilliseconds());
    }

    /// <summary>Nor does a new start.</summary>
    [Fact]
    public async Task TurningTheClockBackDoesntTurnTheServiceBack()
    {
        string memory = Path.GetTempFileName();
        try
        {
            var (calendar, settings) = (new Calendar(), AnyPort());
            long told;
            using (var service = new TimeService(settings, calendar, memory))
            {
                // Once the service has told a time nine hours ahead, it must not fall behind it,
                // although the calendar then goes back by the same nine hours.
                calendar.Now = calendar.Now.AddHours(9);
                Assert.Equal(calendar.Now.LocalDateTime, await RequestPrototype.Ask(settings));
                calendar.Now = calendar.Now.AddHours(-9);
                Assert.True((told = service.Now) >= calendar.Now.AddHours(9).ToUnixTimeMilliseconds());
                Assert.Null(await RequestPrototype.Ask(settings with { Token = "wrong" }));
                Assert.NotNull(await RequestPrototype.Ask(settings));
            }
            // A new service on another port goes on from the same memory file, less than a minute
            // after the time last told.
            using (var next = new TimeService(AnyPort(), calendar, memory)) Assert.InRange(next.Now, told, told + 60_000);
            calendar.Now = calendar.Now.AddDays(-400);          // it was a year ahead, and has been put right
            using var right = new TimeService(AnyPort(), calendar, memory);
            // A lead of nine hours was kept, but one of more than 400 days is dropped, and the
            // service follows the calendar again.
            Assert.InRange(right.Now, 0, calendar.Now.AddMinutes(1).ToUnixTimeMilliseconds());
        }
        finally
        {
            File.Delete(memory);
        }
    }

    [Fact]
    public void WhoStandsBeforeAHomeLooksAtItWithoutTheMap()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        // Tells whether an active element of an object named Home waits for the key E, which is
        // the sign that a door can be used.
        bool Rings() => play.World.FindAll<RooftopRedline.Engine.Ui.Element>()
            .Exists(static element => element is { IsActive: true, Object.Name: "Home", Key: Key.E });
        Assert.False(Rings());
        var home = play.FindAll<MarkForProperty>()[0];
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(home.Transform);
        play.Advance(0.5f);
        play.Tap(Key.E);
        play.Advance(0.5f);
        Assert.Equal((home, true), (InteractivePanelContainer.Instance!.CurrentProperty, GameplayUtils.OnPause));
        Assert.Same(InteractivePanelContainer.Instance.BuyButton, play.World.Screen.Focused);           // Enter buys, as its sign says
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        Assert.Equal((null, false), (InteractivePanelContainer.Instance!.CurrentProperty, GameplayUtils.OnPause));
        // He still stands at the door, so the sign has to return once the panel is closed.
        Assert.True(Rings());
    }

    [Fact]
    public void BeforeHisGarageHeChoosesWhatStandsThere()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var garage = play.Find<GarageManager>().Transform;
        // Six to the garage's right and turned like it. It is an object because its transform is
        // what the teleport is given.
        var aside = play.World.Add(new SceneObject("Aside", garage.Position + garage.Right * 6, garage.Angles));
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(aside.Transform);
        play.Advance(0.5f);
        play.Tap(Key.E);
        play.Advance(0.5f);
        Assert.Equal(ItemsTypes.Vehicle, ShopManager.Instance!.CurrentSelectedItem!.GameItem.Type);
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        Assert.False(GameplayUtils.OnPause);
    }
}
