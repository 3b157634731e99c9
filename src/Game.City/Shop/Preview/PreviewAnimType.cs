namespace Game.Shop;

/// <summary>What the dummy does with the item.</summary>
public enum PreviewAnimType { None = -1, Idle, Rifle, Pistol, Melee, Shotgun, Minigun, RPG, Braslet, Body, Hands, Legs, Knife, BaseBoll,
    ShowMeThatShit, AXE, IronFly, ShootRope, SuperLanding, ClimbWalls, SuperKick }
