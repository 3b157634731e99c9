using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Takes an ability's key until he has learnt it, and says where that is done.</summary>
sealed class UnlearntAbility : Element
{
    readonly Key key;
    readonly int number;
    readonly string what;
    readonly Func<bool>? knows;
    GameItemAbility ability = null!;

    /// <param name="what">What it is, since its name in the shop doesn't say that.</param>
    /// <param name="knows">Asked in place of his abilities, where he may know it without them.</param>
    public UnlearntAbility(HandsNews news, string what, Key key, int number, Func<bool>? knows = null)
    {
        (this.what, this.key, this.number, this.knows) = (what, key, number, knows);
        this.Sized(1);
        Clicked = _ =>
        {
            if (number == Abilities.Kick && PlayerManager.Instance.Player.Opponent != null) news.TellToStrike();
            else news.Tell(WhereHeGetsIt());
        };
    }

    protected override void Started() => ability = (GameItemAbility)ItemsManager.Instance.GetItem(number)!;

    protected override void Frame()
        => Key = PlayerManager.Instance.PlayerIsDefault && !PlayerInteractionsManager.Instance.inVehicle
            && !(knows?.Invoke() ?? PlayerAbilityManager.IsAbilityAdded(ability)) ? key : Key.None;

    string WhereHeGetsIt()
    {
        var (name, level) = (ability.ShopVariables.Name, ability.ShopVariables.playerLvl);
        return ShopManager.Instance!.BoughtAlredy(ability) ? $"\"{name}\" isn't ready: choose it in the shop"
            : PlayerInfoManager.Level < level ? $"{what}? The shop has \"{name}\" for you from level {level} on" : $"{what}? The shop sells \"{name}\" for that";
    }
}
