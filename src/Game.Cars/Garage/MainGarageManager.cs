using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>
/// Runs the garage: opens it and leads from page to page. Each page, window and concern is a section of its own, which the screens fill in.
/// </summary>
public sealed partial class MainGarageManager : Component
{
    // ---- what one sees in the hall -------------------------------------------------------------------------------------

    public readonly GarageRig rig;
    public readonly CarLineUp lineUp;

    // ---- pages, and the bar above them ---------------------------------------------------------------------------------

    public readonly GarageBar bar;
    public readonly StartMenu start;
    public readonly CarRoster roster;
    public readonly FreeLook look;
    public readonly GarageMaps maps;
    public readonly GarageUpgrades upgrades;
    public readonly CarSettings settings;

    // ---- the workshop --------------------------------------------------------------------------------------------------

    public readonly Workshop workshop;
    public readonly Tuning tuning;
    public readonly ToolBench bench;
    public readonly EntrySelector selector;
    public readonly InstallOffer offer;

    // ---- windows in front ----------------------------------------------------------------------------------------------

    public readonly PurchaseQuestion purchase;
    public readonly GarageMarket market;
    public readonly GarageMessages messages;
    public readonly GaragePrompts prompts;
    public readonly GarageRewards rewards;
    public readonly GaragePermission permission;

    // ---- and the rest --------------------------------------------------------------------------------------------------

    public readonly GarageGate gate;
    public readonly GarageMusic music;
    public readonly GarageLinks links;

    public Panel UIroot = null!;
    public SoundSource effectAudioSource = null!, clickAudioSource = null!;

    public MainGarageManager()
    {
        (rig, lineUp) = (new(this), new(this));
        (bar, start, roster, look, maps, upgrades, settings) = (new(this), new(this), new(this), new(this), new(this), new(this), new(this));
        (workshop, tuning, bench, selector, offer) = (new(this), new(this), new(), new(this), new(this));
        (purchase, market, messages, prompts, rewards, permission) = (new(this), new(this), new(this), new(this), new(this), new(this));
        (gate, music, links) = (new(this), new(this), new(this));
    }

    // ---- by which other rooms know the garage --------------------------------------------------------------------------

    public void UpdateMainLabels() => bar.UpdateMainLabels();
    public void CloseMarket() => market.CloseMarket();
    public IEnumerator<Wait> DriveCo(string scene) => gate.DriveCo(scene);
    public void OpenMapsButton() => gate.OpenMapsButton();
    public IEnumerator<Wait> AskPermissionRoutine() => permission.AskPermissionRoutine();
    public void PermissionGranted() => permission.PermissionGranted();
}
