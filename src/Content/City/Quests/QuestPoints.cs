namespace RooftopRedline.Content;

/// <summary>Where quests begin and lead to: a red light over a ring, which one sees from the next roof.</summary>
static class QuestPoints
{
    public const float Radius = 2;                  // metres

    const float Letter = 1.2f;                      // metres; with his arms also whoever stands before Amparo is there, but nobody who runs past
    const float Middle = 1;                         // metres above the place
    const float Beam = 14;                          // metres high

    public static readonly Template
        Start = new("QwestStart", static () => new("QwestStart", layer: Layers.Places) { Ball(Letter), new QwestStart() }),
        OnFoot = new("QwestPoint", static () => new("QwestPoint", layer: Layers.Places) { Ball(Radius), new QwestPoint(), Light(Radius, Beam) }),
        ByVehicle = new("QwestVehiclePoint", static () => new("QwestVehiclePoint", layer: Layers.Places)
        {
            new SphereCollider(Radius) { IsTrigger = true }, new QwestVehiclePoint(), Light(Radius * 2, Beam * 1.6f),
        });

    static SphereCollider Ball(float radius) => new(radius) { IsTrigger = true, Centre = new(0, Middle, 0) };

    static SceneObject Light(float radius, float height) => new("Light") { new QuestLight { Radius = radius, Height = height } };
}
