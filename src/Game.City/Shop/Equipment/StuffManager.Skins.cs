/*
 * Puts clothes and accessories on and off by writing their numbers into the current loadout, then
 * rebuilds the look of the hero and his ragdoll from it. EquipSkin and UnequipSkin call themselves
 * for related pieces, with withoutUpdate set so that only the outermost call redraws. Pieces and
 * abilities can take each other off, and the flags withAbility and withSkin keep that from going
 * round in circles. The two static update methods work on whatever helper and loadout they are
 * given.
 */
namespace Game.Items;

/// <summary>What the hero wears. The loadout alone knows it; how he looks follows from that.</summary>
public sealed partial class StuffManager
{
    static Loadout Worn => PlayerStoreProfile.CurrentLoadout;

    void ProceedSkin(GameItemSkin skin, bool equipOnly)
    {
        if (!equipOnly && AlredyEquiped(skin)) UnequipSkin(skin, withAbility: true);
        else EquipSkin(skin);
    }

    // ---- on and off ------------------------------------------------------------------------------------------------------

    /// <summary>What is in its way comes off, whole.</summary>
    public void EquipSkin(GameItemSkin? skin, bool withoutUpdate = false)
    {
        if (skin == null) return;
        // Has to come before Wear, which overwrites the numbers by which the other pieces are
        // found. If a piece over Body and Arms gives way to one for Body alone, Arms is left at 0.
        foreach (var slot in skin.OccupiedSlots)
            if (ItemInSkinSlot(slot) is GameItemSkin other && other != skin) UnequipSkin(other, withAbility: true, withoutUpdate: true);
        Worn.Wear(skin.ID, skin.OccupiedSlots);
        if (skin is GameItemClothes clothes)
            foreach (var accessory in clothes.RelatedAccesories) EquipSkin(accessory, withoutUpdate: true);
        if (!withoutUpdate) Refresh();
        // The nested calls have saved as well, so ItemsInUse sees the steps between. An item that
        // comes off and goes on again within one call is told of both.
        PlayerStoreProfile.SaveLoadout();
    }

    public void UnequipSkin(GameItemSkin? skin, bool withAbility, bool withoutUpdate = false)
    {
        if (skin == null) return;
        Worn.Wear(0, skin.OccupiedSlots);
        if (skin is GameItemClothes clothes)
            foreach (var accessory in clothes.RelatedAccesories) UnequipSkin(accessory, withAbility: true, withoutUpdate: true);
        if (!withoutUpdate) Refresh();
        // With withSkin false, UnequipAbility returns before it gets to the skins, and so doesn't
        // come back here.
        if (withAbility)
            foreach (var ability in skin.RelatedAbilitys) UnequipAbility(ability, withSkin: false);
        PlayerStoreProfile.SaveLoadout();
    }

    // ---- questions -------------------------------------------------------------------------------------------------------

    public static int IDInSkinSlot(SkinSlot slot) => Worn.WornOn(slot);
    public static bool SkinSlotIsEmpty(SkinSlot slot) => IDInSkinSlot(slot) == 0;
    public static GameItem? ItemInSkinSlot(SkinSlot slot) => ItemsManager.Instance.GetItem(IDInSkinSlot(slot));

    /// <summary>What would have to come off, apart from what it simply replaces.</summary>
    public static List<GameItem> GetSkinConflicts(GameItem item)
    {
        List<GameItem> conflicts = [];
        if (item is not GameItemSkin skin)
        {
            World.Current.Log.Warning("Trying to proceed unknown item as skin or accessory.", item.Object);
            return conflicts;
        }
        // The first slot is the piece's main place, and whatever shares it is simply replaced. For
        // a piece over Body and Arms, a worn one that begins at Arms is a conflict, while one that
        // begins at Body isn't. A worn piece found in two of the further slots is listed twice.
        foreach (var slot in skin.OccupiedSlots.Skip(1))
            if (ItemInSkinSlot(slot) is GameItemSkin worn && worn.OccupiedSlots[0] != skin.OccupiedSlots[0]) conflicts.Add(worn);
        return conflicts;
    }

    // ---- how he looks ----------------------------------------------------------------------------------------------------

    /// <summary>Standing and lying.</summary>
    void Refresh()
    {
        foreach (var helper in (ReadOnlySpan<StuffHelper?>)[CurrentHelper, CurrentHelperRagdoll])
        {
            // Both are null while there is no PlayerManager.
            if (helper == null) continue;
            UpdateAllAccesories(helper, Worn);
            UpdateClothes(helper, Worn);
        }
    }

    /// <summary>Where he wears nothing, he wears what he always does.</summary>
    public static void UpdateClothes(StuffHelper helper, Loadout loadout)
    {
        List<GameItemClothes> shown = [];
        foreach (int id in loadout.GetEquipedSkinIDs())
            if (ItemsManager.Instance.GetItem(id) is GameItemClothes clothes) shown.Add(clothes);
        foreach (int id in helper.DefaultClotheses)
        {
            if (ItemsManager.Instance.GetItem(id) is not GameItemClothes usual || usual.HideByDefault) continue;
            // One covered slot is enough to hide the usual piece: if it spans Thighs and Shins,
            // anything worn on Shins removes it from both.
            if (usual.OccupiedSlots.All(slot => loadout.WornOn(slot) == 0)) shown.Add(usual);
        }
        helper.Dressing?.Invoke(shown);
    }

    /// <summary>One that covers two places hangs at the first.</summary>
    public static void UpdateAllAccesories(StuffHelper helper, Loadout loadout)
    {
        foreach (var (slot, place) in helper.Placeholders)
        {
            // Comes before the check, so that a place whose accessory was taken off is cleared
            // too, and repeated calls don't pile up models.
            place.Empty();
            // An accessory that occupies LeftPalm and then RightPalm is built at LeftPalm, and the
            // other place stays empty.
            if (ItemsManager.Instance.GetItem(loadout.WornOn(slot)) is not GameItemAccessory accessory
                || accessory.OccupiedSlots[0] != slot) continue;
            if (accessory.ModelPrefab is { } model) place.Add(model.Build());
            else World.Current.Log.Error("Accesorry model doesn't exist.", accessory.Object);
        }
    }
}
