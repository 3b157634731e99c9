/*
 * Gives driving tests a map scene that has already run for one second, and reads car, menu and
 * cash anew at each access, so Open comes first.
 */
namespace Game.Cars.Tests;

/// <summary>One car on one of the maps, outside events.</summary>
public abstract class FreeDriving
{
    protected static MenuController Drive => MenuController._instance!;
    protected static Transform Car => TheManager.carObject.Transform;
    protected static Body Body => TheManager.carObject.Get<Body>();
    protected static int Cash => Saved.Int(SavedKeys.Cash);

    protected static PlaySession Open(string scene = "HarbourNight")
    {
        var play = PlaySession.Open(scene);
        play.Advance(1);
        return play;
    }
}
