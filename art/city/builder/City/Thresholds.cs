namespace RooftopRedline.Art;

/// <summary>
/// What a house's side makes of its ground. Only the front stands at the height of its pavement: elsewhere a door needs steps where the ground lies a
/// little lower, and has to go where it lies higher or much lower. There cellars look out of the stone.
/// </summary>
public sealed class Thresholds(Site site)
{
    const float Level = 0.3f;               // metres that feet don't mind
    const float Landing = 0.95f, Run = 0.3f, Rise = 0.2f, Half = 0.95f, Highest = 1.6f;             // metres, as the pieces have it
    static readonly int[] counts = [2, 3, 4, 5, 6, 8];

    /// <summary>Metres of the ground above the threshold, at a place along a wall.</summary>
    public float GroundAt(Houses.House house, int side, float along) => site.HeightAt(Before(house, side, along, 0.5f)) - house.Base;

    public float HighestGround(Houses.House house, int side)
    {
        float half = Length(house, side) / 2f - 0.2f, highest = float.NegativeInfinity;
        for (int i = -2; i <= 2; i++) highest = MathF.Max(highest, GroundAt(house, side, half * i / 2));
        return highest;
    }

    public bool IsLevel(Houses.House house, int side, float along = 0) => MathF.Abs(GroundAt(house, side, along)) <= Level;

    /// <summary>Whether one can step out of a door there. Steps are built where they help.</summary>
    public bool LeadsOut(Houses.House house, int side) => IsLevel(house, side) || BuildSteps(house, side);

    bool BuildSteps(Houses.House house, int side)
    {
        foreach (int count in counts)
        {
            float far = Landing + Run * count, drop = -GroundAt(house, side, 0, far + 0.2f);
            if (drop is < Level or > Highest) return false;
            if (drop > count * Rise + 0.02f) continue;
            if (!HasRoom(house, side, far + 0.7f)) return false;
            float facing = house.Facing + 90 * side;
            var threshold = Before(house, side, 0, 0);
            var at = new Vector3(threshold.X, house.Base, threshold.Y);
            site.Put($"door_steps_{count}", at, facing, Detail.Full, 0, house.Owner, new(1, drop, 1));
            site.AddBox(at, facing, new(-Half, -drop - 1, 0), new(Half, 0, Landing));
            site.AddBox(at, facing, new(-Half, -drop - 1, Landing), new(Half, -drop * 0.6f, (Landing + far) / 2));
            Vector3 P(float right, float ahead, float up) => Before(house, side, right, ahead) is var p ? new(p.X, house.Base + up, p.Y) : default;
            site.AddSlope([P(-Half, Landing, 0), P(Half, Landing, 0), P(Half, far, -drop), P(-Half, far, -drop)]);
            site.Take(Before(house, side, 0, far / 2), far / 2 + 0.4f);
            return true;
        }
        return false;
    }

    bool HasRoom(Houses.House house, int side, float far)
    {
        for (float ahead = 0.4f; ahead <= far; ahead += 0.4f)
            foreach (float right in (float[])[-Half, 0, Half])
            {
                var p = Before(house, side, right, ahead);
                if (site.Land.Streets.Pavement(p) < 0.3f || site.HeightAt(p) > house.Base || !site.IsFree(p, 0.1f)) return false;
            }
        return true;
    }

    /// <summary>Stone below the walls, with whatever looks out of it.</summary>
    public void BuildCellar(Houses.House house)
    {
        const float thick = 0.06f, apart = 2.6f, tall = 2.55f, low = 1.15f;         // metres
        for (int side = 0; side < 4; side++)
        {
            float half = Length(house, side) / 2f, deepest = 0;
            for (int i = -4; i <= 4; i++) deepest = MathF.Min(deepest, GroundAt(house, side, half * i / 4));
            if (deepest > -0.05f) continue;
            var (left, right) = (Before(house, side, -half - thick, thick), Before(house, side, half + thick, thick));
            site.AddMasonry(right, left, house.Base + deepest - 0.6f, house.Base + 0.02f, Surface.Paved);
            bool hasDoor = false;
            int count = (int)((2 * half - 1) / apart);
            for (int i = 0; i < count; i++)
            {
                float along = (i - (count - 1) / 2f) * apart, drop = -GroundAt(house, side, along);
                var at = Before(house, side, along, thick);
                if (drop < low || !site.IsFree(Before(house, side, along, 0.7f), 0.3f)) continue;
                bool isDoor = !hasDoor && drop > tall;
                hasDoor |= isDoor;
                site.Put(isDoor ? "cellar_door" : "cellar_window", new(at.X, isDoor ? house.Base - drop : house.Base - 0.85f, at.Y), house.Facing + 90 * side,
                    Detail.Full, 0, house.Owner);
            }
        }
    }

    float GroundAt(Houses.House house, int side, float along, float ahead) => site.HeightAt(Before(house, side, along, ahead)) - house.Base;

    static int Length(Houses.House house, int side) => side % 2 == 0 ? house.Width : house.Depth;

    public static Vector2 Before(Houses.House house, int side, float along, float ahead)
        => Site.Beside(house.At, house.Facing + 90 * side, along, (side % 2 == 0 ? house.Depth : house.Width) / 2f + ahead);
}
