/*
 * Holds item numbers by slot: weapons and clothes in dictionaries under string keys, abilities in
 * two arrays by index. The key tables and the weapon key helpers translate between slots and those
 * keys. A loadout read from a saved game goes through Repair before it is used, because the rest
 * relies on the keys and lengths restored there. Changes here touch numbers alone;
 * PlayerStoreProfile.SaveLoadout stores them and has the items told.
 */
using System.Globalization;

namespace Game.Shop;

/// <summary>What the hero wears, carries and is able to do: the numbers of the items in his slots, 0 for an empty one. Saved as it is.</summary>
public sealed class Loadout
{
    /// <summary>
    /// Part of the saved keys: with another prefix, Repair would drop the weapons of existing
    /// games.
    /// </summary>
    public const string WeaponsKeyPrefix = "WeaponSlot";

    /// <summary>In the order in which they are saved.</summary>
    public static readonly OrderedDictionary<SkinSlot, string> KeyFromSkinSlot = new()
    {
        [SkinSlot.Head] = "HeadID", [SkinSlot.Face] = "FaceID", [SkinSlot.Body] = "BodyID", [SkinSlot.Arms] = "ArmsID",
        [SkinSlot.Forearms] = "ForearmsID", [SkinSlot.Hands] = "HandsID", [SkinSlot.Thighs] = "UpperLegsID",
        [SkinSlot.Shins] = "LowerLegsID", [SkinSlot.Foots] = "FootsID",
        [SkinSlot.Hat] = "HatID", [SkinSlot.Glass] = "GlassID", [SkinSlot.Mask] = "MaskID",
        [SkinSlot.LeftBracelet] = "LeftBraceletID", [SkinSlot.RightBracelet] = "RightBraceletID",
        [SkinSlot.LeftHuckle] = "LeftHuckleID", [SkinSlot.RightHuckle] = "RightHuckleID",
        [SkinSlot.LeftPalm] = "LeftPalmID", [SkinSlot.RightPalm] = "RightPalmID",
        [SkinSlot.LeftToe] = "LeftToeID", [SkinSlot.RightToe] = "RightToeID",
        [SkinSlot.ExternalBody] = "ExternalBodyID", [SkinSlot.ExternalForearms] = "ExternalForearmsID", [SkinSlot.ExternalFoots] = "ExternalFootsID",
    };

    /// <summary>
    /// Has to stand below KeyFromSkinSlot, since static fields are set in the order of the text.
    /// Two slots with the same key would make ToDictionary throw.
    /// </summary>
    public static readonly Dictionary<string, SkinSlot> SkinSlotFromKey
        = KeyFromSkinSlot.ToDictionary(static pair => pair.Value, static pair => pair.Key);

    public Dictionary<string, int> Weapons = [];
    public Dictionary<string, int> Skin = KeyFromSkinSlot.Values.ToDictionary(static key => key, static _ => 0);
    /// <summary>
    /// Repair repeats these lengths. FirstStart copies its skills into the second array, which
    /// throws if there are more than five.
    /// </summary>
    public int[] ActiveSuperpowers = new int[3], PasiveSuperpowers = new int[5];

    /// <summary>
    /// Contains the zeros of empty slots, repeats a piece that covers several, and leaves out
    /// abilities.
    /// </summary>
    public List<int> AllValues => [.. Skin.Values, .. Weapons.Values];

    public int WornOn(SkinSlot slot) => Skin.GetValueOrDefault(KeyFromSkinSlot[slot]);

    /// <summary>0 bares them.</summary>
    public void Wear(int item, SkinSlot[] slots)
    {
        foreach (var slot in slots) Skin[KeyFromSkinSlot[slot]] = item;
    }

    /// <summary>Each one once, although some cover more than one slot.</summary>
    public List<int> GetEquipedSkinIDs() => [.. Skin.Values.Where(static id => id != 0).Distinct()];

    /// <summary>After an older or a damaged game: what is missing is empty, and what nobody knows any more goes. Says what has gone.</summary>
    public List<string> Repair(Func<int, bool> isKnown)
    {
        List<string> gone = [];
        (Weapons, Skin) = (Weapons ?? [], Skin ?? []);
        // EquipAll parses these keys and would throw on a malformed one. "WeaponSlot2" stays;
        // "WeaponSlot", "WeaponSlotX" and "WeaponSlot-1" go.
        foreach (string slot in Weapons.Keys.Where(static key => !IsWeaponSlot(key)).ToArray())
        {
            gone.Add(slot);
            Weapons.Remove(slot);
        }
        foreach (string slot in KeyFromSkinSlot.Values) Skin.TryAdd(slot, 0);
        foreach (var slots in (Dictionary<string, int>[])[Weapons, Skin])
            foreach (var (slot, item) in slots.ToArray())
                if (!Keeps(item)) slots[slot] = 0;
        // Resize makes a new array out of null, fills up a short one with zeros and cuts a long
        // one. What is cut off isn't reported.
        Array.Resize(ref ActiveSuperpowers, 3);
        Array.Resize(ref PasiveSuperpowers, 5);
        foreach (int[] slots in (int[][])[ActiveSuperpowers, PasiveSuperpowers])
            for (int i = 0; i < slots.Length; i++)
                if (!Keeps(slots[i])) slots[i] = 0;
        return gone;

        // Also notes what it refuses, so an unknown piece that covers two slots is listed twice.
        bool Keeps(int item)
        {
            if (item == 0 || isKnown(item)) return true;
            gone.Add($"item {item}");
            return false;
        }
    }

    static bool IsWeaponSlot(string key)
        => key.StartsWith(WeaponsKeyPrefix, StringComparison.Ordinal)
            && int.TryParse(key.AsSpan(WeaponsKeyPrefix.Length), NumberStyles.None, CultureInfo.InvariantCulture, out _);

    /// <summary>
    /// Slot 2 gives "WeaponSlot2", which WeaponSlotFromKey turns back into 2.
    /// </summary>
    public static string KeyFromWeaponSlot(int slotIndex) => WeaponsKeyPrefix + slotIndex.ToString(CultureInfo.InvariantCulture);
    public static int WeaponSlotFromKey(string key)
        => int.Parse(key.AsSpan(WeaponsKeyPrefix.Length), NumberStyles.None, CultureInfo.InvariantCulture);
}
