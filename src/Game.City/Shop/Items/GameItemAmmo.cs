namespace Game.Items;

/// <summary>A pack of rounds. How many of them the hero has left is how often he has it.</summary>
public sealed class GameItemAmmo : GameItem
{
    public AmmoTypes AmmoType;

    public override void Init() => AmmoManager.Instance?.CreateContainer(this);

    public override bool SameParametrWithOther(object[] parametrs) => AmmoType.Equals(parametrs[0]);
}
