using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Finds out whether the game may read its own files. If not, nothing else in the garage would work.</summary>
public sealed class CheckPermission : Component
{
    public Element PermissionRequiredParent = null!;
    public MainGarageManager mgm = null!;

    const string Probe = "Misc/TestObject";

    protected override void Started()
    {
        bool mayRead = World.Assets.Find<string>(Probe) != null;
        PermissionRequiredParent.IsShown = !mayRead;
        if (!mayRead) mgm.look.mainButtonsParent.IsShown = mgm.bar.upBarParent.IsShown = false;
    }
}
