/*
 * Keeps the garage's references for its settings controls: the buttons, labels and sliders, the
 * skins that show a button as chosen or not, and the source of the music.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

public sealed partial class MainGarageManager
{
    public Element settingsParent = null!;
    public Element kmButton = null!, mileButton = null!;
    public Colour activeButtonColor, deactiveButtonColor;
    public Text[] KMLabels = [], KMHLabels = [], mapKMLabels = [];

    // A look for each state of a button; its place in the list is that of the button.
    public Element buttoncontrolbutton = null!, tiltbuttoncontrol = null!, autobutton = null!, manualbutton = null!;
    public Element viewcamewraButton = null!, audiobutton = null!, tiltbutton = null!;
    public Element lowGraphicsButton = null!, mediumGraphicsButton = null!, highGraphicsButton = null!;
    /// <summary>
    /// Each array of chosen looks has a partner for the same buttons when not chosen. They start
    /// empty, so they must be filled before a button's place is looked up in them.
    /// </summary>
    public Skin?[] selectedcontrolbutton = [], Unselectedcontrolbutton = [], selectedautobutton = [], Unselectedautobutton = [],
        selectedsliderbutton = [], Unselectedsliderbutton = [], lowgraphicsselected = [], lowgraphicsUnselected = [],
        Mediamhgraphicsselected = [], MediamhgraphicsUnselected = [], highgraphicsselected = [], highgraphicUnsselected = [];

    public Slider audioVolumeSlider = null!, cameraViewDistanceSlider = null!, tiltSensitivitySlider = null!;
    /// <summary>
    /// Created puts the source from BackgroundMusic here, in place of whatever was assigned before.
    /// </summary>
    public SoundSource musicAudioSource = null!;
}
