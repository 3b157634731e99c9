/// <summary>Something to wear.</summary>
public class GameItemSkin : GameItem
{
    public SkinSlot[] OccupiedSlots = [];                   // the first one is where it belongs
    public GameItemAbility[] RelatedAbilitys = [];          // lost when it is taken off
    public StatAttribute[] StatAttributes = [];
    public Defence Defence = new();                         // on top of his own while he wears it
}
