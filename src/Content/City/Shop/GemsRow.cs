using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>One way to gems: a picture of them with the sign of the way, what it brings, and the button. While it can't be had it says so.</summary>
sealed class GemsRow : Row
{
    static readonly PresentationConfig coming = new(new((0, 0), (0.4f, 0.8f), (1, 1)), animationSpeed: 4, MoveAxis.X, deltaPosition: 50);

    const float Face = 84, Badge = 40;

    readonly Text reward = new("", TextStyle.Strong, Palette.Sea), count = new("", TextStyle.SmallStrong);

    public GemsRow(string sign, string words, string act, string wait = "The projector needs a rest.") : base(22)
    {
        var icon = new Icon(sign, 24, Palette.Pure);
        var picture = new Element("Picture")
        {
            new DrawnSign("gems", Face, Palette.Mint), new Element("Way") { icon.Centre() }.On(Skin.Tag).Sized(Badge).BottomRight(-10, -6),
        }.Sized(Face);
        var button = new Button(act).Named("Get");
        var (now, later) = (new Text(words, TextStyle.Small, Palette.AsphaltLight), new Text(wait, TextStyle.Small, Palette.AsphaltLight).Hidden());
        Add(picture, new Column(2) { new Row(14) { reward, count }, now, later }.Growing(), button);
        var presenter = new PresentationUIComponent { m_Config = coming };
        Add(presenter);
        Add(View = new InAppView
        {
            m_CountLabel = reward, m_Icon = icon, m_BuyButton = button, m_Presenter = presenter, m_ActiveWrapper = now, m_UnactiveWrapper = later,
        });
        this.On(Skin.Card).Padded(28, 14);
    }

    public InAppView View { get; }

    /// <summary>It pays only after so many.</summary>
    public void CountFilms(string key, int films, int reward)
    {
        (View.datasavestring, View.Requiredamount, View.RewardAmount) = (key, films, reward);
        (View.Rewardamounteext, View.Requiredamounttext) = (this.reward, count);
    }
}
