/*
 * Sets bins, bicycles and washing beside each back door, with a choice that hangs on the house's
 * place alone, then keeps the ground before back and side doors clear.
 */
namespace RooftopRedline.Art;

/// <summary>What people leave beside their back door.</summary>
static class BackYards
{
    static readonly (string Piece, float Along, float Ahead, float Radius)[] things =
        [("bins", 2.1f, 0.5f, 0.42f), ("bicycle", -1.9f, 0.4f, 0.34f), ("laundry", 4.4f, 3.4f, 2.2f), ("bicycle_teal", -3.4f, 0.4f, 0.34f)];

    public static void Build(Site site, Houses houses)
    {
        foreach (var (house, side) in houses.BackDoors)
        {
            foreach (var (index, thing) in things.Index())
            {
                // An even number keeps the sides of the table, an odd one mirrors them.
                int whose = (int)MathF.Abs(house.At.X * 3 + house.At.Y * 7);
                // Bins are never skipped here; of the other three just one is, as one of three
                // successive sums divides by 3: 58 drops the laundry (60).
                if (index > 0 && (whose + index) % 3 == 0) continue;
                var at = Thresholds.Before(house, side, whose % 2 == 0 ? thing.Along : -thing.Along, thing.Ahead);
                if (site.Land.Below(at) is not (Surface.Paved or Surface.Grass or Surface.Yard) || site.Land.Streets.Pavement(at) < 1) continue;
                site.Stand(thing.Piece, at, house.Facing + 90 * side, thing.Radius);
            }
            KeepFree(house, side);
        }
        foreach (var (house, side) in houses.SideDoors) KeepFree(house, side);

        void KeepFree(Houses.House house, int side) => site.Take(Thresholds.Before(house, side, 0, 1.2f), 1.1f);       // nothing grows before a door
    }
}
