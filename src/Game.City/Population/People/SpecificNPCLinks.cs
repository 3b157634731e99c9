namespace Game.Enemy;

/// <summary>What makes one kind of person: bones, temper and what he carries.</summary>
public sealed class SpecificNPCLinks : Component
{
    public SceneObject? Hips, Head, LeftHand, RightHand;
    public Template? UsingWeapons;
    public ActionType SmartActionType = ActionType.Neutral;
    public float SmartSprintTime = 2;       // seconds
}
