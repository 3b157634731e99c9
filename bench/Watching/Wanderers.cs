/*
 * Presses keys and moves the mouse at random, on foot or in a machine, while an Onlooker follows
 * what the camera makes of it in cramped places. The entries of All are rows for Views.Print; they
 * pair a source of places and headings with one of two loops, Wander on foot and Roam by vehicle.
 * The sources come from Ways, TightPlaces, the arenas, the city's landmarks and the iterators
 * here, many of them lazy, so that a place is worked out when the loop gets to it. Chance is
 * seeded by the number of the place, so a run repeats the same draws. Both loops release the keys
 * they use before they go on to the next place.
 */
using Game.Character;
using Game.Character.CharacterController;
using Game.GlobalComponent;
using Game.Tests;

namespace RooftopRedline.Bench;

/// <summary>Somebody who presses anything and looks anywhere, where there is little room. Nobody else would turn the view just then.</summary>
static class Wanderers
{
    const int Places = 8;                   // of each kind
    const float Seconds = 15;               // at each

    public static readonly (string Name, Action<PlaySession, Onlooker> Look)[] All =
    [
        ("wandering between houses", static (play, onlooker) => Wander(play, onlooker, Ways.Gaps(play))),
        ("wandering beside houses", static (play, onlooker) => Wander(play, onlooker, Ways.WallsBesideDoors(play))),
        ("a robot wandering between houses", static (play, onlooker) => Wander(play, onlooker, Robots(play, Ways.Gaps(play)))),
        ("a robot wandering beside houses", static (play, onlooker) => Wander(play, onlooker, Robots(play, Ways.WallsBesideDoors(play)))),
        ("roaming beside houses by spider", static (play, onlooker) => Roam(play, onlooker, Fleet.WindowSpider)),
        ("roaming beside houses by walker", static (play, onlooker) => Roam(play, onlooker, Fleet.SiteManager)),
        ("roaming beside houses by tank", static (play, onlooker) => Roam(play, onlooker, Fleet.GrandPiano)),
        ("wandering on roofs", static (play, onlooker) => Wander(play, onlooker, Ways.Parapets(play))),
        ("wandering at quays", static (play, onlooker) => Wander(play, onlooker, TightPlaces.Quays(play))),
        ("wandering among containers", static (play, onlooker) => Wander(play, onlooker, Beside("container"))),
        ("wandering in the market", static (play, onlooker) => Wander(play, onlooker, Beside("market_stall"))),
        ("wandering at metro stairs", static (play, onlooker) => Wander(play, onlooker, Beside("metro_entrance"))),
        ("wandering on piers and bridges", static (play, onlooker) => Wander(play, onlooker, Decks(play))),
        ("wandering at landmarks' doors", static (play, onlooker) => Wander(play, onlooker, play.World.Find<City>()!.Landmarks.ToArray()
            .Where(static place => place.Kind is "spire" or "bell_tower" or "observatory" or "hospital" or "police" or "garage" or "shop" or "heliport").Select(static place => (place.Foot, place.Facing + 180)))),
        .. Arenas.All.Select(static arena => ($"{arena.Name}, wandering", (Action<PlaySession, Onlooker>)((play, onlooker) =>
        {
            play.World.Scenes.Load(arena.Name, onTop: true);
            play.Advance(0.5f);
            // The scene has to be loaded first. The start is way_1 to way_8, with headings of 0,
            // 45 and on to 315.
            var plan = Arenas.Find(arena.Name)!;
            Wander(play, onlooker, Enumerable.Range(0, Places).Select(i => (plan.Place($"way_{i + 1}").position, i * 45f)));
        }))),
    ];

    static IEnumerable<(Vector3, float)> Beside(string piece)
    {
        const float away = 3;               // metres
        // Simple placements are left out, and up to 8 of the rest are spread evenly over the map.
        // If there are none, count is zero and the loop, with its division, doesn't run.
        var all = CityObjects.Map.Places(piece).Where(static thing => thing.Detail != Detail.Simple).ToArray();
        int count = Math.Min(Places, all.Length);
        for (int i = 0; i < count; i++)
        {
            var thing = all[i * all.Length / count];
            // He starts 3 metres before the piece. The heading turns by 90 with each one, so he
            // first looks away from it, then aside, then back at it.
            yield return (thing.At + Vector3.Transform(Vector3.UnitZ * away, Rotations.About(Vector3.UnitY, thing.Yaw)), thing.Yaw + i * 90);
        }
    }

    /// <summary>
    /// Not an iterator: he becomes the robot at the call, before Wander asks for the first place.
    /// Just the places are worked out later, one by one.
    /// </summary>
    static IEnumerable<(Vector3, float)> Robots(PlaySession play, IEnumerable<(Vector3 Place, float Heading)> places)
    {
        const float away = 1.4f;            // metres farther from the wall
        var item = ItemsManager.Instance.GetItem(OtherHeroes.Robot)!;
        ShopManager.Instance!.Give(item, onBuy: false);
        ShopManager.Instance.Equip(item, equipOnly: false);
        play.Advance(1.5f);
        // Print made the player immortal before this change of hero, so it is set again for the
        // one who plays now.
        PlayerManager.Instance.Player.Immortal = true;
        // Places beside doors are 0.6 metres from the wall and head towards it; going back by 1.4
        // leaves about 2 metres.
        return places.Select(static at => (at.Place - Vector3.Transform(Vector3.UnitZ * away, Rotations.About(Vector3.UnitY, at.Heading)), at.Heading));
    }

    /// <summary>Above what one may swim below.</summary>
    static IEnumerable<(Vector3, float)> Decks(PlaySession play)
    {
        const float sky = 80;               // metres
        int i = 0;
        // The i in the filter counts candidates, of which every twelfth is taken; the outer one
        // counts decks found, so that the headings still run 0, 90, 180, 270 when some are
        // skipped. The ray falls from height 80 down to 0, and a place without anything above it
        // gives nothing.
        foreach (var below in Mishaps.BelowPiers(play).Where(static (_, i) => i % 12 == 0).ToArray())
            if (play.World.Physics.Queries.Ray(below with { Y = sky }, -Vector3.UnitY, sky, out var deck, Layers.Ground, withTriggers: false)) yield return (deck.Point, i++ * 90);
    }

    /// <summary>Along a front and round its corners, often against them.</summary>
    static void Roam(PlaySession play, Onlooker onlooker, VehiclePlan plan)
    {
        const float away = 4;               // metres from its middle to the wall
        const int pause = 40;               // pictures, on average, until the player presses something else
        int seed = 0;
        foreach (var (place, heading) in Ways.WallsBesideDoors(play).Take(Places))
        {
            // Seeds 1, 2, 3 and on, one for each place: a change that affects one place leaves the
            // draws at the others as they were.
            var chance = new Random(++seed);
            var at = place - Vector3.Transform(Vector3.UnitZ * away, Rotations.About(Vector3.UnitY, heading));
            // He and the camera go there first, and the machine is made afterwards on the same
            // spot, turned by 90 so that it stands along the wall.
            Ways.Put(play, at, heading);
            var machine = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(plan), at + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, heading + 90));
            PlayerInteractionsManager.Instance.InstantEnterVehicle(machine, false);
            play.Advance(4);
            onlooker.Tell($"from {machine.Transform.Position:0.0} to {heading:0}");
            onlooker.Follow(Seconds, () =>
            {
                // In 39 of 40 pictures the keys stay as they are. Otherwise each is drawn anew by
                // itself: W is down in 8 of 10 draws, S in 1, A and D in a quarter each, so
                // opposite keys may be down together.
                if (chance.Next(pause) != 0) return true;
                play.Press(Key.W, chance.Next(10) < 8);
                play.Press(Key.S, chance.Next(10) == 0);
                play.Press(Key.A, chance.Next(4) == 0);
                play.Press(Key.D, chance.Next(4) == 0);
                return true;
            }, machine.Transform, Onlooker.PointsOf(plan.Size), isTurned: true);
            // The last draw may have left keys down, and they would carry over to the next place.
            foreach (var key in (Key[])[Key.W, Key.S, Key.A, Key.D]) play.Release(key);
            // Out first, then three seconds, then back to the pool: the machine must not be taken
            // away while he is in it.
            PlayerInteractionsManager.Instance.InstantExitVehicle(false);
            play.Advance(3);
            PoolManager.Instance.ReturnToPool(machine);
        }
    }

    static void Wander(PlaySession play, Onlooker onlooker, IEnumerable<(Vector3 Place, float Heading)> places)
    {
        const int pause = 20;               // pictures, on average, until he presses something else
        const float turning = 0.3f, quick = 14;             // share of the time; of the mouse in a picture
        int seed = 0;
        foreach (var (place, heading) in places.Take(Places))
        {
            var chance = new Random(++seed);
            Ways.Put(play, place, heading);
            onlooker.Tell($"from {PlayerManager.Instance.Player.Transform.Position:0.0} to {heading:0}");
            var turn = Vector2.Zero;
            onlooker.Follow(Seconds, () =>
            {
                // Keys and mouse are drawn separately, so he may begin to turn in the middle of a
                // run. Each change comes after 20 pictures on average.
                if (chance.Next(pause) == 0)
                {
                    play.Press(Key.W, chance.Next(10) < 7);
                    play.Press(Key.S, chance.Next(10) == 0);
                    play.Press(Key.A, chance.Next(5) == 0);
                    play.Press(Key.D, chance.Next(5) == 0);
                    play.Press(Key.LeftShift, chance.Next(3) == 0);
                    play.Press(Key.Space, chance.Next(5) == 0);
                    play.Press(Key.R, chance.Next(8) == 0);
                }
                // In 3 of 10 draws a turn begins, of up to 14 points sideways and a quarter of
                // that, 3.5, up or down; otherwise the mouse stops. The value then holds until the
                // next draw.
                if (chance.Next(pause) == 0)
                    turn = chance.NextSingle() < turning ? new Vector2(chance.NextSingle() * 2 - 1, (chance.NextSingle() * 2 - 1) / 4) * quick : Vector2.Zero;
                // The mouse reports movement and not a state, so it has to be told anew in each
                // picture for the turn to go on.
                play.World.Input.ReportMouse(default, turn);
                return true;
            }, isTurned: true);
            foreach (var key in (Key[])[Key.W, Key.S, Key.A, Key.D, Key.LeftShift, Key.Space, Key.R]) play.Release(key);
        }
    }
}
