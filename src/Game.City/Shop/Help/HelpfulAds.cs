namespace Game.GlobalComponent.HelpfulAds;

/// <summary>One kind of help that watching an advert brings. It hangs below the manager, which offers it.</summary>
public abstract class HelpfulAds : Component
{
    public string Title = "", Message = "";

    /// <summary>Whether there is still something to help with. An offer goes when there isn't.</summary>
    public virtual bool IsUseful => true;

    /// <summary>Whether the player needs it so badly that it is offered unasked.</summary>
    public virtual bool IsUrgent => false;

    public abstract HelpfullAdsType HelpType();
    public abstract void HelpAccepted();
}
