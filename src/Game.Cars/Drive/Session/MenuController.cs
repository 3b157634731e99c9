namespace Game.Cars;

/// <summary>Conducts a drive: display, points, pause, events.</summary>
public partial class MenuController : Component;
