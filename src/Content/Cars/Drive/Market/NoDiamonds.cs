using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Says where diamonds come from while there is none. Whoever wanted to buy help in a run was led here.</summary>
sealed class NoDiamonds() : Text("")
{
    protected override void Enabled()
    {
        IsParagraph = true;
        bool hasNone = Saved.Int(SavedKeys.Diamond) == 0;
        Value = hasNone ? "You have no diamond. They lie on roofs, in quarries and where no car should be." : "";
    }
}
