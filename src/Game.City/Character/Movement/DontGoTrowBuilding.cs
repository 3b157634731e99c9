/*
 * Random steps lead from the player's place to one above open terrain, where he is put; after 131
 * misses he stays.
 */
namespace Game.Character;

/// <summary>A volume inside a building. A hero who has got in there is put on the street outside.</summary>
public sealed class DontGoTrowBuilding : Component
{
    const int MostProbes = 131;

    protected override void TriggerEntered(Collider other)
    {
        if (other.Object.Tag != "Player") return;
        var place = other.Transform.Position;
        for (int probe = 0; probe < MostProbes; probe++)
        {
            float angle = World.Random.Between(0, MathF.Tau);
            // Steps add up, so later probes may get farther.
            place += new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle)) * World.Random.Whole(5, 9);
            if (!World.Physics.Queries.Ray(place + new Vector3(0, 10, 0), -Vector3.UnitY, 1000, out var ground, withTriggers: false)
                || ground.Object.Layer != Layers.Terrain) continue;
            place = ground.Point + Vector3.UnitY;
            // Otherwise his next step would take the jump for a flight, and a wall in between
            // could stop him.
            other.Object.Find<DontGoThroughThings>()?.SetPrevPostion(place);
            other.Transform.Position = place;
            return;
        }
    }
}
