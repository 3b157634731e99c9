namespace RooftopRedline.Content;

/// <summary>What the keys do, gathered from the panels that bear them.</summary>
static class AllKeys
{
    public static KeyTable[] List => [HeroPanel.Keys, DrivePanel.Keys, KeysPage.Always, DrivingControls.Keys];
}
