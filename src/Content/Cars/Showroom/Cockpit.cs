namespace RooftopRedline.Content;

/// <summary>Instruments and a steering wheel that turns, for who looks out of the car. Where the wheel is tells where the rest is.</summary>
static class Cockpit
{
    const float Room = 1.25f;               // times the car's top speed, for its scale
    const float Step = 20;                  // kilometres per hour
    const float Glow = 0.9f;
    const float LooksDown = 10, MostDown = 15, BelowSight = 17;           // degrees: a roof has less to tell than the instruments
    const float Farthest = 0.64f;           // metres from the eye to them: sitting nearer one would see over them
    const float Dial = 0.048f, Free = 0.012f;           // metres: from a dial's middle to its edge, and what the wheel's rim leaves free

    static readonly Vector3 toDials = new(0, 0.055f, 0.162f), aside = new(0.07f, 0, 0);       // metres from the wheel's middle,
    static readonly Vector3 toRim = new(0, 0.162f, -0.066f);                                  // and from there to its upper edge
    static readonly Quaternion column = Rotations.FromAngles(new(22, 180, 0));

    /// <param name="inside">The eye in the car.</param>
    public static void AddTo(SceneObject inside, SceneObject model, Mesh mesh, float topSpeed)
    {
        var hub = mesh.PlaceOf("steering_wheel")!.Value;
        var (eye, dials) = (inside.Transform.LocalPosition, hub + toDials);
        eye.Z = MathF.Min(eye.Z, dials.Z - Farthest);
        float deep = MathF.Atan2(eye.Y - dials.Y, dials.Z - eye.Z) * Angles.ToDegrees;
        var level = Rotations.FromAngles(new(-Math.Clamp(deep - BelowSight, LooksDown, MostDown), 0, 0));
        inside.Transform.PlaceLocally(eye, Quaternion.Conjugate(level));
        var panel = new SceneObject("Panel");
        panel.Transform.PlaceLocally(Vector3.Transform(dials - eye, level), level);
        inside.Add(panel);
        inside.Add(new Instruments
        {
            SpeedNeedle = AddDial(panel, "speed", -aside), RevNeedle = AddDial(panel, "revs", aside),
            SteeringWheel = AddWheel(model, hub - Vector3.UnitY * InTheWay(eye, hub + toRim, dials)),
            FullSpeed = MathF.Ceiling(topSpeed * Room / Step) * Step,
        });
    }

    /// <summary>Metres by which the rim has to go down so that one sees the dials above it. One may also look through the wheel.</summary>
    static float InTheWay(Vector3 eye, Vector3 rim, Vector3 dials)
    {
        float share = (rim.Z - eye.Z) / (dials.Z - eye.Z);
        float Sight(float height) => Blend.Linear(eye.Y, dials.Y + height, share);        // where a look at the dials passes the rim
        return rim.Y > Sight(Dial) + Free ? 0 : MathF.Max(0, rim.Y - Sight(-Dial) + Free);
    }

    /// <summary>The rim of the model follows it. Returns what turns.</summary>
    static Transform AddWheel(SceneObject model, Vector3 hub)
    {
        SceneObject rim = new("steering_wheel"), turns = new("Turns") { rim }, wheel = new("Column", hub) { turns };
        wheel.Transform.LocalRotation = column;
        rim.Transform.LocalRotation = Quaternion.Conjugate(column);
        model.Add(wheel);
        return turns.Transform;
    }

    /// <summary>Returns its needle.</summary>
    static Transform AddDial(SceneObject panel, string name, Vector3 place)
    {
        var needle = new SceneObject("Needle") { new MovingModel("Showroom/Dials/needle").Shine("lamp_indicator_left", Glow) };
        var face = new MovingModel("Showroom/Dials/" + name).Shine("lamp_head", Glow).Shine("lamp_brake", Glow);
        panel.Add(new SceneObject(name, place) { face, needle });
        return needle.Transform;
    }
}
