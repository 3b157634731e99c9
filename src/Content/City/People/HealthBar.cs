using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How much is left of somebody whom the hero fights.</summary>
static class HealthBar
{
    const float Length = 0.5f, Height = 0.05f, Rim = 0.015f, Letters = 0.12f;       // metres
    const float Strong = 125;               // who has more than this gets a number, for his bar moves little with each blow

    /// <summary>Hangs it over a body, and tells it about this health. Whoever only runs away has none, unless a job is about him.</summary>
    public static void Add(SceneObject body, Person person, CharacterStat health)
    {
        var fill = new SceneObject("Fill", position: new(-Length / 2, 0, -0.01f))
        {
            new SceneObject("Bar", position: new(Length / 2, 0, 0))
            {
                new WorldSprite { Spot = Spot.Plain, Size = new(Length, Height), Colour = Palette.Red, SortingOrder = 1 },
            },
        };
        var ground = new SceneObject("Ground")
        {
            new WorldSprite { Spot = Spot.Plain, Size = new(Length + Rim * 2, Height + Rim * 2), Colour = Palette.Black.Fade(0.7f) },
        };
        var words = new SceneObject("Words", position: new(0, Letters * 0.9f, -0.01f));
        var bar = new WorldStatBar
        {
            Children = [ground, fill, words], SpriteFrontTrf = fill.Transform, Head = body.Bone("head").Transform,
            Counts = () => person.Temper != ActionType.Coward || GameEventManager.SetsHimAgainst(person.Faction),
        };
        if (health.Max > Strong)
        {
            words.Add(new WorldSprite { Spot = Spot.Plain, Size = new(Length + Rim * 2, Letters), Colour = Palette.Black.Fade(0.7f) });
            words.Add(bar.TextMesh = new WorldText { Height = Letters, Colour = Palette.Pure, SortingOrder = 1 });
        }
        body.Add(new SceneObject("Health") { bar, ground, fill, words });
        health.StatDisplay = bar;
    }
}
