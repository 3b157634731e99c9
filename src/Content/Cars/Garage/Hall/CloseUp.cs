namespace RooftopRedline.Content;

/// <summary>A part of a car to look at, from so far away and so much above it, in metres.</summary>
readonly record struct CloseUp(CarPart Part, float Distance, float Above)
{
    /// <summary>None where a screen is about the whole car.</summary>
    public static CloseUp? Of(string screen) => screen switch
    {
        "HOOD PAINT" or "HOOD METAL" or "HOODS" => new(CarPart.Hood, 4.2f, 1.1f),
        "ROOF PAINT" or "ROOF METAL" => new(CarPart.Roof, 4.6f, 1.5f),
        "SPOILER PAINT" or "SPOILER METAL" or "SPOILERS" => new(CarPart.Spoiler, 4, 0.8f),
        "RIMS PAINT" or "RIMS METAL" or "RIMS" or "TYRES" => new(CarPart.Wheel, 3, 0.35f),
        "CALIPER PAINT" or "CALIPER METAL" => new(CarPart.Wheel, 2, 0.15f),
        "TUNING STANCE" => new(CarPart.Wheel, 4, -0.05f),
        "HEAD LAMPS" => new(CarPart.HeadLamps, 3.6f, 0.4f),
        "BRAKE LAMPS" => new(CarPart.BrakeLamps, 3.6f, 0.4f),
        _ => null,
    };
}
