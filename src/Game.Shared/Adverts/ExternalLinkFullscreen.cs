/// <summary>
/// Opens its link on a click, where the platform offers OpenPage.
/// </summary>
public sealed class ExternalLinkFullscreen : OfflineAdsFullscreen
{
    public string ExternalLink = "";

    public override void Click() => World.Outside.OpenPage?.Invoke(ExternalLink);
}
