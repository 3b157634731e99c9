namespace RooftopRedline.Content;

/// <summary>Where the hero wakes up after a death, and what he reads there.</summary>
static class HeroPlaces
{
    const string Words = "Still breathing.";

    /// <param name="city">Its hospital, its police and its ports are asked for; he stands at their doors.</param>
    public static SceneObject Build(UILinks links, Landmark[] city)
    {
        var places = new SceneObject("Places");
        var bed = Doors("hospital")[0];
        bed.Add(new NearestBed { Places = [.. city.Where(static place => place.Kind is "hospital" or "metro")] });
        places.Add(new PlayerDieManager
        {
            Links = links,
            FadeSpeed = 0.01f,
            DeadMessage = Words,
            TextTypingDelay = 0.085f,
            HospitalRessurectCost = 150, PoliceRessurectCost = 400,         // a beginner has a few hundred
            HospitalBill = "The doctor's bill", PoliceBill = "Bail", PortBill = "For whoever fished you out",
            HospitalRessurectPoint = bed,
            PoliceRessurectPoint = Doors("police")[0],
            Ports = Doors("port"),
        });
        return places;

        SceneObject[] Doors(string kind)
            => [.. city.Where(place => place.Kind == kind)
                .Select(place => places.Add(new SceneObject(place.Name, place.Foot, new(0, place.Facing, 0))))];
    }
}
