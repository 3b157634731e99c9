/*
 * The three buttons share one FollowUs component: each hands it a different address to open, and
 * the row's first text serves as its bonusText.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The pages on which the city tells its news.</summary>
sealed class FollowRow : Row
{
    public FollowRow() : base(16)
    {
        var words = new Text("", TextStyle.Strong);
        var follow = new Game.FollowUs.FollowUs { bonusText = words };
        Add(words, new Space(), new Button("Our page", () => follow.Open(Addresses.Social)).Named("Page"),
            new Button("Short news", () => follow.Open(Addresses.Microblog)).Named("News"),
            new Button("Films", () => follow.Open(Addresses.Films)).Named("Films"));
        Add(follow);
    }
}
