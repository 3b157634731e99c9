using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Whoever has seen an advert to its end has earned something.</summary>
public sealed class RewardThanks : Ask
{
    public RewardThanks(GarageRewards rewards) : base("Reward", 680, rewards.CloseRewardedAdSucces)
    {
        rewards.rewardAdSuccesParent = this;
        Sheet.Add(Heading($"{rewards.Rewardamounts[0]:N0} for you"), Words("That was worth it, wasn't it?"));
        Answers(new Button("ALL RIGHT", rewards.CloseRewardedAdSucces));
    }
}
