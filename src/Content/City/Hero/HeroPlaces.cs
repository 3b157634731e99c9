namespace RooftopRedline.Content;

/// <summary>Where the hero wakes up after a death, and what he reads there.</summary>
public static class HeroPlaces
{
    const string Words = "Still breathing.";

    public static SceneObject Build(UILinks links)
    {
        var places = new SceneObject("Places");
        SceneObject Place(string name, float x, float y, float z, float facing)
            => places.Add(new SceneObject(name, position: new(x, y, z), angles: new(0, facing, 0)));
        places.Add(new PlayerDieManager
        {
            Links = links,
            FadeSpeed = 0.01f,
            DeadMessage = Words,
            TextTypingDelay = 0.07f,
            HospitalRessurectPoint = Place("Hospital", 152, 7.3f, 191, 90),
            PoliceRessurectPoint = Place("PoliceStation", 83, 3, 48, 180),
            Ports = [Place("AuroraMarina", -43, 2.6f, -268, 0), Place("CargoPort", 239, 2.6f, -188, 0)],
        });
        return places;
    }
}
