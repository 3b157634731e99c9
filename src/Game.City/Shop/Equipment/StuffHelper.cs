namespace Game.Shop;

/// <summary>What a hero, or his ragdoll, wears, and the bones that others move.</summary>
public class StuffHelper : Component
{
    public int[] DefaultClotheses = [];                 // the numbers of what he wears unless he has put on something else
    public Dictionary<SkinSlot, SceneObject> Placeholders = [];     // where accessories hang
    public Action<IReadOnlyList<GameItemClothes>>? Dressing;        // shows these clothes on the body
    public Transform? LeftUpperArm, LeftForeArm, RightUpperArm, RightForeArm, Spine, Chest;

    /// <summary>Bones that nobody has named are found by the names that all skeletons share, now, while they hang below him.</summary>
    protected override void Created()
    {
        LeftUpperArm ??= Bone("upper_arm.L");
        LeftForeArm ??= Bone("forearm.L");
        RightUpperArm ??= Bone("upper_arm.R");
        RightForeArm ??= Bone("forearm.R");
        Spine ??= Bone("spine");
        Chest ??= Bone("chest");
    }

    Transform? Bone(string name) => Object.FindNamed(name)?.Transform;
}
