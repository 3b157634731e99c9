/*
 * Shows a row of stars that CurrentRelationsView colours by the relation value. It stays off until
 * Started has given it a manager, and then follows the change event.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How many police cars are on their way.</summary>
sealed class WantedStars : Row
{
    const int Most = 5;

    readonly CurrentRelationsView view;

    public WantedStars() : base(8)
    {
        var stars = Enumerable.Range(1, Most).Select(static _ => new Icon("star", 26)).ToArray();
        Add(stars);
        // Each star has a threshold one weight lower: the first at 0.01 - weight, the fifth at
        // 0.01 - 5 × weight.
        view = new()
        {
            IsOn = false,                   // until there is somebody to ask
            m_RelationViews = [.. stars.Select(static (star, i)
                => new CurrentRelationsView.RelationImage(star, 0.01f - PlayerRelations.OneStarWeight * (i + 1), Palette.Amber))],
        };
        Add(view);
    }

    protected override void Started()
    {
        // Must be set before the view goes on.
        view.m_RelationManager = FactionsManager.Instance.m_RelationManager;
        view.IsOn = true;
        Add(new GameEventListener { Event = FactionsManager.Instance.m_RelationChangeEvent, Response = view.UpdateValues });
    }
}
