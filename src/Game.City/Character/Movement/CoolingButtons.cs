/*
 * Use flips the buttons at most once per Pause, and ComeBack, asked later on the same clock,
 * switches them on when that time is over.
 */
namespace Game.Character.CharacterController;

/// <summary>Buttons that go for a moment after each use.</summary>
sealed class CoolingButtons
{
    public List<SceneObject> Buttons = [];
    public float Pause = 1;                 // seconds

    double usedAt = double.NegativeInfinity;

    public void Use(double now)
    {
        if (now < usedAt + Pause) return;
        foreach (var button in Buttons) button.IsOn = !button.IsOn;
        usedAt = now;
    }

    public void ComeBack(double now)
    {
        // The first button answers for the whole list.
        if (Buttons.Count == 0 || Buttons[0].IsOn || now < usedAt + Pause) return;
        foreach (var button in Buttons) button.IsOn = true;
    }
}
