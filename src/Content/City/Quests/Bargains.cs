namespace RooftopRedline.Content;

/// <summary>Finds the things that may be on offer, before the first of them is picked.</summary>
[Order(-10)]
sealed class Bargains(Story story) : Component
{
    protected override void Started()
        => (story.Offers.bunchOfWeaponRewards, story.Offers.bunchOfVehicleRewards) = (Find(story.Weapons), Find(story.Vehicles));

    static GameItem[] Find(int[] numbers) => [.. numbers.Select(ItemsManager.Instance.GetItem).OfType<GameItem>()];
}
