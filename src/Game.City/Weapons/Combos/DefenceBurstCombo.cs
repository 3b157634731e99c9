/// <summary>Less gets through to him.</summary>
public sealed class DefenceBurstCombo : BaseComboEffect
{
    public required Defence DefencePerStack;

    Player owner = null!;
    Defence usual = null!;

    protected override void Remember()
    {
        owner = Hero;
        usual = owner.Defence;
    }

    protected override void AddStackEffect() => owner.Defence = usual + DefencePerStack * currStacks;

    protected override void ClearStacksEffects()
    {
        owner.Defence = usual;
        owner.UpdateDefence();          // he may have bought armour meanwhile
    }
}
