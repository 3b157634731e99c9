/*
 * Builds one row of the gems list and hands its labels, icon, button and entrance presenter to an
 * InAppView, which is published through View. The constructor wires what the row needs at once.
 * CountFilms is a second step, called just for a row that pays after a number of films.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>One way to gems, what it brings, and the button. It is there while it can be had.</summary>
sealed class GemsRow : Row
{
    static readonly PresentationConfig coming = new(new((0, 0), (0.4f, 0.8f), (1, 1)), animationSpeed: 4, MoveAxis.X, deltaPosition: 50);

    /// <summary>
    /// The view first gets reward as its m_CountLabel. The count label goes to it only in
    /// CountFilms, so without that call it stays empty.
    /// </summary>
    readonly Text reward = new("", TextStyle.SmallStrong, Palette.Sea), count = new("", TextStyle.Small, Palette.AsphaltLight);

    public GemsRow(string sign, string words, string act) : base(22)
    {
        var (icon, button) = (new Icon(sign, 44, Palette.AsphaltLight), new Button(act).Named("Get"));
        Add(icon, new Column(2) { new Text(words, TextStyle.Strong), new Row(14) { reward, count } }.Growing(), button);
        var presenter = new PresentationUIComponent { m_Config = coming };
        Add(presenter);
        Add(View = new InAppView
        {
            m_CountLabel = reward, m_Icon = icon, m_BuyButton = button, m_Presenter = presenter,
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
