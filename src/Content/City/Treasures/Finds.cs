/*
 * Lays out three sets of twelve collectables at fixed places. Build makes the container and its
 * manager, then has Hide fill it with one respawner per place. Hide makes four templates for each
 * set through Thing and deals them out in turn. Glint is given the container once it is full.
 */
using static Game.GlobalComponent.CollectionPickUpsManager;

namespace RooftopRedline.Content;

/// <summary>Three sets of things to look for: on the roofs, along the water, and where nobody looks twice.</summary>
static class Finds
{
    public static readonly Happening[] Sounds = [new(TypeOfSound.GetCollectionItem, "pickup_item")];

    /// <summary>
    /// Must match the numbered models of each kind, from 1 to 4; a higher number would ask for a
    /// model that has to exist.
    /// </summary>
    const int Looks = 4;                        // of each set
    const float Afloat = 0.05f;                // metres: nobody here can dive, so shells float

    static readonly Vector3[] roofs =
    [
        new(-146.2f, 21.6f, -15.4f), new(406.1f, 40.2f, 255.7f), new(-306.3f, 41.6f, 257),
        new(136.8f, 19.2f, 107), new(-215.6f, 17.3f, -176.4f), new(-319, 21.3f, 89.7f),
        new(200, 96.3f, -48), new(-35.8f, 10.9f, -141.3f), new(300.3f, 29.5f, 268.2f),
        new(-228.4f, 18.9f, -125.8f), new(-316.8f, 35.3f, 196.8f), new(-237.8f, 26.1f, 17.8f),
    ];

    /// <summary>
    /// The height is Afloat for all but one, which lies at 1.1.
    /// </summary>
    static readonly Vector3[] shores =
    [
        new(-478.5f, Afloat, 344.4f), new(465.6f, Afloat, -467.9f), new(-395.7f, Afloat, -424.4f),
        new(3, Afloat, -5.9f), new(33, Afloat, -461.2f), new(-393.6f, Afloat, -36.5f),
        new(240.6f, Afloat, -220.9f), new(-162.4f, 1.1f, -308.2f), new(249.7f, Afloat, -473),
        new(-63.1f, Afloat, 189.9f), new(-346.4f, Afloat, -231.6f), new(-465.1f, Afloat, 147.2f),
    ];

    static readonly Vector3[] corners =
    [
        new(-269, 30.8f, 194), new(200, 9.4f, -440), new(440.6f, 32.3f, 440.6f), new(126, 5.2f, 100), new(-183.9f, 3.4f, -305.6f), new(-10, 25, 440),
        new(360, 5.4f, -80), new(-60, 3.5f, -75), new(266.2f, 21.5f, 317.5f), new(-256, 16.5f, 388.3f), new(-248.6f, 10.2f, 8), new(100, 3.4f, -90),
    ];

    public static SceneObject Build()
    {
        var places = new SceneObject("Finds");
        // The manager gets the container while it is still empty; it is the same object that Hide
        // fills afterwards.
        places.Add(new CollectionPickUpsManager { collectionsContainer = places });
        Hide(places, CollectionTypes.Qorvin, "the golden weathercocks", roofs);
        Hide(places, CollectionTypes.Zirelle, "the singing shells", shores);
        Hide(places, CollectionTypes.Velkaro, "the lost number plates", corners);
        return new("Treasures") { places, Glint.Build(places) };
    }

    /// <summary>
    /// The order of places counts: an entry put in the middle changes the names and looks of those
    /// behind it.
    /// </summary>
    static void Hide(SceneObject finds, CollectionTypes kind, string name, Vector3[] places)
    {
        // The name of the enum member becomes part of the model's path, as in collect_Qorvin_1, so
        // renaming a member means renaming its models. The array is built once, and the places
        // share its templates.
        Template[] looks = [.. from look in Enumerable.Range(1, Looks) select Thing($"collect_{kind}_{look}", kind, name)];
        // Names count from 1 and looks go round: index 5 of the roofs is "Qorvin 6" and takes
        // looks[1], which is collect_Qorvin_2. Twelve places over four looks show each look three
        // times.
        foreach (var (i, place) in places.Index())
            finds.Add(new SceneObject($"{kind} {i + 1}", position: place) { new ObjectRespawner { ObjectPrefab = looks[i % Looks] } });
    }

    /// <summary>Twice as large as life, and it glitters: one sees it from the next roof.</summary>
    static Template Thing(string model, CollectionTypes kind, string name)
        => Treasure.Of($"Pickups/{model}", () => new CollectionPickup { CollectionType = kind, m_ShowedName = name },
            height: 0, size: 2, glitters: true);
}
