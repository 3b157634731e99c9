/*
 * Opens the game's web pages: each button method passes its own address to OpenPage, which hands
 * it to the handler in World.Outside.
 */
namespace Game.Cars;

/// <summary>Pages of the web. The addresses are those of the build.</summary>
public sealed class GarageLinks(MainGarageManager garage) : GarageSection(garage)
{
    public string SocialPage = "", MicroblogPage = "", RelatedGamePage = "", RatingPage = "", PrivacyPage = "";

    public void OpenSocialPage() => OpenPage(SocialPage);
    public void OpenMicroblogPage() => OpenPage(MicroblogPage);
    public void OpenStore() => OpenPage(RelatedGamePage);
    public void OpenRating() => OpenPage(RatingPage);
    public void OpenPrivacyPolicy() => OpenPage(PrivacyPage);

    /// <summary>
    /// Without a handler the press does nothing, so callers needn't check for one.
    /// </summary>
    void OpenPage(string address) => World.Outside.OpenPage?.Invoke(address);
}
