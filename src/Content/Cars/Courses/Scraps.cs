namespace RooftopRedline.Content;

/// <summary>What is left of a box: loose boards that fly on with whoever went through it, and are gone after a while.</summary>
public static class Scraps
{
    const int Boards = 8;
    const float BoardMass = 1.5f, Lasts = 6;        // kilograms, seconds

    public static readonly Template Stack = new("Broken stack", static () => new SceneObject("Broken stack")
    {
        Of("box_point_scraps", new(-0.9f, 0, 0)), Of("box_point_scraps", new(0.9f, 0, 0)), Of("box_point_scraps", new(0, 1.2f, 0)),
    });

    public static SceneObject Of(string model, Vector3 at = default)
    {
        var scraps = new SceneObject(model, at, layer: Layers.SmallDynamic)
        {
            new MovingModel("Courses/" + model) { IsInPieces = true }, new Scattered { Seconds = Lasts },
        };
        var piece = CourseKit.Find(model)!;
        for (int number = 1; number <= Boards; number++)
        {
            string board = $"board_{number}";
            scraps.Add(new SceneObject(board, piece.Moving[board], layer: Layers.SmallDynamic)
            {
                new Body { Mass = BoardMass }, new BoxCollider(0.5f, 0.12f, 0.12f) { Friction = 0.4f },
            });
        }
        return scraps;
    }
}
