namespace RooftopRedline.Content;

/// <summary>People whom the hero can be for some minutes. They have skills of their own.</summary>
public static class StandIns
{
    static readonly Template grandmotherLying = HeroRagdoll.Of("grandmother"), statueLying = Bronze("Statue lying", HeroRagdoll.Of("grandfather"));

    /// <summary>She ran these roofs before he did, and still does, faster than he.</summary>
    public static readonly Template Grandmother = new("HeroGrandmother", static () =>
    {
        var hero = HeroTemplate.Build("grandmother", grandmotherLying);
        var moves = hero.Get<AnimationController>();
        (moves.useRope, moves.EnableClimbWalls, moves.useSuperheroLandings) = (true, true, true);
        hero.Add(new Entrance());
        (moves.animSpeedMultiplier, moves.airSpeed, moves.ClimbingSpeed) = (1.3f, 9, 2.8f);
        return hero;
    });

    /// <summary>Slow, and nothing pushes him over.</summary>
    public static readonly Template Statue = Bronze("HeroStatue", new("Statue", static () =>
    {
        var hero = HeroTemplate.Build("grandfather", statueLying);
        var (moves, body) = (hero.Get<AnimationController>(), hero.Get<Player>());
        moves.moveSpeedMultiplier = 0.75f;
        hero.Add(new Entrance());
        (body.RDFullInvul, body.HitEffect, body.stats) = (true, HitEffectType.Sparks, HeroStats.Build(toughness: 5));
        return hero;
    }));

    public static Template Bronze(string name, Template person) => new(name, () =>
    {
        var made = person.Build();
        made.Get<MovingModel>().Tint = Colour.FromHex(0x8A6A3C);
        return made;
    });
}
