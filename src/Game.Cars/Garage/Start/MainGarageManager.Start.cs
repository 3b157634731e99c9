using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Opening the garage, and the choice between the two games.</summary>
public sealed partial class MainGarageManager
{
    public Element fadeStart = null!, fadeLoading = null!, fadeClose = null!;
    public Element stuntbutton = null!, openworldbutton = null!;
    public Skin[] selectedsprite = [], Unslselectedsprite = [];        // of the first and the second of them
    public Element driveParent = null!, selectcar = null!, leftrightarrowbtn = null!;
    public Element Rate = null!;
    public Daylight todSky = null!;

    public int currentGameStatus, currentCareerStatus;
}
