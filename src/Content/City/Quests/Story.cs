namespace RooftopRedline.Content;

/// <summary>What the files of the story hold, as the scene needs it.</summary>
sealed class Story
{
    /// <summary>Every quest, each below the one that it follows.</summary>
    public readonly SceneObject Quests = new("Quests");

    public readonly SceneObject Start = new("Quest start");         // where all of them begin

    public readonly List<QuestCrowd> Crowds = [];
    public string FirstCall = "";                                   // a dialog
    public string[] Marks = [];                                     // on the map, where quests begin
    public StartSpontaiousQuest Offers = new();
    public int[] Weapons = [], Vehicles = [];                       // numbers of items that may be on offer
}
