/*
 * Opens the page it is given and pays a bonus on the first call only. A flag in the profile
 * decides both the payment and the text.
 */
using RooftopRedline.Engine.Ui;

namespace Game.FollowUs;

/// <summary>Leads to the maker's pages, and thanks once for the first visit.</summary>
public sealed class FollowUs : Component
{
    public int bonus = 15000;
    public required Text bonusText;

    const string Key = "SocialBonus";

    public static bool BonusUsed
    {
        get => BaseProfile.ResolveValue(Key, false);
        set => BaseProfile.StoreValue(value, Key);
    }

    protected override void Enabled() => ChangeText();

    public void ChangeText() => bonusText.Value = BonusUsed ? "Follow us" : "Follow us to get bonuses 15000 money";

    public void Open(string page)
    {
        World.Outside.OpenPage?.Invoke(page);
        if (!BonusUsed)
        {
            BonusUsed = true;
            PlayerInfoManager.Money += bonus;
        }
        // Comes after the flag is stored, since the text is chosen by it.
        ChangeText();
    }
}
