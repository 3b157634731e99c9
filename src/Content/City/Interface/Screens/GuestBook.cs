using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A word about the game for those who come after, thanked once.</summary>
sealed class GuestBook : Row
{
    public GuestBook() : base(16)
    {
        var pack = new RatePack { StorePage = Addresses.Store, Rate = this };
        Add(new Text($"The guest book has an empty page. Sol gives {FreeMoney.Amount:N0} for a line", TextStyle.Strong), new Space(),
            new Button("Write", pack.RateUS));
        Add(pack);
    }
}
