namespace RooftopRedline.Art;

/// <summary>A whole house as four walls and a roof, for where triangles are dear. The picture paints its windows.</summary>
static class SimpleHouse
{
    const float Parapet = 0.9f;
    const float Glass = 1000;               // storeys count from here where walls are of glass

    /// <param name="lowest">The ground at its lowest corner.</param>
    public static void Put(Site site, Houses.House house, float lowest)
    {
        // Walls go down in whole metres, rounded up, so that they reach the lowest ground and few
        // meshes differ: 1.4 m gives 2, ground above the base gives 0.
        int below = (int)MathF.Ceiling(MathF.Max(0, house.Base - lowest));
        // Houses that agree in all of this share one mesh, so a new input to Build belongs in the
        // name too.
        string name = $"simple_{house.Family}_{house.Width}_{house.Depth}_{house.Floors}_{house.Tiled}_{below}";
        if (!site.Kit.Has(name)) site.Kit.Add(Build(name, site.Kit.Materials, house, below));
        site.Put(name, new(house.At.X, house.Base, house.At.Y), house.Facing, Detail.Simple, 0, house.Owner);
    }

    static Mesh Build(string name, Materials materials, Houses.House house, int below)
    {
        var (half, height) = (new Vector2(house.Width, house.Depth) / 2, house.Top - house.Base);
        float top = house.Tiled ? height : height + Parapet;
        var shape = new MeshBuilder(name, materials) { Material = "own_wall" };
        Vector2[] ring = [new(half.X, half.Y), new(half.X, -half.Y), new(-half.X, -half.Y), new(-half.X, half.Y)];
        for (int side = 0; side < ring.Length; side++)
        {
            var (a, b) = (ring[side], ring[(side + 1) % ring.Length]);
            shape.Face(At(a, -below), At(b, -below), At(b, top), At(a, top));
        }
        if (house.Tiled) AddSlopes(shape, half);
        else
        {
            shape.Material = "own_roof";
            shape.Face([.. ring.Select(corner => At(corner, top))]);
        }
        var mesh = shape.Finish();
        var corners = mesh.Corners.ToArray();
        // Four corners to a wall, in the order of the Face call above: 0 and 3 lie at its start, 1
        // and 2 at its end. Roof corners come later and stay as they are.
        for (int corner = 0; corner < ring.Length * 4; corner++)
        {
            var (wall, at) = (corner / 4, corners[corner].Position);
            float room = house.Family switch { "tower" => 11, "apartments" => 4.4f, _ => 3.2f };       // metres
            float along = corner % 4 is 0 or 3 ? 0 : MathF.Round((wall % 2 == 0 ? house.Depth : house.Width) / room);
            // Even walls run along the depth: 12 m at 3.2 m a room makes 4. With 3 floors in 9 m,
            // a parapet's top at 9.9 m is storey 3.3, and what lies below the base is negative.
            corners[corner].OnGround = new(along, at.Y / height * house.Floors + (house.Family == "tower" ? Glass : 0));
        }
        return new(mesh.Name, corners, mesh.Triangles.ToArray(), mesh.SolidCount, mesh.Materials, mesh.Parts, isSkinned: false);

        void AddSlopes(MeshBuilder roof, Vector2 half)
        {
            const float eaves = 0.45f;
            // Half sides of 5 and 7 m give a reach of 4.1 m and a ridge 2.15 m above the walls.
            // The 0.9 m held back keeps the top from shrinking to a line.
            float reach = MathF.Min(half.X, half.Y) - 0.9f, ridge = height + reach * 0.5f + 0.1f;
            roof.Material = "own_roof";
            var (low, high) = (Grown(eaves), Grown(-reach));
            for (int side = 0; side < low.Length; side++)
            {
                int next = (side + 1) % low.Length;
                roof.Face(At(low[side], height), At(low[next], height), At(high[next], ridge), At(high[side], ridge));
            }
            roof.Face([.. high.Select(corner => At(corner, ridge))]);
        }

        Vector2[] Grown(float by) => [.. ring.Select(corner => corner + new Vector2(MathF.Sign(corner.X), MathF.Sign(corner.Y)) * by)];

        static Vector3 At(Vector2 flat, float height) => new(flat.X, height, flat.Y);
    }
}
