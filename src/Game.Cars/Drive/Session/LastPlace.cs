using System.Globalization;

namespace Game.Cars;

/// <summary>Each map's next drive goes on where the last one was left, on a road, and not in the middle of an event or before a door.</summary>
public sealed class LastPlace : DrivePart
{
    const float LooksEvery = 1;             // seconds

    string here = "";

    /// <summary>Nothing before the first drive there.</summary>
    internal static (Vector3 At, float Heading)? Of(string mapID)
    {
        Span<float> numbers = stackalloc float[4];
        int count = 0;
        foreach (string word in Saved.Text(SavedKeys.MapLastPlace(mapID)).Split(' '))
            if (count == numbers.Length || !float.TryParse(word, CultureInfo.InvariantCulture, out numbers[count++])) return null;
        return count == numbers.Length ? (new(numbers), numbers[3]) : null;
    }

    protected override void Created() => World.Store.Remembering += Remember;

    protected override void Started() => Every(LooksEvery, Look);

    static string Here => string.Create(CultureInfo.InvariantCulture, $"{Car.Position.X:0.0} {Car.Position.Y:0.0} {Car.Position.Z:0.0} {Car.Angles.Y:0}");

    void Look()
    {
        bool isOffered = Drive.Offer.eventTriggerParent.IsShown || Drive.Signposts.shopEnterParent.IsShown;
        if (kervController is { OnGround: true, IsOnRoad: true } && !Drive.Run.IsInEvent && !isOffered && !Drive.Pause.IsLeaving) here = Here;
    }

    /// <summary>Back to where everybody begins there: where he came back to the place he stands already.</summary>
    internal void ForgetWay()
    {
        here = "";
        Saved.Set(SavedKeys.MapLastPlace(Drive.gpm.mapID), here);
    }

    void Remember()
    {
        if (here != "") Saved.Set(SavedKeys.MapLastPlace(Drive.gpm.mapID), here);
    }

    /// <summary>Whichever way one leaves, also by closing the window.</summary>
    protected override void Destroyed()
    {
        World.Store.Remembering -= Remember;
        Remember();
    }
}
