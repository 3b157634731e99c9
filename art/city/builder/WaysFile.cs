using RooftopRedline.Engine.Navigation;

namespace RooftopRedline.Art;

/// <summary>Works out beforehand where people and cars can go, with everything that stands in the scene.</summary>
public static class WaysFile
{
    public static void Write(string assets)
    {
        using var world = new World(GameWorld.Surroundings(assets));
        var tiles = new KnownTiles();
        world.Assets.Add("City/ways", tiles);       // in place of the old file
        var load = world.Scenes.Load("Game");
        while (!load.IsDone || AgentKind.Cars.Surfaces.Count == 0) world.RunFrame(1 / 60f);
        using var file = File.Create(Path.Combine(assets, "City", "ways.tiles"));
        tiles.Write(file);
    }
}
