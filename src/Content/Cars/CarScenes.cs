namespace RooftopRedline.Content;

/// <summary>The car game's scenes. The garage is the first of all: there the app opens.</summary>
static class CarScenes
{
    public static readonly Scene[] List = [MainGarage.Scene, SceneLoader.Scene, .. DriveMaps.Scenes, CircuitRace.Scene];
}
