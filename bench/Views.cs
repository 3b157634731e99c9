/*
 * Loads the city without traffic and measures in two parts how often the camera gives a bad
 * picture. First the hero stands with his back to doors all over the city; then he sits in
 * vehicles in a yard high above it, close to one wall or in a corner. Share turns the view once
 * round and asks IsBad about each picture. All methods use the static world, which Print has to
 * set first.
 */
using Game.Character;
using Game.GlobalComponent;
using Game.Character.CharacterController;
using Game.Traffic;
using Game.Vehicle;
using RooftopRedline.Content;

namespace RooftopRedline.Bench;

/// <summary>
/// How often the camera fails: the view turns once round somebody with his back to a wall, and a picture is bad if less than half of whom one plays
/// is seen, or if a third of it is full of something less than half as far away.
/// </summary>
static class Views
{
    const int Doors = 30, Turn = 12, PicturesPerSecond = 60;
    const int Columns = 12, Rows = 8;
    /// <summary>
    /// Close enough that the camera has no room behind him.
    /// </summary>
    const float Beside = 0.6f;              // metres from his middle to the wall

    static readonly Vector3[] body = [new(0, 1.65f, 0), new(0.2f, 1.4f, 0), new(-0.2f, 1.4f, 0), new(0, 1.1f, 0), new(0, 0.8f, 0), new(0, 0.4f, 0)];

    static World world = null!;
    static readonly Hit[] hits = new Hit[8];

    static Camera Eye => CameraManager.Instance.CorvaneCamera!;

    public static void Print()
    {
        world = new World(GameWorld.Surroundings() with { Seed = 1 });
        using var _ = world;
        FirstCall.Skip();
        DailyBonusesManager.SkipToday();
        world.Scenes.Load("Game");
        Run(1);
        // Nobody may walk or drive into the view by chance. This needs the loaded scene, where the
        // manager lives.
        TrafficManager.Instance.MaxCountVehicles = TrafficManager.Instance.MaxCountPedestrians = 0;
        var hero = PlayerManager.Instance.Player;
        hero.Immortal = true;

        var doors = world.Find<City>()!.Doors;
        double bad = 0;
        for (int i = 0; i < Doors; i++)
        {
            // Spreads the choice evenly over the list: of 90 doors it takes 0, 3, 6 and so on.
            // With fewer than 30 some come more than once.
            var door = doors[i * doors.Length / Doors];
            // The first three numbers of a door are its place, the fourth is the angle it faces.
            var out_ = Rotations.About(Vector3.UnitY, door.W);
            // A little above the ground, so that he drops onto it and does not start inside it.
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(door.AsVector3() + Vector3.Transform(Vector3.UnitZ * Beside, out_) + Vector3.UnitY * 0.1f);
            hero.Transform.Rotation = out_;
            Run(1.5f);
            bad += Share(() => hero.Transform, body);
        }
        Console.WriteLine($"{"on foot, back to a door",-50} {bad / Doors * 100,5:0.0} %");

        var yard = new Vector3(0, 120, 0);                  // nobody else is up there
        // Its top is at 120, the height of the yard.
        world.Add(new SceneObject("Yard", yard - Vector3.UnitY, layer: Layers.Terrain) { new BoxCollider(200, 2, 200) });
        // Centred at z = -10 and 20 deep, so its face is at z = 0, where the distances below
        // begin.
        world.Add(new SceneObject("Behind", yard + new Vector3(0, 10, -10), layer: Layers.SimpleStaticObject) { new BoxCollider(80, 20, 20) });
        // Reaches from x = -100 to -20; the face at -20 makes the corner with the wall behind.
        var corner = world.Add(new SceneObject("Beside", yard + new Vector3(-60, 10, 20), layer: Layers.SimpleStaticObject) { new BoxCollider(80, 20, 80) });
        foreach (var plan in (VehiclePlan[])[CityCars.Pomelo, CityCars.Breadline, CityCars.Line12, Fleet.GrandPiano, Fleet.SiteManager, Fleet.WindowSpider, Fleet.CeilingFan])
        {
            var half = plan.Size / 2;
            Console.Write($"{plan.Name,-50}");
            foreach (var (hasCorner, turn) in ((bool, float)[])[(false, 0), (false, 90), (true, 0)])
            {
                corner.IsOn = hasCorner;
                // Leaves half a metre between vehicle and wall. Turned by 90 degrees it has its
                // side to the wall, so half the width counts instead of half the length.
                float away = (turn == 0 ? half.Z : half.X) + 0.5f;
                var vehicle = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(plan),
                    yard + new Vector3(hasCorner ? -20 + half.X + 0.5f : 0, 0.05f, away), Rotations.About(Vector3.UnitY, turn));
                vehicle.ConstraintsSetup(true);
                Run(1);
                PlayerInteractionsManager.Instance.InstantEnterVehicle(vehicle, false);
                // Time to get in and for the camera to come to rest before it is judged.
                Run(6);
                // These are shares of the half size: 0.7 is 0.35 of the whole width, and 1.8 is
                // 0.9 of the height above the ground.
                Vector3[] box = [.. from x in (float[])[-0.7f, 0.7f] from y in (float[])[0.4f, 1.8f] from z in (float[])[-0.7f, 0, 0.7f] select half * new Vector3(x, y, z)];
                Console.Write($" {Share(() => vehicle.Transform, box) * 100,5:0.0} %");
                // He has to be out before the vehicle goes back to the pool, or he would go with
                // it.
                PlayerInteractionsManager.Instance.InstantExitVehicle(false);
                Run(4);                                     // until he stands
                PoolManager.Instance.ReturnToPool(vehicle);
            }
            Console.WriteLine();
        }
    }

    static void Run(float seconds)
    {
        for (int i = 0; i < seconds * PicturesPerSecond; i++) world.RunFrame(1f / PicturesPerSecond);
    }

    /// <summary>
    /// Asks for the subject anew in each picture. The result lies between 0 and 1.
    /// </summary>
    static double Share(Func<Transform> subject, Vector3[] points)
    {
        int bad = 0, all = 0;
        float before = Angles.Heading(Eye.Transform.Forward), turned = 0, speed = 2;
        // At most 2160 pictures, three times the planned turn, so that a stuck view still ends.
        while (turned < 360 && all < 3 * Turn * PicturesPerSecond)
        {
            world.Input.ReportMouse(default, new(speed, 0));
            world.RunFrame(1f / PicturesPerSecond);
            float now = Angles.Heading(Eye.Transform.Forward), way = Angles.Between(before, now);
            (turned, before) = (turned + way, now);
            // Steers towards 360 / 12 / 60 = 0.5 degrees for each picture: if the last one turned
            // by 1, the speed is halved. Without a clear turn it grows by 5 percent, within 0.2
            // and 30.
            speed = Math.Clamp(speed * (way > 0.02f ? MathF.Min(1.05f, 360f / Turn / PicturesPerSecond / way) : 1.05f), 0.2f, 30);
            all++;
            if (IsBad(subject(), points)) bad++;
        }
        return (double)bad / all;
    }

    static bool IsBad(Transform subject, Vector3[] points)
    {
        // His own body must not count as something in front of him.
        var own = subject.Object.Find<Body>();
        var from = Eye.Transform.Position;
        int seen = 0;
        foreach (var point in points)
        {
            var place = subject.ToWorld(point);
            // Seen means inside the picture, far enough before the camera, and with nothing solid
            // on the way.
            if (Eye.ToPicture(place) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0.5f } && !Meets(from, place - from, Vector3.Distance(from, place), own, out _)) seen++;
        }
        // Three of six points or six of twelve are just enough.
        if (seen * 2 < points.Length) return true;
        // Half the way to the middle entry of the list; whatever a ray meets before that is too
        // near.
        float near = Vector3.Distance(from, subject.ToWorld(points[points.Length / 2])) / 2;
        int full = 0;
        for (int x = 0; x < Columns; x++)
            for (int y = 0; y < Rows; y++)
            {
                var (start, way) = Eye.Ray(new((x + 0.5f) / Columns * world.Screen.Size.X, (y + 0.5f) / Rows * world.Screen.Size.Y));
                if (Meets(start, way, near, null, out _)) full++;
            }
        // More than a third of 96 rays, so at least 33.
        return full * 3 > Columns * Rows;
    }

    /// <summary>
    /// Own may be null, and then no body is left out. Triggers do not block the view.
    /// </summary>
    static bool Meets(Vector3 from, Vector3 way, float length, Body? own, out Hit hit)
        => world.Physics.Queries.Ray(from, way, length, out hit, Layers.Ground | Layers.Mask(Layers.BigDynamic), own, withTriggers: false);
}
