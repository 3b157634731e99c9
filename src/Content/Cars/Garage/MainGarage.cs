namespace RooftopRedline.Content;

/// <summary>Where the game opens: the hero and his car on the stage, and the way into the city.</summary>
public static class MainGarage
{
    public static readonly Scene Scene = new("MainGarage", Build);

    static IEnumerable<SceneObject> Build() =>
    [
        .. LastingServices.Build(),
        .. GarageStage.Build(),
        new("Eye", position: new(-1.45f, 1.7f, -10.2f), angles: new(5.5f, 0, 0)) { new Camera { IsMain = true, FieldOfView = 28 } },
        new("Car", position: new(0.65f, 0.05f, 0), angles: new(0, 146, 0)) { new MovingModel("Cars/sports_coupe") },
        Hero(),
        MenuScreens.Build(),
    ];

    static SceneObject Hero() => new("Hero", position: new(-2, 0.05f, -0.9f), angles: new(0, 172, 0))
    {
        Figure.Animator(),
        new MovingModel("People/hero"),
        Figure.Skeleton.BuildBones(),
    };
}
