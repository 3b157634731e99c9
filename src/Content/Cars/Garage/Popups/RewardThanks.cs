using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Whoever has stayed to the end of the film has earned something.</summary>
public sealed class RewardThanks : Ask
{
    public RewardThanks(GarageRewards rewards) : base("Reward", 680, rewards.CloseRewardedAdSucces)
    {
        rewards.rewardAdSuccesParent = this;
        Sheet.Add(Heading($"{rewards.Rewardamounts[0]:N0} from the cinema"), Words("You laughed in the right places."));
        Answers(new Button("Good night", rewards.CloseRewardedAdSucces));
    }
}
