/*
 * Builds a shelf with one item that turns the player into a robot for a set time. Changer ties the
 * hero's template to its duration, the room it takes and its preview.
 */
namespace RooftopRedline.Content;

/// <summary>To be somebody else for some minutes.</summary>
public static class OtherHeroes
{
    public const int Robot = 603;

    public static SceneObject Build()
    {
        // The description names the time in words: 240 seconds are its four minutes.
        var shelf = Goods.Shelf(600, ItemsTypes.Bonus, "stamina", "Someone Else");
        shelf.Add(Goods.Item(Changer(HeroRobot.Hero, "Machines/transformer", seconds: 240, room: new(3, 5, 3)), Robot, ItemsTypes.PowerUp, "mech", "Off-Duty Robot",
            "Four minutes as a robot that folds into a car. Don't ask how.", gems: 40, level: 11, vip: 2));
        return shelf;
    }

    /// <summary>
    /// PreviewVariables is filled in, not replaced: the item has to bring that object itself.
    /// </summary>
    static GameItemPlayerChanger Changer(Template hero, string look, int seconds, Vector3 room) => new()
    {
        NewPlayerPrefab = hero, Duration = seconds, ModelSizeVector = room,
        PreviewVariables =
        {
            PreviewModel = ShownModel.Of(look),
            CameraPosition = PreviewCameraPositions.GarageRobot, DummyPosition = PreviewDummyPositions.None, ItemPosition = PreviewItemPositions.Garage,
        },
    };
}
