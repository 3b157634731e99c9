using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The first menu, the menu of cars, the free look, messages and the market.</summary>
public sealed partial class MainGarageManager
{
    public Element firstMenuParent = null!, carsMenuParent = null!, mainMenuParent = null!, StorePanel = null!;
    public Text cashLabel1 = null!;
    public Element settingsButton = null!, openMarketButton = null!, leftArrow = null!, rightArrow = null!;

    public Element messageParent = null!, messagePivot = null!, mainWarningParent = null!, newCareerCreatedParent = null!;
    public Text messageLabel = null!, mainWarningLabel = null!;
    public Element exitGameConfirmation = null!;

    public Element lookMenuParent = null!, cameraAroundButton = null!, mainButtonsPivot = null!, mainButtonsParent = null!;

    public SoundSource backgroundMusicSource = null!;
    public Sound? intro, loop;

    public Element[] buttonSprites = [];
    public int currentButtonNumber;
    public string currentButtonName = "";
    public Text buttonNameLabel = null!;
}
