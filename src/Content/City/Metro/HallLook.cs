namespace RooftopRedline.Content;

/// <summary>A hall below the city. It is there while somebody looks at it.</summary>
sealed class HallLook(string model, Train train, MetroPlaces places) : Component
{
    static readonly RoomSky light = new()
    {
        FromAbove = [0.13f, 0.12f, 0.11f], FromAside = [0.17f, 0.155f, 0.14f],
        FromBelow = [0.20f, 0.18f, 0.155f], Haze = [0.10f, 0.09f, 0.08f, 0.002f],
    };

    public Train Train => train;

    protected override void Created()
    {
        Object.Add(new StillModel(model) { IsFar = false });
        foreach (var person in Passengers.OnPlatform()) Object.Add(person);
        Object.Add(new SoundSource { Path = "Sounds/metro_station", Loops = true, PlaysAtOnce = true, IsFlat = true });
        Object.Add(new ReverbZone { Range = 60, Amount = 0.35f });
        Object.Add(new RoomLight(light, new(Transform.Position - new Vector3(60, 8, 60), Transform.Position + new Vector3(60, 14, 60))));
    }

    /// <summary>A place of the hall in the world. A camera has a point that it looks at as well.</summary>
    public Vector3 Place(string name, int from = 0) => Transform.ToWorld(new(places.Hall[name].AsSpan(from, 3)));
}
