namespace Game.Cars;

public sealed partial class UiManager
{
    static readonly string[] finishWords = ["You finished 1st.", "You finished 2nd.", "You finished 3rd.", "You finished 4th."];

    public bool HasFinished { get; private set; }

    /// <summary>The player's, from 1. Once he is over the line it stays.</summary>
    public int Place { get; private set; } = 4;

    /// <summary>Whoever is level with the player counts as ahead of all.</summary>
    void Posicao()
    {
        float mine = carControl[0]._progressDistance;
        int ahead = 0;
        bool isLevel = false;
        for (int i = 1; i < carControl.Length; i++)
        {
            if (carControl[i]._progressDistance > mine) ahead++;
            isLevel |= carControl[i]._progressDistance == mine;
        }
        Place = isLevel ? carControl.Length : ahead + 1;
        (txtFinal.Value, carControl[0]._startPosition) = (finishWords[Place - 1], Place);
        pos1.Write($"{Place}");
    }

    void Finish()
    {
        Posicao();
        HasFinished = true;
        // Nobody holds the wheel any more, and the road goes on.
        if (car[0].Object.Find<AiControl>() is { } autopilot) car[0].Object.Get<CarControl>().IsOn = !(autopilot.IsOn = true);
        btoCams.IsShown = false;
        car[0].interiorActive = 0;
        foreach (var camera in cameras) camera.IsOn = false;
        finalCam.IsOn = finalMenu.IsShown = true;
    }
}
