/*
 * Places five groups of paired lamps on a chassis and returns them in a LensFlaresArray, through
 * which each group can be reached. All places derive from one headlight of the mesh, and Pair
 * mirrors each to both sides.
 */
namespace RooftopRedline.Content;

/// <summary>The glare of a car's lamps, in groups that can be switched.</summary>
static class CarLamps
{
    static readonly Colour white = new(1, 0.95f, 0.82f), red = new(1, 0.16f, 0.1f), amber = new(1, 0.6f, 0.15f);

    public static LensFlaresArray Build(SceneObject chassis, Mesh mesh)
    {
        // A mesh without this place gets lamps 0.6 m from the middle, at its foremost end.
        var front = mesh.PlaceOf("lamp_head_1")! ?? new(-0.6f, 0.6f, mesh.Bounds.High.Z);
        // With a headlight 0.6 m aside, reverse lights sit at 0.45 m and indicators at 0.63 m.
        var rear = new Vector3(front.X, front.Y + 0.08f, mesh.Bounds.Low.Z + 0.06f);
        var array = new LensFlaresArray
        {
            headlights = Pair("Head lights", front, white, 3.2f, static () => new FrontLens(), reach: 1),
            brakelights = Pair("Brake lights", rear, red, 1.3f, static () => new RearLensFlare()),
            backlights = Pair("Back lights", rear, red, 0.6f, static () => new RearLensFlare()),
            reverselights = Pair("Reverse lights", rear * new Vector3(0.75f, 1, 1), white, 2.2f, static () => new RearLensFlare()),
            indicators = Pair("Indicators", rear * new Vector3(1.05f, 1, 1), amber, 2.2f, static () => new RearLensFlare()),
        };
        // On the chassis they lean with the body.
        foreach (var group in (SceneObject[])[array.headlights, array.brakelights, array.backlights, array.reverselights, array.indicators])
            chassis.Add(group);
        return array;
    }

    static SceneObject Pair(string name, Vector3 place, Colour colour, float strength, Func<LensFlare> dimmer, float reach = 2.5f)
    {
        var group = new SceneObject(name);
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // The dimmer is called once per side, as each lamp needs its own component.
            group.Add(new SceneObject("Lamp", place with { X = place.X * side })
            {
                new Glow { Colour = colour, Strength = strength, Reach = reach, Halo = 0.35f }, dimmer(),
            });
        }
        return group;
    }
}
