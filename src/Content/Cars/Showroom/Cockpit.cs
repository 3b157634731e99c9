using System.Runtime.CompilerServices;

namespace RooftopRedline.Content;

/// <summary>What its driver sees of a car: a room of its own, in which wheel, hands and needles move.</summary>
static class Cockpit
{
    const float Room = 1.25f;               // times the car's top speed, for its scale
    const float Step = 20;                  // kilometres per hour
    const float Glow = 0.9f;
    const float LooksDown = 5;              // degrees

    // As art/showroom/cockpit.py leans wheel and dials. A needle turns back from where the scale begins.
    static readonly Quaternion towardsEye = Rotations.FromAngles(new(-22, 180, 0)), away = Rotations.FromAngles(new(22, 0, 0));
    static readonly string[] outside = ["cabin", "door_left", "door_right"];            // what the car shows to others in the cockpit's place

    /// <summary>Every copy of a car wears the same.</summary>
    static readonly ConditionalWeakTable<Mesh, Glazed> mirrored = [];

    /// <summary>Returns the eye, which is shut. The cockpit hangs on it, so it costs nothing while nobody looks.</summary>
    public static SceneObject Build(SceneObject model, Mesh body, CarPlan plan)
    {
        var mesh = World.Current.Assets.Get<Mesh>("Showroom/Cockpits/" + plan.CarID);
        Vector3 Place(string part) => mesh.PlaceOf(part)!.Value;
        var glazed = mirrored.GetValue(mesh, WithMirrors);
        var look = CarPaint.Wear(new MovingModel(glazed.Mesh) { KeepsDetail = true, CastsShadow = false });
        foreach (string lamp in (ReadOnlySpan<string>)["lamp_head", "lamp_brake", "lamp_indicator_left"]) look.Shine(lamp, Glow);
        var cockpit = new SceneObject("Cockpit") { look };
        foreach (var glass in glazed.Mirrors) cockpit.Add(RearMirror.Build(glass, body.Bounds));
        var wheel = Turning(towardsEye, "steering_wheel");
        var hands = Turning(towardsEye, "hand_left", "hand_right");
        foreach (string side in (ReadOnlySpan<string>)["left", "right"])
        {
            var (wrist, elbow) = (new SceneObject("Wrist"), Place("elbow_" + side));
            hands.Add(wrist);
            wrist.Transform.LocalPosition = Vector3.Transform(Place("wrist_" + side) - Place("steering_wheel"), Quaternion.Conjugate(towardsEye));
            var rest = Rotations.Looking(elbow - Place("wrist_" + side))!.Value;
            cockpit.Add(new SceneObject("Forearm") { new Forearm { Wrist = wrist.Transform, Elbow = elbow }, Part("arm_" + side, rest) });
        }
        var eye = new SceneObject("Eye", isOn: false)
        {
            cockpit,
            new MakesRoom { Parts = [.. outside.Select(part => CarFrame.Below(model, new SceneObject(part, body.PlaceOf(part)!.Value)).Transform)] },
            new Instruments
            {
                SpeedNeedle = Turning(away, "needle_speed").Transform, RevNeedle = Turning(away, "needle_revs").Transform,
                SteeringWheel = wheel.Transform, Hands = hands.Transform, FullSpeed = MathF.Ceiling(plan.StockTopSpeed * Room / Step) * Step,
            },
        };
        var down = Rotations.FromAngles(new(LooksDown, 0, 0));
        eye.Transform.PlaceLocally(Place("eye"), down);
        cockpit.Transform.PlaceLocally(Vector3.Transform(-Place("eye"), Quaternion.Conjugate(down)), Quaternion.Conjugate(down));
        return eye;

        // Returns what turns them.
        SceneObject Turning(Quaternion lean, params ReadOnlySpan<string> parts)
        {
            SceneObject turns = new("Turns"), axis = new("Axis", Place(parts[0])) { turns };
            axis.Transform.LocalRotation = lean;
            foreach (string part in parts) turns.Add(Part(part, lean));
            cockpit.Add(axis);
            return turns;
        }
    }

    /// <summary>
    /// Sky down to the haze on the glass of its mirrors, for whoever sees nothing in them (`RearMirror`): black ones look as if they were missing.
    /// They have no corners but their own, so a road below would mix with the sky to a plain grey.
    /// </summary>
    static Glazed WithMirrors(Mesh mesh)
    {
        const float apart = 0.25f;          // metres; no mirror is wider
        uint glass = PaletteColours.Find("glass_dark")!.Value.Packed;
        Colour sky = PaletteColours.Find("sky")!.Value, haze = PaletteColours.Find("cream")!.Value;
        var mirrors = new List<List<Vector3>>();            // the corners of each
        mesh.Painted(mesh.Name, (_, at, colour) =>
        {
            if (colour.Packed != glass) return colour;
            if (Find(at) is { } known) known.Add(at);
            else mirrors.Add([at]);
            return colour;
        });
        var painted = mesh.Painted(mesh.Name, (_, at, colour) => colour.Packed != glass ? colour
            : Blend.Linear(haze, sky, Blend.ShareOf(at.Y, Find(at)!.Min(static corner => corner.Y), Find(at)!.Max(static corner => corner.Y))));
        return new(painted, [.. mirrors.Select(MirrorGlass.Of)]);

        List<Vector3>? Find(Vector3 at) => mirrors.Find(mirror => Vector3.Distance(mirror[0], at) < apart);
    }

    sealed record Glazed(Mesh Mesh, MirrorGlass[] Mirrors);

    /// <summary>What moves that part of the model, as it lies when what it hangs on is turned like this.</summary>
    static SceneObject Part(string name, Quaternion atRest)
    {
        var part = new SceneObject(name);
        part.Transform.LocalRotation = Quaternion.Conjugate(atRest);
        return part;
    }
}
