namespace RooftopRedline.Engine.Desktop;

/// <summary>Keeps whom the camera follows in the picture: things, houses and posts that hide him give way, and come back softly.</summary>
sealed class FreeView(Canvas canvas, LampMap lamps)
{
    const float BeforeHim = 0.5f;           // metres: what he leans on stays
    const float Sole = 0.1f;                // metres above the floor on which he stands

    public readonly OpenHouses Houses = new();

    readonly Clearing clearing = new();
    readonly Vector4[] gone = new Vector4[Clearing.Most / 2];
    (Vector3 Eye, Vector3 Ahead, double At) lastLook;
    float filled;                           // 1 while something right before the eye hides him

    /// <summary>Once for each picture, before anybody is told.</summary>
    public void Look(Graphics graphics, Camera camera, Sight sight)
    {
        if (camera.Subject is not { Object.IsActive: true } subject) return;
        float passed = SinceLast(sight, camera.Clock.GameTime);
        clearing.Look(graphics.Still, sight, subject, camera.SubjectSize, camera.SubjectClings, camera.Clock.GameTime, passed);
        clearing.List(camera.Missing);
        Houses.Look(camera.Opened, passed);
        LookPast(graphics, camera, subject, sight, passed);
    }

    /// <summary>Seconds; endless if the eye is elsewhere at once, as when two talk and it shows now one and now the other.</summary>
    float SinceLast(Sight sight, double now)
    {
        const float jump = 2, turn = 0.8f;              // metres; a cosine
        var (before, ahead) = (lastLook, sight.Forward.Normalized);
        lastLook = (sight.Eye, ahead, now);
        bool isCut = Vector3.Distance(before.Eye, sight.Eye) > jump || Vector3.Dot(before.Ahead, ahead) < turn;
        return isCut ? float.PositiveInfinity : (float)Math.Clamp(now - before.At, 0, 1);
    }

    /// <summary>Whether something right before the eye hides him. A parapet beside him may be as near, and stays whole.</summary>
    void LookPast(Graphics graphics, Camera camera, Transform subject, Sight sight, float passed)
    {
        const float near = 0.65f;           // share of the way to him
        const float change = 0.15f;         // seconds
        var chest = subject.Position + Vector3.UnitY * 1.2f;
        bool isFilled = graphics.FreeShare(sight.Eye, Vector3.Lerp(sight.Eye, chest, near), onlyHouse: camera.Carrier ?? 0) < 1;
        filled = Math.Clamp(filled + (isFilled ? passed : -passed) / change, 0, 1);
    }

    /// <summary>To the program that draws the town.</summary>
    public void Tell(ShaderProgram program, Camera camera, Sight sight)
    {
        TellSubject(program, camera, sight);
        if (camera.Subject is { } subject)
        {
            program.Set("filled", filled);
            // No post hides a vehicle, and the ramp above it would have a hole through which one sees the sky.
            float feet = camera.SubjectSize > Camera.PersonSize ? float.MaxValue : MathF.Max(subject.Position.Y, camera.CarrierRidge) + Sole - sight.Eye.Y;
            program.Set("carrier", new Vector4(camera.Carrier ?? -1, feet, sight.Forward.Y - sight.Up.Y, sight.Up.Y * 2 / canvas.Drawn.W));
        }
        program.Set("opponent", camera.Opponent is { Object.IsActive: true } machine ? OpponentInPicture(machine, sight) : Vector4.Zero);
        Clearing.Fill(gone, clearing);
        program.Set("gone", gone);
        TellHouses(program);
        program.Set("breach", camera.Breach is { } wall ? new Vector4(OnLampMap(wall), camera.BreachFloor) : Vector4.Zero);
        program.Set("held", camera.Held is { } hold ? OnLampMap(hold) : Vector3.Zero);
    }

    /// <summary>The same for a picture in which nobody is followed and all of the town stands.</summary>
    public void TellAllStands(ShaderProgram program)
    {
        Clearing.Fill(gone, null);
        program.Set("gone", gone);
        program.Set("standing", Vector4.One);
        program.Set("breach", Vector4.Zero);
        program.Set("held", Vector3.Zero);
        program.Set("before", 0f);
        program.Set("opponent", Vector4.Zero);
    }

    public void TellHouses(ShaderProgram program)
    {
        program.Set("opened", Houses.Numbers);
        program.Set("standing", Houses.Standing);
    }

    /// <summary>Only where he is, for what one sees through.</summary>
    public void TellSubject(ShaderProgram program, Camera camera, Sight sight)
    {
        var (place, distance) = camera.Subject is { } subject ? InPicture(camera, subject, sight) : default;
        program.Set("before", distance - BeforeHim);
        program.Set("subject", place);
    }

    /// <summary>Where he is, and how large, in pixels; and how many metres ahead.</summary>
    (Vector3 Place, float Distance) InPicture(Camera camera, Transform subject, Sight sight)
    {
        var middle = subject.Position + Vector3.UnitY;
        var (seen, size) = (Vector4.Transform(new Vector4(middle, 1), sight.Matrix), new Vector2(canvas.Drawn.Z, canvas.Drawn.W) / 2);
        float radius = camera.SubjectSize * 0.75f * size.Y / (sight.Up.Length() * MathF.Max(1, Vector3.Distance(middle, sight.Eye)));
        return (new((seen.X / seen.W + 1) * size.X, (seen.Y / seen.W + 1) * size.Y, radius), seen.W);
    }

    /// <summary>Its place in pixels, 1 / the square of how large it is there, and metres ahead to what may stand before it.</summary>
    Vector4 OpponentInPicture(Transform machine, Sight sight)
    {
        const float half = 2.4f, around = 2;            // metres: of its height, and what it touches itself
        var middle = machine.Position + Vector3.UnitY * half;
        var (seen, size) = (Vector4.Transform(new Vector4(middle, 1), sight.Matrix), new Vector2(canvas.Drawn.Z, canvas.Drawn.W) / 2);
        if (seen.W <= around) return Vector4.Zero;
        float radius = half * size.Y / (sight.Up.Length() * seen.W);
        return new((seen.X / seen.W + 1) * size.X, (seen.Y / seen.W + 1) * size.Y, 1 / (radius * radius), seen.W - around);
    }

    /// <summary>Places on it are known for each pixel anyway.</summary>
    Vector3 OnLampMap(Plane upright)
    {
        var across = new Vector2(upright.Normal.X, upright.Normal.Z);
        return new(across * LampMap.Width, upright.D + Vector2.Dot(across, lamps.Corner));
    }
}
