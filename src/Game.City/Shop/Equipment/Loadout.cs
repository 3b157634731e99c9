using System.Globalization;

namespace Game.Shop;

/// <summary>What the hero wears, carries and is able to do: the numbers of the items in his slots, 0 for an empty one. Saved as it is.</summary>
public sealed class Loadout
{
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

    public static readonly Dictionary<string, SkinSlot> SkinSlotFromKey
        = KeyFromSkinSlot.ToDictionary(static pair => pair.Value, static pair => pair.Key);

    public Dictionary<string, int> Weapons = [];
    public Dictionary<string, int> Skin = KeyFromSkinSlot.Values.ToDictionary(static key => key, static _ => 0);
    public int[] ActiveSuperpowers = new int[3], PasiveSuperpowers = new int[5];

    public List<int> AllValues => [.. Skin.Values, .. Weapons.Values];

    public int WornOn(SkinSlot slot) => Skin.GetValueOrDefault(KeyFromSkinSlot[slot]);

    /// <summary>0 bares them.</summary>
    public void Wear(int item, SkinSlot[] slots)
    {
        foreach (var slot in slots) Skin[KeyFromSkinSlot[slot]] = item;
    }

    /// <summary>Each one once, although some cover more than one slot.</summary>
    public List<int> GetEquipedSkinIDs() => [.. Skin.Values.Where(static id => id != 0).Distinct()];

    public static string KeyFromWeaponSlot(int slotIndex) => WeaponsKeyPrefix + slotIndex.ToString(CultureInfo.InvariantCulture);
    public static int WeaponSlotFromKey(string key)
        => int.Parse(key.AsSpan(WeaponsKeyPrefix.Length), NumberStyles.None, CultureInfo.InvariantCulture);
}
