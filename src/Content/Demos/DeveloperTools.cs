namespace RooftopRedline.Content;

/// <summary>What stands ready in the city for those who build it. A release build has nothing of it.</summary>
static partial class DeveloperTools
{
    public static IEnumerable<SceneObject> Build()
    {
        var tools = new List<SceneObject>();
        AddCheats(tools);
        return tools;
    }

    static partial void AddCheats(List<SceneObject> tools);
}
