/*
 * Builds the shop's stage as one scene: a floor and wall, three places to stand things on, the
 * hero's double, a camera and the lamp and studio that go with them. Build yields a single root
 * far above the city, and everything else is placed relative to it. PreviewManager gets the parts
 * and three tables that turn a named position into a Transform. View makes the camera's entries,
 * and Place makes the stands that dummies and items use.
 */
namespace RooftopRedline.Content;

/// <summary>The paper stage on which things are shown. It floats high above the city, where nobody comes by.</summary>
public static class ShopRoom
{
    public static readonly Scene Scene = new("ShopRoom", Build);

    /// <summary>
    /// Wall is also the z of the floor's far edge and of the arrows, so moving it moves all three
    /// together.
    /// </summary>
    const float Wall = 4.5f, Height = 2000;                 // metres behind the stand, and above the sea
    const float Turned = 180;                               // degrees; towards the customer

    static readonly Colour mint = Colour.FromHex(0x9CCFC6), pale = Colour.FromHex(0xC3E2D6), sand = Colour.FromHex(0xE9D8B8);

    static IEnumerable<SceneObject> Build()
    {
        var dummy = ShopDummy.Build();
        // The garage stand is turned to 180 - 35 = 145 degrees, the other two to the full 180. The
        // counter is 0.95 m above the floor, for things that would be too low on it.
        SceneObject stand = Place("Stand", default), garage = Place("Garage", default, aside: 35), counter = Place("Counter", new(0, 0.95f, 0));
        var camera = new Camera { FieldOfView = 30, Far = 100, Order = 1 };
        var sketch = new PostEffectDrawingCrosshatch { IsOn = false };
        // Dragging on the stage reaches this rotator. The dummy isn't in the list, but all his
        // positions below lead to the stand, which is.
        var rotator = new PreviewRotator { RotatableTransforms = [stand.Transform, garage.Transform, counter.Transform] };
        var room = new SceneObject("Room")
        {
            new MovingModel(Walls()), new ShopLight(), new SceneObject("Studio") { new Studio() }, stand, garage, counter, dummy,
            new SceneObject("Eye") { camera, sketch, new ShopWindow() },
        };
        // Only the root knows the height; a position of (0, 0, 0) further down means the middle of
        // the stage floor.
        yield return new SceneObject("ShopRoom", position: new(0, Height, 0))
        {
            room,
            rotator,
            new PreviewManager
            {
                ShopObject = room, PreviewDummy = dummy, PreviewCamera = camera,
                Rotator = rotator, Sketch = sketch, UseFadeOut = true,
                CamPositionsToTransforms = new()
                {
                    [PreviewCameraPositions.Weaponry] = View(room, 1.05f, 4.6f, 1.02f),
                    [PreviewCameraPositions.Wardrobe] = View(room, 1.25f, 3.7f, 1.2f),
                    [PreviewCameraPositions.WardrobeHead] = View(room, 1.7f, 2.1f, 1.66f),
                    [PreviewCameraPositions.WardrobeLegs] = View(room, 0.7f, 2.6f, 0.5f),
                    [PreviewCameraPositions.CounterHigh] = View(room, 1.5f, 5.6f, 1.1f),
                    [PreviewCameraPositions.Сounter] = View(room, 1.6f, 2.4f, 1.1f),
                    [PreviewCameraPositions.Garage] = View(room, 2.2f, 11, 0.75f),
                    [PreviewCameraPositions.GarageRobot] = View(room, 2.2f, 12, 1.9f),
                },
                DummyPositionsToTransforms = new()
                {
                    [PreviewDummyPositions.Wardrobe] = stand.Transform,
                    [PreviewDummyPositions.Weaponry] = stand.Transform, [PreviewDummyPositions.Garage] = stand.Transform,
                },
                ItemPositionsToTransforms = new()
                {
                    [PreviewItemPositions.Сounter] = counter.Transform,
                    [PreviewItemPositions.Garage] = garage.Transform,
                },
            },
        };
    }

    /// <summary>Machines look best a little from the side.</summary>
    static SceneObject Place(string name, Vector3 place, float aside = 0) => new(name, place, angles: new(0, Turned - aside, 0));

    /// <summary>From a height and a distance, at a point above the stand.</summary>
    static Transform View(SceneObject room, float height, float distance, float looksAt)
    {
        // The customer's side is negative z, the wall's side positive. Weaponry puts the eye at
        // (0, 1.05, -4.6) and looks at (0, 1.02, 0), almost level; Garage looks down from 2.2 to
        // 0.75 over 11 m.
        var from = new Vector3(0, height, -distance);
        var view = new SceneObject("View", position: from);
        // The value is taken without a check. The distances given in Build are all 2.1 or more, so
        // the direction is never a zero vector.
        view.Transform.LocalRotation = Rotations.Looking(new Vector3(0, looksAt, 0) - from)!.Value;
        // As a child of the room the view is lifted with it, which is why its numbers can be
        // counted from the floor.
        room.Add(view);
        return view.Transform;
    }

    /// <summary>A floor, a wall, and on it the arrows that the hero wears on his back.</summary>
    static Mesh Walls()
    {
        var room = new MeshBuilder("Shop room", World.Current.Graphics.Materials) { Colour = sand };
        // The floor reaches 20 m towards the customer, beyond the farthest view at 12 m, so no
        // camera stands past its edge.
        room.Face(new(-30, 0, -20), new(-30, 0, Wall), new(30, 0, Wall), new(30, 0, -20));
        room.Colour = mint;
        room.Face(new(-30, 0, Wall), new(-30, 20, Wall), new(30, 20, Wall), new(30, 0, Wall));
        room.Colour = pale;
        // Each arrow is lower and narrower than the last: tops at 3.3, 2.45 and 1.6 m, half widths
        // 1.9, 1.45 and 1.
        for (int i = 0; i < 3; i++) Arrow(room, top: 3.3f - i * 0.85f, half: 1.9f - i * 0.45f);
        return room.Finish();
    }

    static void Arrow(MeshBuilder room, float top, float half)
    {
        const float thick = 0.42f;
        // The arrows lie 2 cm in front of the wall, since faces in the same plane would flicker.
        // The arms drop by 0.62 of their half width: for the top arrow 1.9 * 0.62 = 1.18, so they
        // end at about 2.12 m.
        float at = Wall - 0.02f, fall = half * 0.62f;
        Vector3 tip = new(0, top, at), left = new(-half, top - fall, at), right = new(half, top - fall, at), down = new(0, -thick, 0);
        // Two slanting bands share the upright edge under the tip. Their corners run in the same
        // order as the wall's, from bottom left up and round, so they face the same way.
        room.Face(left + down, left, tip, tip + down);
        room.Face(tip + down, tip, right, right + down);
    }
}
