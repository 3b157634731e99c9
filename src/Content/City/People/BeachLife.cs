namespace RooftopRedline.Content;

/// <summary>What people do at the beach besides lying there: they play ball, and stand in the shallow water for a talk.</summary>
static class BeachLife
{
    const float Apart = 2.6f;               // metres from the middle of a game to each player

    /// <summary>Free sand, and water up to the hips: from the chest on they would have to swim. W is a direction in degrees.</summary>
    static readonly Vector4[] games =
    [
        new(-201, 1.6f, -248, 60), new(-228, 1.6f, -222, 130), new(-245, 1.6f, -203, 20), new(-278, 1.5f, -161, 95),
        new(-241, 0.3f, -259, 45), new(-297, 0.3f, -194, 110), new(-136, 1.4f, -289, 75),
    ], shallows =
    [
        new(-297, 0, -226, 30), new(-285, 0, -240, 100), new(-272, 0, -253, 60), new(-304, 0, -204, 90), new(-258, 0, -267, 10),
        new(-241, 0, -284, 130),
    ];

    public static readonly string[] Names = ["Swimmer", "LifeGuard", "SunWorshipper", "EarlyBather", "WinterBather"];

    public static PrefabDistribution Bathers => CityPeople.Of(Names);

    public static Gathering[] Gather()
    {
        Gathering[] all =
        [
            .. games.Select(static place => Gatherings.Around(place.AsVector3(), place.W, (0, -Apart, 0, Pastime.PlayBall), (0, Apart, 180, Pastime.PlayBall))),
            .. shallows.Select(static place => Gatherings.Around(place.AsVector3(), place.W, (-0.7f, 0, 80, Pastime.Talk), (0.7f, 0.2f, -80, Pastime.Listen))),
        ];
        foreach (var gathering in all) (gathering.Guests, gathering.Stays, gathering.IsByDay) = (Bathers, true, true);
        return all;
    }

    public static IEnumerable<SceneObject> Balls(Gathering[] beach)
        => from game in beach
           where game.Spots[0].Pastime == Pastime.PlayBall
           select new SceneObject("Beach ball", (game.Spots[0].Place + game.Spots[1].Place) / 2, layer: Layers.SmallDynamic)
           {
               new CityObject(), new MovingModel("Pickups/quest_Ball"), new BeachBall { Game = game },
           };
}
