namespace RooftopRedline.Content;

/// <summary>What the files of the story hold, as the scene needs it.</summary>
sealed class Story
{
    /// <summary>Every quest, each below the one that it follows.</summary>
    public readonly SceneObject Quests = new("Quests");

    public readonly SceneObject Start = new("Quest start");         // where all of them begin

    public readonly List<QuestCrowd> Crowds = [];
    public readonly Dictionary<string, string> Missed = [], Pitch = [];         // by quest: why its time is up, and why one should take it

    public readonly Dictionary<string, string> Thanks = [];         // by title: what is written on the card with its pay

    public readonly Dictionary<string, float> Hours = [];           // by quest: when it plays, if that matters
    public readonly Dictionary<string, Vector3[]> FreeStreets = [];             // by quest: from where to where nobody else drives

    public string FirstCall = "";                                   // a dialog
    public string[] Marks = [];                                     // on the map, where quests begin
    public StartSpontaiousQuest Offers = new();
    public int[] Weapons = [], Vehicles = [];                       // numbers of items that may be on offer
}
