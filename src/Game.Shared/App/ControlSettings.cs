/// <summary>Keeps how the player likes his mouse and his keys.</summary>
public sealed class ControlSettings : Component
{
    const string KeysKey = "KeysMoved", SpeedKey = "MouseSpeed", TurnedKey = "MouseUpLooksDown";

    /// <summary>
    /// Reads back what Save stored under the same three keys, so both must change together.
    /// </summary>
    protected override void Created()
    {
        var input = World.Input;
        input.Keys.Moves = BaseProfile.ResolveValue(KeysKey, "");
        // A stored speed outside the allowed range is pulled to the nearer end, so a damaged or
        // outdated value can't make the mouse unusable.
        input.MouseSpeed = Math.Clamp(BaseProfile.ResolveValue(SpeedKey, 1f), Input.SlowestMouse, Input.FastestMouse);
        input.MouseUpLooksDown = BaseProfile.ResolveValue(TurnedKey, false);
    }

    public static void Save()
    {
        var input = World.Current.Input;
        BaseProfile.StoreValue(input.Keys.Moves, KeysKey);
        BaseProfile.StoreValue(input.MouseSpeed, SpeedKey);
        BaseProfile.StoreValue(input.MouseUpLooksDown, TurnedKey);
    }
}
