/*
 * Fills one shelf with power-ups that turn the player into another figure for a limited time.
 * Changer makes the item with its length, room and preview; Goods.Item adds the number, texts and
 * price, and the shelf collects the results. Each length is given in seconds and told again in the
 * description, so 180 and "three minutes" have to change together.
 */
namespace RooftopRedline.Content;

/// <summary>To be somebody else for some minutes.</summary>
public static class OtherHeroes
{
    public const int Shelf = 600, Robot = 603;

    public static SceneObject Build()
    {
        var shelf = Goods.Shelf(Shelf, ItemsTypes.Bonus, "stamina", "Someone Else");
        shelf.Add(Goods.Item(
            Changer(StandIns.Grandmother, ShopDummy.Person("grandmother"), seconds: 180, room: new(1, 2, 1)),
            601, ItemsTypes.PowerUp, "sprint", "Grandmother's Turn", "Three minutes as her. She ran these roofs before you did, and never needed a weapon.",
            price: 6200, level: 5));
        shelf.Add(Goods.Item(
            Changer(StandIns.Statue, StandIns.Bronze("Statue shown", ShopDummy.Person("grandfather")), seconds: 180, room: new(1, 2.4f, 1)),
            602, ItemsTypes.PowerUp, "armour", "Statue on Leave", "Three minutes in bronze: slow, bored, unarmed, very hard to push over.",
            price: 18500, level: 13));
        // The robot needs more room than the other two, 3 by 5 by 3, and a camera position of its
        // own instead of the default.
        shelf.Add(Goods.Item(
            Changer(HeroRobot.Hero, ShownModel.Of("Machines/transformer"), seconds: 240, room: new(3, 5, 3), PreviewCameraPositions.GarageRobot),
            Robot, ItemsTypes.PowerUp, "mech", "Off-Duty Robot", "Four minutes as a robot that folds into a car. Don't ask how.",
            gems: 40, level: 11, vip: 2));
        return shelf;
    }

    /// <summary>
    /// The hero is what the player becomes, while look is only what the preview shows, so the two
    /// can be different templates.
    /// </summary>
    static GameItemPlayerChanger Changer(Template hero, Template look, int seconds, Vector3 room,
        PreviewCameraPositions seenFrom = PreviewCameraPositions.Weaponry) => new()
    {
        NewPlayerPrefab = hero, Duration = seconds, ModelSizeVector = room,
        PreviewVariables =
        {
            PreviewModel = look,
            CameraPosition = seenFrom,
            DummyPosition = PreviewDummyPositions.None, ItemPosition = PreviewItemPositions.Garage,
        },
    };
}
