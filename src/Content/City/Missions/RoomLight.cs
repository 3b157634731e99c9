namespace RooftopRedline.Content;

/// <summary>Lights a closed room for as long as the camera is in it. Outside it the day goes on.</summary>
sealed class RoomLight(RoomSky light, Box room) : Component
{
    Daylight? daylight;
    bool isInside;

    protected override void Late()
    {
        bool wasInside = isInside;
        isInside = World.Graphics.MainCamera is { } eye && room.Nearest(eye.Transform.Position) == eye.Transform.Position;
        if (isInside != wasInside) Switch(isInside);
        if (isInside) light.Show(World.Graphics.Sky);
    }

    protected override void Disabled()
    {
        if (isInside) Switch(false);
        isInside = false;
    }

    void Switch(bool inside)
    {
        daylight ??= World.Find<Daylight>();
        daylight?.IsOn = !inside;
    }
}
