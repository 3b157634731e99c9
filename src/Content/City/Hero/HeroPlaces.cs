namespace RooftopRedline.Content;

/// <summary>Where the hero wakes up after a death, and what he reads there.</summary>
static class HeroPlaces
{
    static readonly string[] words = ["Still breathing.", "Both shoes still on.", "Hardly anybody saw it.", "The city has waited."];

    /// <summary>Not on a hatch, where an old machine would ask him for a fight, nor before a home that is for sale.</summary>
    public static Landmark[] OfAnybody(Landmark[] city) => [.. city.Where(static place => place.Kind is not ("boss" or "property"))];

    /// <param name="city">He stands at the door of the nearest, and of a port if he was fished out of the sea.</param>
    public static SceneObject Build(UILinks links, Landmark[] city)
    {
        var places = new SceneObject("Places");
        var deaths = new PlayerDieManager
        {
            Links = links,
            FadeSpeed = 0.016f,
            TextTypingDelay = 0.03f, WaitingTime = 0.8f,                    // as long as the streets around him take, and no longer
            HospitalRessurectCost = 150, PoliceRessurectCost = 400,         // a beginner has a few hundred
            HospitalBill = "The doctor's bill", PoliceBill = "Bail", PortBill = "For whoever fished you out",
            HospitalRessurectPoint = Near("hospital", not: "police"), PoliceRessurectPoint = Near("police", not: "hospital"),
            Ports = Doors("port"),
        };
        places.Add(deaths);
        int next = 0;
        // How a fight was lost stands on the page that he sees next.
        deaths.PlayerDiedEvent += _ => deaths.DeadMessage = MissionServices.Manager.CanGiveUp ? "" : words[next++ % words.Length];
        return places;

        SceneObject Near(string kind, string not)
        {
            var door = Doors(kind)[0];
            door.Add(new NearestBed { Places = [.. OfAnybody(city).Where(place => place.Kind != not)] });
            return door;
        }

        SceneObject[] Doors(string kind)
            => [.. city.Where(place => place.Kind == kind)
                .Select(place => places.Add(new SceneObject(place.Name, place.Foot, new(0, Angles.Heading(place.Along), 0))))];
    }
}
