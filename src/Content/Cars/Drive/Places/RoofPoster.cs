namespace RooftopRedline.Content;

/// <summary>A large picture on a roof, seen from the road below. The drive changes it with the hour.</summary>
sealed class RoofPoster
{
    const float Wide = 9, High = 4.5f, Legs = 4, Post = 0.2f, Board = 0.08f;        // metres

    public readonly WorldSprite Picture = new() { Size = new(Wide, High) };

    public SceneObject Build(Vector3 roof, float facing)
    {
        var steel = new MeshBuilder("Poster's legs", World.Current.Graphics.Materials) { Colour = Colour.FromHex(0x3A4250) }
            .Box(new(Post, High + Legs, Post)).Finish();
        // Or one would read it in a mirror from behind.
        var board = new MeshBuilder("Poster's board", World.Current.Graphics.Materials) { Colour = Colour.FromHex(0x5A6474) }.Box(new(Wide, High, Board)).Finish();
        var poster = new SceneObject("Poster", roof, new(0, facing, 0)) { new SceneObject("Picture", new(0, Legs + High / 2, 0)) { Picture } };
        poster.Add(new SceneObject("Board", new(0, Legs + High / 2, Board)) { new StillModel(board) });
        foreach (float x in (float[])[-0.42f, 0, 0.42f])
            poster.Add(new SceneObject("Leg", new(x * Wide, (High + Legs) / 2, Post)) { new StillModel(steel) });
        return poster;
    }
}
