using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The first thing one sees: the name of the game, hero and car, and what one can do.</summary>
public sealed class FrontScreen : Panel
{
    const int Newcomer = 60;                // minutes in which the city itself is gift enough

    readonly Button video = new("Watch, get 2,000", FreeMoney.RewardVideo, "advert");
    readonly Row gifts = new(18);

    public FrontScreen(Action play, Action settings, UIMenu menu, RatePack pack) : base("Front")
    {
        this.Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(new MenuSheet(
            new Menu { { "Play", play }, { "New game", menu.StartNewGame }, { "Settings", settings }, { "Quit", menu.CloseApplication } },
            new Hints { { Key.Enter, "Choose" } }));
        pack.Rate = new Button("Rate us, get 2,000", pack.RateUS, "star");
        Add(new Wallet(onGlass: true).In(Palette.Pure).TopRight(64, 64));
        gifts.Add(pack.Rate, video);
        Add(gifts.BottomRight(64, 64));
    }

    protected override void Frame()
    {
        gifts.IsShown = PlayerInfoManager.TotalTimeInGame >= Newcomer;
        video.IsShown = Adverts.Service is { IsRewardedVideoAvailable: true };
    }
}
