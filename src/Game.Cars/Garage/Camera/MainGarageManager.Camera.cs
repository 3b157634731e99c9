using RooftopRedline.Engine.Ui;

namespace Game.Cars;

public sealed partial class MainGarageManager
{
    public Picture renderedTextureObject = null!;       // shows the frozen frame
    public CameraTexture? renderTexture;
    public Routine? freezeCo;
}
