/*
 * Builds one scene object with a child for each achievement of the city. Every entry passes
 * through Goal, which fills in picture, texts and reward, while Money, Gems and Prize make the
 * three sorts of reward. What counts as progress is up to the achievement classes; only the deaths
 * and the vehicles to collect are listed here.
 */
using Death = SuicideAchievment.DethType;

namespace RooftopRedline.Content;

/// <summary>What there is to achieve in the city. Progress is saved under the names: a renamed one begins anew.</summary>
static class Goals
{
    public static readonly Happening[] Sounds = [new(TypeOfSound.GetAchievment, "achievement")];

    /// <summary>
    /// Most numbers in the descriptions are mere words and set nothing, so they have to be kept in
    /// step with the classes by hand. "Ten kinds of vehicle" must match the length of carsYouNeed.
    /// In TitleOf for deaths, the last arm takes whatever isn't named, so a further kind of death
    /// would be called "the firework" until it gets its own. The one for vehicles throws if the
    /// fleet has no such model.
    /// </summary>
    public static SceneObject Build() => new("Achievements")
    {
        Goal(new DieAchievment(), "landing", "Ten Soft Landings", "Be knocked out ten times, and wake up again. The nurses save your chair.", Money(2500, 150)),
        Goal(new KillAchievement(), "word", "A Word with Ten People", "Knock out ten people who asked for it.", Money(1000, 200)),
        Goal(new GetStoreAchievement(), "customer", "Valued Customer", "Buy ten things. Keep the bags.", Gems(5)),
        Goal(new GetLevellAchievement(), "floor", "Twentieth Floor", "Reach level 20. The view was promised.", Gems(40)),
        Goal(new SuicideAchievment
        {
            deathYouNeed = [Death.Drowing, Death.Falling, Death.CarAccident, Death.Shooting, Death.Explosion],
            TitleOf = static death => death switch
            {
                Death.Drowing => "the water", Death.Falling => "the fall", Death.CarAccident => "the car", Death.Shooting => "the shot", _ => "the firework",
            },
        }, "bad_day", "A Complete Bad Day", "Drown, fall, crash, get shot, and meet a firework. Separately.", Money(6000, 400)),
        Goal(new CarThiefAchievement
        {
            carsYouNeed =
            [
                VehicleList.RateSpacer, VehicleList.MotoCrosser, VehicleList.MamasCar, VehicleList.Universal, VehicleList.Van,
                VehicleList.SteelSnake, VehicleList.Hammster, VehicleList.Arancione, VehicleList.Longcarr, VehicleList.Police,
            ],
            TitleOf = static model => Fleet.All.First(plan => plan.Kind == model).Title,
        }, "wheel", "Borrowed, All of Them", "Take a seat in ten kinds of vehicle. Adjust the mirror.", Money(7000, 500)),
        Goal(new TaxiDriverAchievement(), "taxi", "The Meter Is Running", "Drive a taxi for ten minutes. Mention the weather.", Money(3500, 250)),
        Goal(new DrownTankAchievement(), "submarine", "Briefly a Submarine", "Take a tank for a swim.", Gems(8)),
        Goal(new GetQorvinCollectionAchievement(), "weathercock", "Every Wind There Is", "Find all the golden weathercocks.", Prize(491)),
        Goal(new GetZirelleCollectionAchievement(), "shell", "The Whole Choir", "Find all the singing shells.", Prize(492)),
        Goal(new GetVelkaroCollectionAchievement(), "plate", "Lost Property Office", "Find all the lost number plates.", Prize(493)),
    };

    /// <summary>
    /// The name goes to the achievement and to its scene object alike. The sign is only the end of
    /// a picture's path: "taxi" gives "Interface/Pictures/Signs/taxi".
    /// </summary>
    static SceneObject Goal(Achievement goal, string sign, string name, string description, UniversalReward reward)
    {
        (goal.achievementPicture, goal.achievementName, goal.achievementDiscription, goal.Rewards)
            = ("Interface/Pictures/Signs/" + sign, name, description, reward);
        return new(name) { goal };
    }

    static UniversalReward Money(int amount, int experience) => new() { MoneyReward = amount, ExperienceReward = experience };
    /// <summary>
    /// The amount goes into MoneyReward here, too; the flag makes it gems. Gems(5) is five gems and
    /// sets no experience.
    /// </summary>
    static UniversalReward Gems(int amount) => new() { MoneyReward = amount, RewardInGems = true };
    /// <summary>
    /// The amounts are the same for each collection: Prize(491) gives 15 gems, 800 experience and
    /// the item with the ID 491.
    /// </summary>
    static UniversalReward Prize(int item) => new() { MoneyReward = 15, RewardInGems = true, ExperienceReward = 800, ItemRewardID = item };
}
