using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// A place where several have something to say: only the first of them who has is seen. The others keep their keys. Below a card, which has all keys,
/// nobody speaks.
/// </summary>
public sealed class OneAtATime : Element
{
    protected override void Late()
    {
        bool isTaken = false;
        foreach (var speaker in Shown)
        {
            bool speaks = !isTaken && speaker.Alpha > 0 && HasWords(speaker);
            speaker.CrossAlpha = isTaken || speaks && Screen.HasPanel ? 0 : 1;
            isTaken |= speaks;
        }
    }

    static bool HasWords(Element speaker)
    {
        foreach (var line in speaker.Shown)
            if (line.Alpha > 0) return true;
        return false;
    }
}
