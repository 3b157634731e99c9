using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>Who waits in a hall, who sits in the train, and who gets out of it. They are only there to be seen.</summary>
static class Passengers
{
    const float Seat = 1.02f;               // metres from the middle of the train to those who sit with their backs to the tunnel's wall
    const float Floor = 1;                  // of the train

    static readonly (string Look, Vector3 Place, float Yaw, Pastime Pastime)[] waiting =
    [
        ("businessman", new(1.9f, 0, -4.6f), 265, Pastime.Phone), ("student", new(2.3f, 0, 1.6f), 280, Pastime.Message),
        ("grandmother", new(3.3f, 0, -2.4f), 250, Pastime.Listen), ("artist", new(3.9f, 0, -3.3f), 20, Pastime.Talk),
        ("tourist", new(2.1f, 0, 7.8f), 300, Pastime.Stand), ("skater", new(2.4f, 0, -9.5f), 290, Pastime.Listen),
    ];

    static readonly (string Look, float Along)[] sitting = [("office_woman", -5.3f), ("builder", -10.7f), ("waiter", 7.2f), ("grandfather", 2.2f)];

    public static IEnumerable<SceneObject> OnPlatform()
        => waiting.Select(static person => Build(person.Look, person.Place, person.Yaw, person.Pastime));

    public static IEnumerable<SceneObject> OnSeats()
        => sitting.Select(static person => Build(person.Look, new(-Seat, Floor, person.Along), 90, Pastime.Sit));

    /// <summary>The hero's double stands behind a door until it opens.</summary>
    public static SceneObject Leaving()
    {
        var hero = Build("hero", default, 90, Pastime.Stand);
        hero.Add(Wardrobe.For(hero.Get<MovingModel>(), hero.Child("metarig")!));
        return hero;
    }

    /// <summary>He comes as he went down: in his clothes, or as whoever he is just now. No robot fits through that door, so it is himself who does.</summary>
    public static void Dress(SceneObject leaving)
    {
        var (now, usual) = (PlayerManager.Instance.Player, PlayerManager.Instance.DefaulPlayer);
        var (hero, clothes) = ((now.IsTransformer ? usual : now).Object, leaving.Get<StuffHelper>());
        StuffManager.UpdateAllAccesories(clothes, hero.Get<StuffHelper>() == PlayerManager.Instance.DefaultStuffHelper ? PlayerStoreProfile.CurrentLoadout : new());
        leaving.Get<MovingModel>().Mesh = hero.Get<MovingModel>().Mesh;
        leaving.Child("metarig")!.Transform.LocalScale = hero.Child("metarig")!.Transform.LocalScale;
    }

    static SceneObject Build(string look, Vector3 place, float yaw, Pastime pastime)
    {
        var person = Townspeople.Figure(look);
        person.Transform.Place(place, Rotations.About(Vector3.UnitY, yaw));
        person.Get<Animator>()[Parameter.Id("Pastime")] = (int)pastime;
        person.Add(new Settled { Pastime = pastime });
        return person;
    }

    /// <summary>Has done so for a while already when somebody looks.</summary>
    sealed class Settled : Component
    {
        public Pastime Pastime;

        protected override void Enabled() => After(0, () => Object.Get<Animator>().Play(Pastime.ToString()));
    }
}
