namespace RooftopRedline.Content;

/// <summary>Where cars and two-wheelers wait to be taken.</summary>
static class ParkedCars
{
    /// <summary>
    /// Where the hero begins he can choose, beside the strollers' way. Machines stand where they belong, and one helicopter on the beach.
    /// </summary>
    public static readonly (Vector3 Place, float Heading, VehiclePlan Car)[] Always =
    [
        (new(467.3f, 31.4f, 399.7f), 0, Fleet.SiteManager),             // at the quarry
        (new(218.5f, 3.05f, -44.5f), 0, Fleet.WindowSpider),            // in the park below the highest tower
        IdlingCar.Place,
        (new(-193.7f, 2.43f, -240), 50, Motorbikes.OldFlame),
        (new(-197.6f, 2.55f, -235.3f), -48, Fleet.Bicycle),
        (new(-207, 1.2f, -265), 70, Fleet.CeilingFan),
        (new(474.1f, 9.9f, -89.5f), 328, Fleet.CeilingFan),
        (new(435.3f, 2.6f, -349.6f), 270, Fleet.GrandPiano),
        // Whoever is sent to get one of these finds it.
        (new(-27.5f, 20.03f, 385.6f), 180, Fleet.Bicycle), (new(-159.85f, 2.4f, -105.4f), -90, CityCars.Breadline),
        (new(417, 7.05f, -75.4f), -90, CityCars.Taxi),
    ];

    const float Share = 0.55f;                          // of all places at the kerb that are taken
    const float FromSign = 1.7f;                        // metres

    public static SceneObject Build(CityMap city) => new("Parked cars")
    {
        new ParkedVehicles { Always = Places(Always), Others = [.. Places(Taken(city.Bays)), .. Places(BesideSigns(city))] },
    };

    static ParkedVehicles.Place[] Places(IEnumerable<(Vector3 Place, float Heading, VehiclePlan Car)> cars)
        => [.. cars.Select(static it => new ParkedVehicles.Place(it.Place, it.Heading, Fleet.TemplateOf(it.Car)))];

    static IEnumerable<(Vector3, float, VehiclePlan)> Taken(Vector4[] bays)
    {
        foreach (var bay in bays)
        {
            var random = new RandomSource((int)bay.X * 73856093 ^ (int)bay.Z * 19349663);
            if (random.Chance(Share)) yield return (bay.AsVector3(), bay.W, Pick(random));
        }
    }

    /// <summary>Two-wheelers stand on the kerb by the parking signs, where nobody walks.</summary>
    static IEnumerable<(Vector3, float, VehiclePlan)> BesideSigns(CityMap city)
    {
        VehiclePlan[] plans = [Motorbikes.Scooter, Motorbikes.Scooter, Fleet.Bicycle, Motorbikes.OldFlame];
        foreach (var cell in city.Cells)
            foreach (var sign in cell.Placements)
            {
                if (city.Pieces[sign.Piece].Name != "parking_sign" || sign.Detail == Detail.Light) continue;
                var random = new RandomSource((int)sign.At.X * 73856093 ^ (int)sign.At.Z * 19349663);
                var place = sign.At + Vector3.Transform(Vector3.UnitX * FromSign, Rotations.About(Vector3.UnitY, sign.Yaw));
                if (random.Chance(Share) && FreeHeading(city, place, sign.Yaw + 90) is { } heading) yield return (place, heading, random.Pick(plans));
            }
    }

    /// <summary>Nobody backs out with a motorbike: one whose wheel would be at a palm or a bench stands askew, as far as it has to. None: it is hemmed in.</summary>
    static float? FreeHeading(CityMap city, Vector3 place, float usual)
    {
        const float free = 4, near = 6, stride = 0.5f;          // metres from its saddle; no box beyond the second reaches into the first
        SolidBox[] boxes = [.. city.CellsAround(place, free).SelectMany(static cell => cell.Boxes)
            .Where(box => Vector3.Distance(box.Middle, place) < box.Size.Length() / 2 + near)];
        foreach (int askew in (ReadOnlySpan<int>)[0, 30, -30, 60, -60, 90, -90])
        {
            var ahead = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, usual + askew));
            bool isFree = true;
            for (float way = stride; isFree && way <= free; way += stride) isFree = !Array.Exists(boxes, box => Stops(box, place + ahead * way));
            if (isFree) return usual + askew;
        }
        return null;
    }

    static bool Stops(in SolidBox box, Vector3 place)
    {
        const float wide = 0.4f, kerb = 0.3f, high = 1.2f;          // metres to either side, and above the ground
        var away = Vector3.Abs(Vector3.Transform(box.Middle - place, Rotations.About(Vector3.UnitY, -box.Yaw)));
        float foot = box.Middle.Y - box.Size.Y / 2 - place.Y;
        return away.X < box.Size.X / 2 + wide && away.Z < box.Size.Z / 2 + wide && foot < high && foot + box.Size.Y > kerb;
    }

    static VehiclePlan Pick(RandomSource random)
    {
        int left = random.Below(0, Fleet.All.Sum(static car => car.StreetShare));
        return Fleet.All.First(car => (left -= car.StreetShare) < 0);
    }
}
