using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The hero's garage: an open workshop, and before it a mark on which whatever he has chosen in the shop stands, ready to go.</summary>
static class HeroGarage
{
    /// <summary>On the little square by the promenade, half a minute from where the hero begins.</summary>
    public static readonly Vector3 Place = new(-172.07f, 2.53f, -224.6f);

    static readonly Vector3 room = new(4.4f, 5, 6);     // metres; what stands within makes way
    static readonly Vector3 house = new(8.8f, 3.7f, 3.2f);
    const float Wall = 0.25f, Door = 7.2f, Lintel = 3;
    const float Behind = 4.6f, Lower = 0.04f;           // metres from the mark to the middle of the workshop
    const float Slope = -0.5f, Above = 0.012f;          // degrees and metres: the square falls away a little

    /// <param name="place">The middle of the mark.</param>
    /// <param name="heading">The way out.</param>
    public static SceneObject Build(Vector3 place, float heading)
    {
        var respawner = new ControlableObjectRespawner { ObjectType = RespawnedObjectType.Entity };
        respawner.LaidOut = item => PaintAsInTheShop(item, respawner.ObjectPrefab);
        var sensor = new GarageSensor { GarageRespawner = respawner };
        return new SceneObject("Garage", place, new(0, heading, 0))
        {
            new MarkForMiniMap
            {
                IconImage = "garage", ArrowImage = "garage", Color = Palette.Teal, FullMapArrow = false, NotFullMapVisibleRange = 300,
            },
            new GarageManager { MainRespawner = respawner, GarageSensor = sensor },
            new OwnVehicle(respawner),
            Workshop(),
            new SceneObject("Walls", layer: Layers.SimpleStaticObject) { Walls(place, heading) },
            new SceneObject("Paint", position: new(0, Above, 0), angles: new(Slope, 0, 0))
            {
                new StillModel("City/lockup_mark") { IsMarking = true },
            },
            // The sensor first: a choice that waits is laid out when both wake up, and not what stood there before it.
            new SceneObject("Mark", layer: Layers.BodySensor)
            {
                new CityObject(),
                new BoxCollider(room.X, room.Y, room.Z) { Centre = new(0, room.Y / 2, 0), IsTrigger = true },
                sensor,
                respawner,
            },
        };
    }

    /// <summary>Whatever colour the street has given it before.</summary>
    static void PaintAsInTheShop(SceneObject item, Template? template)
    {
        if (item.Find<DrivableVehicle>() is { Tuning: true } vehicle && Fleet.ColourOf(template) is { } colour) vehicle.Paint(colour);
    }

    static SceneObject Workshop()
    {
        var (side, end, post) = (house.X / 2, house.Z / 2, (house.X - Door) / 2);
        return new SceneObject("Workshop", position: new(0, -Lower, -Behind), layer: Layers.SimpleStaticObject)
        {
            new StillModel("City/lockup"),
            new SmoothWalls(),
            new IgnoreCollision(),                                          // the eye passes, and walls vanish before it
            Box(-side, 0, -end, side, house.Y, -end + Wall),
            Box(-side, 0, -end, -side + Wall, house.Y, end),
            Box(side - Wall, 0, -end, side, house.Y, end),
            Box(-side, 0, end - Wall, -side + post, house.Y, end),
            Box(side - post, 0, end - Wall, side, house.Y, end),
            Box(-side, house.Y - 0.3f, -end, side, house.Y, end),
            Box(-side, Lintel, end - Wall, side, house.Y, end),
            Box(-0.4f, 0, -end, 3, 0.95f, -end + 1.1f),                     // the bench, right of whoever looks in from the street
            Box(-side, 0, -end, -side + 1.2f, 0.9f, 0.4f),                  // tyres; behind them somebody would be wedged
            Box(side - 1.1f, 0, -end, side, 0.9f, 0),                       // a drum, likewise
            new SceneObject("Light", position: new(0, Lintel - 0.3f, 0.3f)) { new Glow { Reach = 7, Strength = 1.2f, Halo = 0 } },
            new SceneObject("Left lamp", position: new(-4, 2.4f, end + 0.2f)) { new Glow { Reach = 5 } },
            new SceneObject("Right lamp", position: new(4, 2.4f, end + 0.2f)) { new Glow { Reach = 5 } },
        };
    }

    /// <summary>Whoever stands in a corner has no room for the eye in there: it looks in past the wall that is between.</summary>
    static StillBlock Walls(Vector3 place, float heading)
    {
        var outwards = Matrix4x4.CreateFromQuaternion(Rotations.About(Vector3.UnitY, heading)) * Matrix4x4.CreateTranslation(place);
        var (side, end) = ((house.X - Wall) / 2, (house.Z - Wall) / 2);
        return new(new Box(place - room * 2, place + room * 2),
            [Piece("left", side, 0), Piece("right", -side, 0), Piece("back", 0, -end), Piece("front", 0, end), Piece("roof", 0, 0)]);

        StillPiece Piece(string name, float x, float z) => new(World.Current.Assets.Get<Mesh>("City/lockup_" + name), Detail.Large,
            Matrix4x4.CreateTranslation(x, -Lower, z - Behind) * outwards) { GivesWay = true, IsSmooth = true };
    }

    static BoxCollider Box(float left, float low, float back, float right, float high, float front)
        => new(right - left, high - low, front - back) { Centre = new((left + right) / 2, (low + high) / 2, (back + front) / 2) };
}
