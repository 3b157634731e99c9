namespace Game.Character.CharacterController;

/// <summary>Where the hero wakes up, and what it costs him.</summary>
public struct RessurectInfo
{
    public Transform? RessurectTransform;
    public int RessurectCost;
    public bool WeaponLost;
    public string? Bill;                        // what the cost is for
}
