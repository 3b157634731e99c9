using Game.Mission.Boss.AI;

namespace RooftopRedline.Content;

static class BossMinds
{
    static readonly PerWorld<SelectPlayerTransformDecision> knowsHero = new(static () => new());

    /// <summary>By this all bosses know who the hero is. He tells it when he comes.</summary>
    public static SelectPlayerTransformDecision KnowsHero => knowsHero.Value;
}
