/*
 * Tests the small map and the full one: which signs show, how the cross moves, and where a press
 * sets the user's mark. The first test lays out a tiny scene with Lay; the others open the real
 * city, switch to the full map by key or pad, and steer with Look, held keys, the stick or the
 * mouse. They mostly compare UserMark with the Position of a MapSprite. The full map must have had
 * a moment to open before signs or positions are read, which is why short waits follow its key.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

public sealed class MapTests
{
    /// <summary>
    /// Path of the element whose middle on the screen belongs to the map's own position.
    /// </summary>
    const string Map = "UI/Canvas/Map/Map";

    /// <summary>
    /// Builds the least a MiniMap needs: marks for the user and the player, the map itself, and one
    /// mark under test. The mark is returned too, so that its drawn icon and arrow can be read.
    /// </summary>
    static (SceneObject Map, MarkForMiniMap Mark) Lay(SceneObject target, Vector3 place, bool fullMapArrow = true, float range = 0)
    {
        var mark = new MarkForMiniMap { IconImage = "garage", ArrowImage = "garage", FullMapArrow = fullMapArrow, NotFullMapVisibleRange = range };
        var (own, player) = (new SceneObject("User") { new MarkForMiniMap() }, new SceneObject("Player") { new MarkForMiniMap() });
        return (new("Map") { own, player, new SceneObject("Mark", position: place) { mark },
            new SceneObject("Middle") { new MiniMap { Target = target, UserMark = own, PlayerMark = player } } }, mark);
    }

    /// <summary>
    /// The edge of the small map lies 107 from the hero. Without FullMapArrow the range decides: at
    /// 250 of 300 there is an arrow, at 301 the arrow is gone and only the icon stays on.
    /// </summary>
    [Theory]
    [InlineData(107, true, 0, false)]           // the last metre on the small map
    [InlineData(108, true, 0, true)]
    [InlineData(900, true, 0, true)]
    [InlineData(250, false, 300, true)]
    [InlineData(301, false, 300, false)]
    public void WhatLiesBeyondTheEdgeHasAnArrowThere(float distance, bool fullMapArrow, float range, bool pointsThere)
    {
        var hero = new SceneObject("Hero", position: new(40, 30, -20));
        var (map, mark) = Lay(hero, new(40 + distance, 0, -20), fullMapArrow, range);
        using var play = PlaySession.Open(hero, map);
        play.Advance(0.1f);
        // The arrow may not have been made at all, so null and switched off both count as no
        // arrow.
        Assert.Equal((!pointsThere, pointsThere), (mark.drawedIcon!.IsOn, mark.drawedArrow is { IsOn: true }));
        if (!pointsThere) return;
        // The arrow stays at the edge however far the mark is: 40 for the hero plus 107 gives X
        // 147, on his own Z. Heading 90 points along X.
        Assert.Equal(new(147, -20), new Vector2(mark.drawedArrow!.Position.X, mark.drawedArrow.Position.Z));
        Assert.Equal(90, mark.drawedArrow.Heading!.Value, 0.01f);

        play.Find<MiniMap>().ChangeMapSize(fullScreen: true);
        play.Advance(0.1f);
        Assert.True(mark.drawedIcon.IsOn && !mark.drawedArrow.IsOn);
        mark.IsOn = false;
        Assert.False(mark.drawedIcon.IsOn);
    }

    /// <summary>The pointer still lay there from the last time, and nobody could read what the signs mean.</summary>
    [Fact]
    public void TheListOfSignsFadesOnlyForWhoeverPointsThere()
    {
        using var play = PlaySession.Open("Game", seed: 2);
        play.Advance(1);
        Press();
        var list = play.Find<FadesUnderPointer>().Object.Get<Element>();
        play.World.Input.ReportMouse(play.World.Screen.ToWindow(list.ScreenRect.Centre), Vector2.Zero);
        play.Advance(1);
        Assert.True(list.Alpha < 0.3f);
        // Closes the map, and the next call opens it again with the pointer still over the list.
        // As the pointer hasn't moved since, the list must be fully visible.
        Press();
        Press();
        Assert.Equal(1, list.Alpha);

        void Press()
        {
            play.Tap(Key.M);
            play.Advance(0.5f);
        }
    }

    /// <summary>Whoever has no mouse at hand moves the map below the cross, and presses what lies there.</summary>
    [Fact]
    public void KeysAloneBuyAHome()
    {
        using var play = PlaySession.Open("Game", seed: 2);
        play.Advance(1);
        play.Tap(Key.M);
        play.Advance(0.5f);
        var (map, home) = (play.Find<MiniMap>(), play.FindAll<MarkForProperty>()[0].Transform.Position);
        // The gap is passed as a function, because it shrinks while the map moves and has to be
        // read anew at each step.
        Steer(Key.D, Key.A, () => home.X - map.Transform.Position.X);
        Steer(Key.W, Key.S, () => home.Z - map.Transform.Position.Z);
        play.Tap(Key.Space);
        play.Advance(0.5f);
        Assert.NotNull(InteractivePanelContainer.Instance!.CurrentProperty);

        void Steer(Key more, Key less, Func<float> rest)
        {
            // The sign of the gap chooses the key. With home.X 80 above the map's X, D is held
            // until less than 25 is left.
            var key = rest() > 0 ? more : less;
            play.Hold(key);
            play.AdvanceUntil(() => MathF.Abs(rest()) < 25, atMost: 3);       // near enough: the cross goes the last bit by itself
            play.Release(key);
            play.Advance(0.5f);
        }
    }

    /// <summary>The cross went back to the garage, or to his own pin above it, and the helicopter beside it couldn't be chosen.</summary>
    [Fact]
    public void APushLeadsFromOneSignToItsNeighbour()
    {
        using var play = PlaySession.Open("Game", seed: 2);
        play.Advance(1);
        play.Tap(Key.M);
        play.Advance(0.5f);
        var map = play.Find<MiniMap>();
        MapSprite[] signs = [.. map.Sprites];
        var (garage, helicopter) = (signs.First(static sign => sign.Sign == "garage"), signs.First(static sign => sign.Sign == "helicopter"));
        map.Look(garage.Position, map.OrthographicSize);
        play.Tap(Key.Space);
        play.Advance(0.3f);
        Assert.Equal(garage.Position, map.UserMark.Transform.Position);
        var way = helicopter.Position - garage.Position;
        // Picks the key along the longer axis. A way of 30 in X and -50 in Z gives S.
        var key = MathF.Abs(way.X) > MathF.Abs(way.Z) ? way.X > 0 ? Key.D : Key.A : way.Z > 0 ? Key.W : Key.S;
        play.Hold(key);
        // A short push only. The wait after it gives the cross time to come to rest on the
        // neighbour before Space is pressed.
        play.Advance(0.08f);
        play.Release(key);
        play.Advance(0.7f);
        play.Tap(Key.Space);
        Assert.Equal(helicopter.Position, map.UserMark.Transform.Position);
    }

    /// <summary>The cross was still on its way to the helicopter, and the mark came to lie in the street before that.</summary>
    [Fact]
    public void WhoeverPressesBesideASignMeansIt()
    {
        using var play = PlaySession.Open("Game", seed: 2);
        play.Advance(1);
        play.Tap(Key.M);
        play.Advance(0.5f);
        var map = play.Find<MiniMap>();
        var helicopter = ((MapSprite[])[.. map.Sprites]).First(static sign => sign.Sign == "helicopter");
        play.Hold(Key.D);
        play.Advance(0.3f);
        // Puts the cross 30 short of the helicopter while D pushes towards it. No time is advanced
        // between this and the press, so the sign must be chosen before the cross has got there.
        map.Look(helicopter.Position - Vector3.UnitX * 30, map.OrthographicSize);
        play.Release(Key.D);
        play.Tap(Key.Space);
        Assert.Equal((true, helicopter.Position), (map.UserMark.IsOn, map.UserMark.Transform.Position));
    }

    /// <summary>
    /// Rests a second first, so that the city is running, then holds Back for 0.6 s to open the
    /// full map.
    /// </summary>
    static (PadPlayer, MiniMap) OpenByPad(PlaySession play)
    {
        var pad = new PadPlayer(play);
        pad.Rest(1);
        pad.Press(PadButtons.Back, 0.6f);
        return (pad, play.Find<MiniMap>());
    }

    /// <summary>Two signs overlap. It said "Walking machine", and the mark came to lie on the old machine beside that.</summary>
    [Fact]
    public void TheMarkGoesToWhatTheMapHasNamed()
    {
        using var play = PlaySession.Open("Game", seed: 2);
        var (pad, map) = OpenByPad(play);
        MapSprite[] signs = [.. map.Sprites];
        foreach (var machine in signs.Where(static sign => sign.Sign is "mech" or "tank"))
            for (int side = 0; side < 360; side += 45)
            {
                var away = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, side));
                // A press on a sign that is already marked takes the mark away, so each of the
                // eight directions begins without one.
                map.UserMark.IsOn = false;
                map.Look(machine.Position + away * 60, map.OrthographicSize);
                // The cross starts 60 from the machine and is led by the stick. For side 0, away
                // is (0, 0, 1) and the stick gets (0, 0.6).
                pad.Hold(move: new Vector2(-away.X, away.Z) * 0.6f, seconds: 0.3f);
                pad.Rest(0.02f);
                var note = play.Find<MapNote>();
                // The note counts only when its sheet is fully visible. Approaches on which it
                // names something else decide nothing, as the assertion below is made only for a
                // named machine.
                bool namesMachine = note.Object.FindBelow<Column>() is { Alpha: 1 } sheet && sheet.Object.FindBelow<Text>()!.Value is "Walking machine" or "Tank";
                pad.Press(PadButtons.South);
                if (namesMachine) Assert.Equal(machine.Position, map.UserMark.Transform.Position);
            }
    }

    /// <summary>It went back each time, and the next press took the mark away again.</summary>
    [Fact]
    public void AGentlePushLeadsOffASign()
    {
        using var play = PlaySession.Open("Game", seed: 2);
        var (pad, map) = OpenByPad(play);
        MapSprite[] signs = [.. map.Sprites];
        // Finds the sign whose nearest neighbour is farthest away, so that the push isn't caught
        // by another one. Of two signs with neighbours at 40 and 90, the second is taken. Arrows,
        // pins and signs with a click of their own are left out.
        var lonely = signs.Where(static sign => sign is { IsOn: true, Heading: null, IsPin: false, Clicked: null })
            .MaxBy(sign => signs.Where(other => other.IsOn && other != sign).Min(other => Vector3.Distance(other.Middle, sign.Middle)))!;
        map.Look(lonely.Position, map.OrthographicSize);
        pad.Press(PadButtons.South);
        var mark = map.UserMark.Transform.Position;
        pad.Hold(move: new(0.5f, 0), seconds: 0.25f);
        pad.Rest(1);
        // Less than 10 would mean that the cross has gone back to the sign, more than 60 that a
        // gentle push carries too far.
        Assert.InRange(Vector3.Distance(map.Transform.Position.Level, mark.Level), 10, 60);
    }

    [Fact]
    public void OnlyAFreshKeyMovesTheMapAndNoneLeavesTheBay()
    {
        using var play = PlaySession.Open("Game", seed: 2);
        play.Advance(1);
        var map = play.Find<MiniMap>();
        // Must be held before M is tapped. For a second the map may not follow this key, and only
        // after a release does the same key move it.
        play.Hold(Key.S);                                               // he still runs
        play.Tap(Key.M);
        play.Advance(0.1f);
        var opened = map.Transform.Position;
        play.Advance(1);
        Assert.Equal(opened, map.Transform.Position);
        play.Release(Key.S);
        play.Hold(Key.S);
        play.Advance(4);
        // Four seconds are enough to reach the border, where the map stops at the lower end of its
        // Z range, to within 1.
        Assert.Equal(map.WorldSpace.Y, map.Transform.Position.Z, 1f);
    }

    /// <summary>It lies on a roof or a beach, and the second tap takes the mark away again.</summary>
    [Theory, InlineData("star"), InlineData("metro")]
    public void ATapOnAThingMarksTheThingItself(string kind)
    {
        using var play = PlaySession.Open("Game", seed: 2);
        play.AdvanceUntil(static () => TrafficManager.Instance.Awaked, atMost: 12);
        var map = play.Find<MiniMap>();
        play.Tap(Key.M);
        play.Advance(0.5f);
        MapSprite[] signs = [.. map.Sprites];
        var thing = signs.First(sign => sign.IsOn && sign.Sign == kind);
        // Tap takes its place relative to the middle of the map. The tap goes to the sign's
        // Middle, but the mark must come to lie on its Position.
        map.Tap(thing.Middle - map.Transform.Position);
        play.Advance(0.1f);
        Assert.Equal((true, thing.Position), (map.UserMark.IsOn, map.UserMark.Transform.Position));
        map.Tap(thing.Middle - map.Transform.Position);
        Assert.False(map.UserMark.IsOn);
    }

    /// <summary>By mouse and keys, in the real city.</summary>
    [Fact]
    public void ATapOnTheFullMapSetsAMarkOnTheNearestStreet()
    {
        using var play = PlaySession.Open("Game", seed: 2);
        play.AdvanceUntil(static () => TrafficManager.Instance.Awaked, atMost: 12);
        var map = play.Find<MiniMap>();
        var hero = PlayerManager.Instance.Player.Transform.Position;
        play.Tap(Key.M);
        play.Advance(0.5f);
        Assert.True(map.IsFullScreen && play.Clock.Scale == 0);

        var middle = play.World.Find(Map)!.Get<Element>().ScreenRect.Centre;
        // Pixels to a metre: OrthographicSize is half the height the map shows. With a screen 1080
        // high and a size of 270, that is 540 / 270 = 2.
        float metre = play.World.Screen.Size.Y / 2 / map.OrthographicSize;
        Vector3 wanted = new(-24, 0, 260);                              // in the lake
        var onScreen = middle + new Vector2(wanted.X - map.Transform.Position.X, wanted.Z - map.Transform.Position.Z) * metre;
        Press(onScreen, onScreen);
        var mark = map.UserMark;
        Assert.True(mark.IsOn);
        float way = Vector3.Distance(mark.Transform.Position with { Y = 0 }, wanted);
        // The lake has no street, so the mark must lie well away from the tap, yet not at the
        // other end of the city.
        Assert.InRange(way, 40, 120);
        Assert.Equal(mark.Transform.Position, map.FindClosestTrafficPoint(wanted));

        var before = map.Transform.Position;
        Press(onScreen, onScreen + new Vector2(200, -100));             // takes the map along, and sets nothing
        Assert.True(mark.IsOn);
        // The map's position runs against the hand. Dragging 200 pixels to the right at 2 pixels a
        // metre takes it 100 m to the left, hence before minus after.
        var moved = (before - map.Transform.Position) * metre;
        Assert.Equal(200, moved.X, 3f);
        Assert.Equal(-100, moved.Z, 3f);
        // After the drag the old spot lies under this pixel, so the press meets the same mark and
        // takes it away.
        Press(onScreen + new Vector2(200, -100), onScreen + new Vector2(200, -100));
        Assert.False(mark.IsOn);

        play.Tap(Key.M);
        play.Advance(0.3f);
        Assert.False(map.IsFullScreen || map.PlayerMark.IsOn);
        Assert.Equal(hero.X, map.Transform.Position.X, 1f);

        // With equal ends this is a tap, with different ones a drag of eleven steps. The pointer
        // is reported before the button, so that the press begins at the first point and not where
        // the mouse was last.
        void Press(Vector2 from, Vector2 to)
        {
            for (int step = 0; step <= 10; step++)
            {
                play.World.Input.ReportMouse(play.World.Screen.ToWindow(Vector2.Lerp(from, to, step / 10f)), Vector2.Zero);
                play.World.Input.Report(Key.MouseLeft, true);
                play.Advance(0.02f);
            }
            play.World.Input.Report(Key.MouseLeft, false);
            play.Advance(0.1f);
        }
    }
}
