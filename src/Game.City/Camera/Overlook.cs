namespace Game.Character;

/// <summary>
/// With a wall at his back there is no place behind the hero. Then the eye goes aside along the wall as long as that keeps him in the picture, or
/// rises above him and looks down on him and on the ground ahead. Whoever looks up still sees what is there. The mode doesn't know: before the next
/// picture the camera has its own pose back.
/// </summary>
sealed class Overlook
{
    const float Tight = 0.9f, Enough = 1.8f;            // metres between head and eye
    const float Away = 3, Height = 2.3f;                // metres that it wants to be away from the head, or above it
    const float Waist = 0.8f;                           // metres below the head
    const float Far = 4;                                // metres; a wall that is nearer is nothing to look at
    const float Seen = 25, Lost = 37;                   // degrees beside the middle of the picture
    const float Rising = 0.25f, Returning = 0.5f, Tilting = 0.25f;          // seconds
    const float Nothing = 0.1f;                         // degrees
    const float Speed = 6;                              // metres per second
    const float Breadth = 70;                           // degrees that it sees from above
    const float Low = 0.3f;                             // of the picture's height, from its middle to his head
    const float Level = 0, Up = 30;                     // degrees: whoever looks up further sees what is there, not himself

    float tilt, tiltSpeed;                              // degrees that it looks down by itself
    float reach;                                        // metres from the head; it comes near at once, and goes away softly
    float aside, above;                                 // shares of the ways there
    float freedom, watching;                            // shares of what he sees if he looks up, and anyway
    (Vector3 Position, Quaternion Rotation) own, raised;

    /// <summary>What shakes the picture stays. Whoever else has turned the camera meanwhile is right.</summary>
    public void Undo(Transform eye)
    {
        const float shake = 10;             // degrees
        var (place, turn) = (eye.Position - raised.Position, eye.Rotation * Quaternion.Conjugate(raised.Rotation));
        if (raised != own && Rotations.Between(eye.Rotation, raised.Rotation) < shake) eye.Place(own.Position + place, turn * own.Rotation);
        raised = own;
    }

    /// <summary>Where he aims who looks that way. That the eye was taken elsewhere isn't his fault.</summary>
    public (Vector3 From, Vector3 Way) Aim((Vector3 From, Vector3 Way) ray) => raised == own ? ray
        : (own.Position, Vector3.Transform(ray.Way, own.Rotation * Quaternion.Conjugate(raised.Rotation)));

    /// <param name="looksAbout">He stands or hangs still. On his way, or on the ground, he has to see himself.</param>
    /// <param name="fights">What is before him matters more than he does.</param>
    /// <param name="size">Of whom one plays, in heroes: a machine needs more room.</param>
    public void Look(Camera camera, Vector3 head, bool isWanted, bool looksAbout, bool fights, CameraCollision walls, float size)
    {
        var eye = camera.Transform;
        own = raised = (eye.Position, eye.Rotation);
        // Whoever looks up has the eye at his feet, and that's no wall.
        bool isLow = head.Y - eye.Position.Y > Waist * size;
        float need = isWanted && !isLow ? Math.Clamp((Enough - Vector3.Distance(eye.Position, head) / size) / (Enough - Tight), 0, 1) : 0;
        float time = camera.Clock.FrameTime;
        reach += Speed * size * time;
        if (need == 0 && aside == 0 && above == 0 && MathF.Abs(tilt) < Nothing)
        {
            tilt = tiltSpeed = 0;
            reach = Vector3.Distance(eye.Position, head);
            return;
        }

        head = walls.FreePoint(head);
        var ahead = eye.Forward;
        var beside = walls.KeepInSight(head, walls.SlideAlong(head, ahead * (-Away * size)));
        float off = Angles.Between(ahead, head - beside);
        float hidden = Math.Clamp((off - Seen) / (Lost - Seen), 0, 1);
        aside = Approach(aside, need * (1 - hidden), time);
        above = Approach(above, need * hidden, time);
        bool seesFar = looksAbout && walls.StopAtWalls(head, head + ahead * Far) == head + ahead * Far;
        freedom = Approach(freedom, seesFar ? 1 : 0, time);
        watching = Approach(watching, fights ? 1 : 0, time);

        var place = Vector3.Lerp(eye.Position, beside, Soft(aside));
        place = Vector3.Lerp(place, walls.KeepInSight(head, head + Vector3.UnitY * (Height * size)), Soft(above));
        place = walls.KeepOutside(head, place);
        reach = MathF.Min(reach, Vector3.Distance(place, head));
        eye.Position = place = head + (place - head).Normalized * reach;
        LookDown(camera, head - place);
        raised = (eye.Position, eye.Rotation);
    }

    void LookDown(Camera camera, Vector3 way)
    {
        var eye = camera.Transform;
        float part = Soft(MathF.Max(aside, above)), up = MathF.Asin(Math.Clamp(eye.Forward.Y, -1, 1)) * Angles.ToDegrees;
        camera.FieldOfView = float.Lerp(camera.FieldOfView, MathF.Max(camera.FieldOfView, Breadth), Soft(above));
        float down = MathF.Min(up, MathF.Atan2(way.Y, way.Level.Length()) * Angles.ToDegrees + Low * camera.FieldOfView);
        float sees = MathF.Max(Soft(watching), Soft(freedom) * Math.Clamp((up - Level) / (Up - Level), 0, 1));
        float wanted = (up - float.Lerp(down, up, sees)) * part;
        // Down as fast as the eye rises, or he would drop out of the picture meanwhile; back softly.
        tilt = MathF.Max(wanted, Damp.Towards(tilt, wanted, ref tiltSpeed, Tilting, camera.Clock.FrameTime));
        eye.Rotation = Rotations.About(eye.Right, tilt) * eye.Rotation;
    }

    static float Approach(float share, float wanted, float time)
        => wanted > share ? MathF.Min(wanted, share + time / Rising) : MathF.Max(wanted, share - time / Returning);

    static float Soft(float share) => share * share * (3 - 2 * share);
}
