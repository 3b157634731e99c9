using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>A card of the workshop: one thing to change, or a few of a kind.</summary>
/// <param name="Icon">Its picture in the interface.</param>
public sealed record Job(string Name, string Icon, params Change[] Changes)
{
    public string Menu { get; init; } = Name;           // of the step that the garage is in while it is open
    public string Heading { get; init; } = Name;        // over its tools

    /// <summary>Where one points at a part of the car first. The pivot is what slides in and out.</summary>
    public (Element Parent, Element Pivot)? Spots;
}
