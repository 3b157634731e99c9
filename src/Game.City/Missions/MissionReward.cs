/*
 * Holds the icon, colour and title that the start window shows, and leaves the paying to Award in
 * derived classes.
 */
namespace Game.Mission;

public abstract class MissionReward
{
    public string icon = "";
    public Colour iconColor = new(1, 1, 1);
    public string title = "";

    public abstract void Award();
}
