using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Shows how the hero stands with somebody: the worse, the more pictures light up.</summary>
public sealed class CurrentRelationsView : Component
{
    /// <param name="relation">Lit while he stands worse than this.</param>
    public readonly record struct RelationImage(Element image, float relation, Colour color);

    public RelationManager m_RelationManager = null!;
    public Faction m_ObservedFaction = Faction.Police;
    public Colour m_NormalColor = new(1, 1, 1, 0.25f);
    public RelationImage[] m_RelationViews = [];

    protected override void Enabled() => UpdateValues();

    public void UpdateValues()
    {
        float relation = m_RelationManager.GetPlayerRelations(m_ObservedFaction).RelationValue;
        foreach (var view in m_RelationViews) view.image.Ink = view.relation > relation ? view.color : m_NormalColor;
    }
}
