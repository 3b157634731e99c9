using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>Thanks once for a word about the game in the store.</summary>
public sealed class RatePack : Component
{
    public Element Rate = null!;
    public string StorePage = "";

    const string Key = "RateTheGamePack";

    /// <summary>Whatever has shown it again.</summary>
    protected override void Enabled() => Rate.IsShown = World.Store.GetInt(Key) != 1;

    public void RateUS()
    {
        World.Outside.OpenPage?.Invoke(StorePage);
        Rate.IsShown = false;
        World.Store.Set(Key, 1);
        FreeMoney.Pay();
    }
}
