/*
 * Builds a row of stands, each with a working example of some component and a sign above it, and
 * adds loose signs for things elsewhere in the yard. Stand makes the exhibit and its sign children
 * of one object, so their places count from the foot of the stand. The loose signs have no parent
 * and give places in the world.
 */
namespace RooftopRedline.Content;

/// <summary>One stand for each part of the engine that the rest of the yard doesn't use, and signs that name what is used where.</summary>
static class Exhibits
{
    const float Row = 33;                   // z

    static readonly (string Words, Vector3 Place)[] signs =
    [
        ("HingeJoint", new(12, 1.9f, -12)), ("HingeJoint", new(-8, 2.2f, -12)),
        ("a Tween carries", new(-32, 2.3f, -12)), ("Walker, Animator", new(0, 2.6f, -10)),
        ("WheelSet", new(20, 2.4f, 0)), ("Obstacle", new(-36.6f, 2.4f, 24)),
        ("Agent, Ragdoll", new(-16, 2.6f, 20)), ("Trigger, Routine", new(0, 6.4f, 0)),
    ];

    /// <summary>
    /// Some exhibits depend on their make-up. Swing takes the Line beside it and its first child as
    /// the weight; the joint's anchor (-1, 1.2, 0) is the weight's own place turned round, so it
    /// hangs from the swing's origin. Mine calls for its Particles itself, which is why they have a
    /// rate of 0 and don't play at once.
    /// </summary>
    public static IEnumerable<SceneObject> Build() =>
    [
        .. signs.Select(static sign => Sign(sign.Words, sign.Place)),
        Stand("Particles", 4, new("Fountain", angles: new(-90, 0, 0))
        {
            new Particles
            {
                // With this pull a drop thrown straight up at 5 is back after 2 * 5 / 9.81, about
                // 1 second, which is as long as it lives.
                Spot = Spot.Drop, Rate = 70, Speed = (4, 5), LifeTime = (0.9f, 1), Size = (0.05f, 0.1f), Spread = 10, Pull = new(0, -9.81f, 0),
                First = new(0.75f, 0.93f, 1),
            },
        }),
        Stand("Trail", 9, new("Satellite", position: new(1.2f, 1.5f, 0))
        {
            new Satellite(),
            new Trail { Colour = Colour.FromHex(0xE8503A), LifeTime = 1, Shines = true },
            new SphereCollider(0.12f),
        }),
        Stand("Line, BallJoint", 14, new("Swing", position: new(0, 3, 0))
        {
            new Line { Colour = Colour.FromHex(0x5A4632) },
            new Swing(),
            new SceneObject("Weight", position: new(1, -1.2f, 0))
            {
                new Body { Mass = 5 },
                new SphereCollider(0.25f),
                new BallJoint { Anchor = new(-1, 1.2f, 0), Swing = 120, Twist = 180 },
            },
        }),
        Stand("FixedJoint", 32, new("Hammer", position: new(0, 0.5f, 0))
        {
            new Body { Mass = 10 }, new BoxCollider(1, 1, 1),
            new SceneObject("Arm", position: new(0, 0.7f, 0)) { new Body { Mass = 1 }, new BoxCollider(2, 0.2f, 0.2f), new FixedJoint() },
        }),
        Stand("Blast", 37, new("Mine")
        {
            new Mine(),
            new Particles { Spot = Spot.Smoke, Rate = 0, PlaysAtOnce = false, Speed = (2, 4), Size = (0.4f, 0.8f), Growth = 3, Spread = 80 },
        }),
        Stand("CameraTexture", 42, Monitor.Build()),
        Stand("Glow, ReverbZone", 47, new("Lantern", position: new(0, 1.8f, 0)) { new Glow(), new ReverbZone { Range = 4 } }),
    ];

    static SceneObject Sign(string words, Vector3 place) => new("Sign", place)
    {
        new WorldSprite
        {
            // The board grows with the words: "WheelSet" has 8 letters and gets 8 * 0.18 + 0.3 =
            // 1.74. Its lower sorting order keeps it behind the text.
            Spot = Spot.Plain, Size = new(words.Length * 0.18f + 0.3f, 0.5f), Colour = new(0.1f, 0.1f, 0.13f, 0.8f), FacesCamera = true,
            SortingOrder = 1,
        },
        new WorldText { Text = words, Height = 0.35f, SortingOrder = 2 },
    };

    static SceneObject Stand(string words, float x, SceneObject exhibit)
        => new(words, position: new(x, 0, Row)) { exhibit, Sign(words, new(0, 3.4f, 0)) };
}
