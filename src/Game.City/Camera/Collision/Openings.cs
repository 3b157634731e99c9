namespace Game.Character;

/// <summary>What isn't drawn in this picture, since it would hide him: houses, and a wall at his back.</summary>
sealed class Openings(World world, Camera camera, EyeWalls walls, CarryingHouse hold)
{
    const float Relief = 0.7f;              // metres that things stand out from a front

    /// <summary>Houses that stand between, or around the eye, vanish for this picture.</summary>
    /// <param name="followed">The head that the eye follows. Round a corner that is late.</param>
    /// <param name="flank">Metres from there to each side that must be seen, too: a corner would hide half of a machine.</param>
    public void OpenHouses(Vector3 eye, Vector3 followed, Vector3 head, float flank)
    {
        const float before = 0.6f;          // metres: he leans on one that is behind him
        const float aside = 0.7f;           // of the way ahead
        const float shoulder = 0.5f, leapt = 0.8f;          // metres: a corner would hide half of him; who has just leapt off a wall looks past its
        bool isHero = flank == 0;
        if (isHero) flank = hold.Number == 0 && PlayerManager.Instance is { AnimationController: { Now: InAir, Wall.Sensors.IsOff: true } } ? leapt : shoulder;
        var (opened, view) = (camera.Opened, camera.Transform);
        opened.Clear();
        (camera.Carrier, camera.CarrierRidge) = (hold.Number != 0 ? hold.Number : null, hold.Ridge);
        float length = 0;
        foreach (var whom in flank > 0 ? (ReadOnlySpan<Vector3>)[head + view.Right * flank, head - view.Right * flank, head, followed] : [head, followed])
        {
            var way = whom - eye;
            length = MathF.Max(way.Length() - before, 0);
            world.Graphics.FindHouses(eye, eye + way.Normalized * length, opened);
        }
        // A corner beside him, close to the eye, would fill more of the picture than he.
        float third = MathF.Tan(Framing.HalfOf(camera).X * Angles.ToRadians) / 3, near = Vector3.Distance(eye, head) / 2;
        foreach (float side in (ReadOnlySpan<float>)[-third, third]) world.Graphics.FindHouses(eye, eye + (view.Forward + view.Right * side) * near, opened);
        opened.Remove(hold.Number);
        Open(hold.AtHisBack, eye, most: 0);
        if (isHero && world.Graphics.HouseAt(eye, Relief) is { Number: var front } && front != hold.Number) Open(front, eye, most: 1);
        if (opened.Count == 0) return;
        foreach (float side in (ReadOnlySpan<float>)[-aside, aside]) OpenNeighbours(eye, view.Forward + view.Right * side, length);
        opened.Remove(hold.Number);
    }

    /// <summary>From within one would see their bare flanks. Beyond a lane stands what he may leap to.</summary>
    void OpenNeighbours(Vector3 eye, Vector3 way, float length)
    {
        const float step = 0.5f, seam = 0.1f;           // metres
        bool isWithin = false;
        for (float far = 0; far < length; far += step)
        {
            if (world.Graphics.HouseAt(eye + way * far, seam) is { Number: var house })
            {
                isWithin = true;
                if (!camera.Opened.Contains(house)) camera.Opened.Add(house);
            }
            else if (isWithin) return;
        }
    }

    /// <summary>
    /// Eaves, shutters and door frames reach farther than the rooms of their house, and the eye follows a place that is farther out than he.
    /// </summary>
    /// <param name="most">Parts of him that may be hidden.</param>
    void Open(int house, Vector3 eye, int most)
    {
        if (house == 0 || camera.Opened.Contains(house)) return;
        foreach (float height in (ReadOnlySpan<float>)[0.3f, 0.9f, 1.5f])           // metres
            if (world.Graphics.FreeShare(CameraManager.Instance.CameraTarget!.Position + Vector3.UnitY * height, eye, onlyHouse: house) < 1 && --most < 0)
            {
                camera.Opened.Add(house);
                return;
            }
    }

    /// <summary>The wall at his back through which the eye looks isn't there, nor what stands out from it.</summary>
    public void BreachWall(Vector3 eye, Vector3 whom)
    {
        const float chest = 0.6f, knee = 1.2f;          // metres below his head: the eye looks over a cart, but not through it
        camera.Breach = PlaneAtHisBack(eye, whom) ?? PlaneAtHisBack(eye - Vector3.UnitY * chest, whom - Vector3.UnitY * chest);
        camera.BreachFloor = whom.Y - knee;
        camera.Held = WallInHisHands(eye);
    }

    /// <summary>None if the eye looks through that, too.</summary>
    static Plane? WallInHisHands(Vector3 eye)
    {
        const float arm = 0.2f;                         // metres
        if (PlayerManager.Instance is not { AnimationController: { IsWallClimbing: true, Transform: var climber } }) return null;
        var normal = -climber.Forward.Level.Normalized;
        var wall = new Plane(normal, arm - Vector3.Dot(normal, climber.Position));
        return Plane.DotCoordinate(wall, eye) > 0 ? wall : null;
    }

    Plane? PlaneAtHisBack(Vector3 eye, Vector3 whom)
    {
        const float relief = 0.25f, away = 0.78f;       // metres; a cosine, from which on nothing of that wall is in the picture
        var way = eye - whom;
        float length = way.Length();
        if (!walls.MeetsRay(whom, way, length + relief, out var wall, CameraCollision.Breachable, isHouseWall: true)) return null;
        if (wall.Normal.Level is var across && across == Vector3.Zero) return null;
        var normal = across.Normalized;
        if (wall.Distance > length && Vector3.Dot(camera.Transform.Forward, normal) < away) return null;
        return new(normal, -Vector3.Dot(normal, wall.Point) - relief);
    }
}
