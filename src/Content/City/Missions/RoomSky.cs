namespace RooftopRedline.Content;

/// <summary>The light of a closed room, as artists write it: that of a sky without a day.</summary>
sealed class RoomSky
{
    public float[] ToSun = [0, 1, 0], Sun = [0, 0, 0], FromAbove = [0, 0, 0], FromAside = [0, 0, 0], FromBelow = [0, 0, 0], Haze = [0, 0, 0, 0];
    public float Night = 1, Hour;

    public void Show(Sky sky)
    {
        (sky.ToSun, sky.Sun) = (new Vector3(ToSun).Normalized, new(Sun));
        (sky.FromAbove, sky.FromAside, sky.FromBelow) = (new(FromAbove), new(FromAside), new(FromBelow));
        (sky.Haze, sky.Night) = (new(Haze), Night);
    }
}
