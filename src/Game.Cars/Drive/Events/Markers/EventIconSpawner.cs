namespace Game.Cars;

/// <summary>Puts the marker of its kind over an event.</summary>
public sealed class EventIconSpawner : Component
{
    public string iconNameToSpawn = "";

    protected override void Created() => InstantiateIcon();

    public void InstantiateIcon() => Object.AddIcon("Events/Icons/" + iconNameToSpawn);
}
