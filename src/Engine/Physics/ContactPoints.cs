using Jitter2.Dynamics;

namespace RooftopRedline.Engine;

/// <summary>The points of one pair in the library. Those that took no part hold whatever was there before.</summary>
static class ContactPoints
{
    public const int Most = 4;

    /// <summary>The upper four bits name the points that took part in the last solution, also those that broke since.</summary>
    public static bool TookPart(this in ContactData data, int point) => ((data.UsageMask >> 4 | data.UsageMask) >> point & 1) != 0;

    public static ref ContactData.Contact Point(this ref ContactData data, int point)
    {
        switch (point)
        {
            case 0: return ref data.Contact0;
            case 1: return ref data.Contact1;
            case 2: return ref data.Contact2;
            default: return ref data.Contact3;
        }
    }
}
