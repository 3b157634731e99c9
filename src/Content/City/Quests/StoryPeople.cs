using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>
/// Those of whom the story tells stand where one gets to know them, and look at the hero when he comes near. Nobody can hurt them, and they are in
/// nobody's way: they step aside when he drives up to them.
/// </summary>
sealed class StoryPeople : Component
{
    const float Reach = 90, Farewell = 110;         // metres
    const float Notice = 7, Earshot = 11;           // metres
    const float Turning = 4, Stepping = 6;          // a second
    const float Clearance = 2;                      // metres that they leave to his car
    const float Period = 0.5f;                      // seconds
    const float Ducks = 0.7f, Forgives = 4, Dodge = 0.9f;           // seconds, and metres from whoever strikes at them

    static readonly PerWorld<StoryPeople?> instance = new();

    readonly List<(string Name, Vector4 Place, string? Quest, SceneObject? Body)> posts = [];

    string? ducker, rider;
    double struckAt, ducksUntil = double.NegativeInfinity;

    protected override void Created() => instance.Value = this;

    protected override void Started()
    {
        foreach (var (name, speaker) in Speakers.All)
        {
            foreach (float[] place in speaker.Stands ?? []) posts.Add((name, new(place), null, null));
            foreach (var (quest, places) in speaker.Visits ?? [])
                foreach (float[] place in places) posts.Add((name, new(place), quest, null));
            if (speaker is { Stands: null, Visits: null }) continue;
            World.Assets.ReadAhead<Mesh>(ModelOf(name));
        }
        Every(Period, Arrange, first: 0);
    }

    /// <summary>Whoever bears this name and is near enough to talk to.</summary>
    public static SceneObject? Beside(string name, Vector3 here)
    {
        foreach (var (who, place, _, body) in instance.Living?.posts ?? [])
            if (who == name && body is { IsOn: true } && Vector3.Distance(place.AsVector3(), here) < Earshot) return body;
        return null;
    }

    /// <summary>Adds those who stand there now.</summary>
    public static void Gather(List<SceneObject> present)
    {
        foreach (var (_, _, _, body) in instance.Living?.posts ?? [])
            if (body is { IsOn: true }) present.Add(body);
    }

    /// <summary>Whether people of the street may meet there: nobody who steps aside there stands in somebody's lap.</summary>
    public static bool LeaveFree(Gathering gathering)
    {
        const float room = 2.5f;                    // metres
        foreach (var (_, speaker) in Speakers.All)
            foreach (float[] place in (speaker.Stands ?? []).Concat((speaker.Visits ?? []).Values.SelectMany(static places => places)))
                if (Array.Exists(gathering.Spots, spot => Vector3.Distance(spot.Place, new Vector3(place)) < room)) return false;
        return true;
    }

    void Arrange()
    {
        var here = PlayerInteractionsManager.Instance.GetPlayerPosition();
        for (int i = 0; i < posts.Count; i++)
        {
            var (name, place, quest, body) = posts[i];
            float away = Vector3.Distance(place.AsVector3(), here);
            bool comes = away < Reach && IsExpected(quest);
            if (body == null && comes) posts[i] = (name, place, quest, body = World.Add(Build(name, place)));
            body?.IsOn = name != rider && (comes || body.IsOn && away < Farewell);     // nobody vanishes with his last word
        }
    }

    static string? Rider => (GameEventManager.Instance.MarkedQwest?.currentTask as VehiclePointTask)?.Rider;

    static bool IsExpected(string? quest) => quest == null || GameEventManager.Instance.Runs(quest);

    static string ModelOf(string name) => "People/" + Speakers.Find(name)!.Model;

    static SceneObject Build(string name, Vector4 place)
    {
        const float radius = 0.3f, height = 1.8f;   // metres, of somebody of the usual size
        var bones = Townspeople.Bones(Speakers.Find(name)!.Model!);
        float size = bones.Transform.LocalScale.Y;
        return new(name, place.AsVector3(), new(0, place.W, 0), layer: Layers.Character)
        {
            new CapsuleCollider(radius, height * size) { Centre = new(0, height * size / 2, 0) },
            new IgnoreCollision(),
            new Animator(Townspeople.Skeleton, StreetGraph.Value) { MovesBody = false },
            new MovingModel(ModelOf(name)),
            bones,
        };
    }

    protected override void Frame()
    {
        if (rider != Rider)
        {
            rider = Rider;
            Arrange();                                  // he has something to say as soon as he has climbed out
        }
        var riding = PlayerInteractionsManager.Instance;
        var (here, car) = (riding.GetPlayerPosition(), riding.inVehicle ? riding.LastDrivableVehicle : null);
        bool strikes = car == null && HasStruck();
        foreach (var (name, place, _, body) in posts)
        {
            if (body is not { IsOn: true }) continue;
            if (strikes && IsBefore(riding.Player.Transform, body.Transform.Position)) Duck(name);
            body.Get<Collider>().IsOn = car == null;
            StepAside(name, body.Transform, place.AsVector3(), car);
            var way = (here - place.AsVector3()).Level;
            float heading = way.Length() is > 0.5f and < Notice ? Angles.Heading(way) : place.W;
            float turned = Angles.Heading(body.Transform.Forward);
            float aside = Angles.Between(turned, heading);
            if (MathF.Abs(aside) > 1) body.Transform.Angles = new(0, turned + aside * Clock.Share(Turning), 0);
        }
    }

    bool HasStruck()
    {
        double last = PlayerManager.Instance.WeaponController.CurrentWeapon?.lastAttackTime ?? 0;
        bool isNew = last > struckAt;
        struckAt = Math.Max(struckAt, last);
        return isNew;
    }

    static bool IsBefore(Transform hero, Vector3 place)
    {
        const float arm = 2.2f, beside = 0.4f;      // metres, with a bat; of the way ahead
        var way = (place - hero.Position).Level;
        return way.Length() < arm && Vector3.Dot(way.Normalized, hero.Forward) > beside;
    }

    /// <summary>The story needs them, so no blow meets them, and somebody says why.</summary>
    void Duck(string name)
    {
        if (Clock.GameTime > ducksUntil + Forgives)
            InGameLogManager.Instance.RegisterNewMessage(MessageType.Collect, ducker == name ? $"{name} ducks again. Neighbours do" : $"{name} ducks. Years of practice");
        (ducker, ducksUntil) = (name, Clock.GameTime + Ducks);
    }

    void StepAside(string name, Transform body, Vector3 post, DrivableVehicle? car)
    {
        float room = car == null ? Clearance : MathF.Min(Clearance, car.DistanceFrom(post));
        var goal = post + (room < Clearance ? (post - car!.Transform.Position).Level.Normalized * (Clearance - room) : Vector3.Zero);
        if (name == ducker && Clock.GameTime < ducksUntil) goal += (post - PlayerInteractionsManager.Instance.GetPlayerPosition()).Level.Normalized * Dodge;
        if (body.Position != goal) body.Position = Blend.Linear(body.Position, goal, Clock.Share(Stepping));
    }
}
