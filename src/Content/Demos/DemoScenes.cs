namespace RooftopRedline.Content;

/// <summary>Places to try things, for those who build the game.</summary>
static class DemoScenes
{
    public static readonly Scene[] List = [Yard.Scene, Gallery.Scene, ProvingGround.Scene, ModelRoom.Scene, Horde.Scene, Swarm.Scene, Panels.Scene];
}
