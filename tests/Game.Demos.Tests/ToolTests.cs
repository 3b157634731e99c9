/*
 * Tests a height map mesh, a model viewer, a damage meter, a pose copier and an orbiting camera,
 * each in a tiny scene made of just the objects it needs. The test keeps the component in a
 * variable, opens the session with it, and then reads its fields or the log. Picture supplies the
 * height map as a PNG made in memory.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using Game.Tools;

namespace Game.Demos.Tests;

/// <summary>Small tools, each alone.</summary>
public sealed class ToolTests
{
    [Fact]
    public void AHeightMapLiesAroundItsObject()
    {
        var land = new MeshFromHeightMap { HeightMap = Picture(2, 2, red: [0, 255, 0, 255]) };
        using var play = PlaySession.Open(new SceneObject("Land",
            position: new(100, 0, 0)) { new StillModel(new MeshBuilder("", new()).Finish()), land });
        play.Advance(0.1f);
        // Red 0 gives height 0 and red 255 gives 30; the picture's columns run along Z. Two by two
        // pixels lie from -1 to 0 around the object, and its own place at x = 100 doesn't enter
        // the vertices.
        Assert.Equal([new(-1, 0, -1), new(-1, 30, 0), new(0, 0, -1), new(0, 30, 0)], land.verts);
        // Two triangles make the one square and share the edge from 0 to 3.
        Assert.Equal([2, 0, 3, 0, 1, 3], land.tris);
    }

    [Fact]
    public void TheViewerGoesFromLeftToRightAndRound()
    {
        SceneObject Model(string name, float x) => new(name, position: new(x, 0, 0), tag: Viewer.Tag);
        var viewer = new Viewer();
        // Handed over out of order, so that only sorting by x can put Left first.
        using var play = PlaySession.Open(Model("Right", 5), Model("Left", -2), Model("Middle", 0), new("Viewer") { viewer });
        play.Advance(0.1f);
        var first = viewer.activeObject!;
        Assert.Equal("Left", first.Name);
        viewer.Previous();
        // Going back from the first one wraps round to the last, and the model left behind stands
        // unturned again.
        Assert.Equal(("Right", Quaternion.Identity), (viewer.activeObject!.Name, first.Transform.Rotation));
        viewer.Next();
        Assert.Equal("Left", viewer.activeObject.Name);
    }

    [Fact]
    public void ATargetCountsWhatHitsIt()
    {
        var meter = new DPSMeter();
        using var play = PlaySession.Open(new SceneObject("Target") { meter });
        for (int i = 0; i < 10; i++) meter.OnHit(DamageType.Bullet, null, 5, default, default, 0);
        play.Advance(20.1f);
        // Ten hits of 5 make 50, and over a report's ten seconds that is 5 a second. 20.1 seconds
        // hold two reports, the second without hits.
        Assert.Equal(["Total damage: 50 DPS: 5", "Total damage: 0 DPS: 0"], play.Log.Select(static line => line.Text));
    }

    [Fact]
    public void PosesAreCopiedByName()
    {
        SceneObject Tree(string name, float x)
            => new(name) { new SceneObject("Arm", position: new(x, 0, 0)) { new SceneObject("Hand", position: new(x, 0, 0)) } };
        var (from, to) = (Tree("From", 3), Tree("To", 1));
        // Has no partner of its name in the other tree, so it must keep its 7.
        to.Add(new SceneObject("Tail", position: new(7, 0, 0)));
        var tweaker = new TransformTweaker { TargetTransform = from.Transform,
            ChangeableTransform = to.Transform, recursive = true, copyLocalValue = true };
        using var play = PlaySession.Open(from, to, new("Tool") { tweaker });
        tweaker.Tweak();
        Assert.Equal("At least one option should be selected in 'what to copy'", play.Log[^1].Text);
        tweaker.copyPosition = true;            // the depth allows one object to be entered
        tweaker.Tweak();
        // Arm takes over the 3, Hand lies one level too deep and keeps its 1, and Tail is
        // untouched.
        Assert.Equal((3, 1, 7), (X("Arm"), X("Arm/Hand"), X("Tail")));

        float X(string path) => to.Child(path)!.Transform.LocalPosition.X;
    }

    [Fact]
    public void AnOrbitKeepsItsLimitsAndBeginsToTurnByItself()
    {
        var orbit = new CameraRotate();
        using var play = PlaySession.Open(new SceneObject("Eye", position: new(0, 0, -5)) { new Camera { IsMain = true }, orbit });
        play.Advance(0.9f);
        var before = orbit.Transform.Position;
        play.Advance(4);
        Assert.NotEqual(before, orbit.Transform.Position);
        // Turning the wheel down leads out to 20, turning it up leads in to 0.6. 200 frames are
        // far more than it needs, so each distance is the limit itself, measured from the world's
        // origin.
        foreach (var (turns, distance) in ((float, float)[])[(-100, 20), (200, 0.6f)])
        {
            for (int i = 0; i < 200; i++)
            {
                play.World.Input.ReportWheel(turns);
                play.Advance(1 / 60f);
            }
            Assert.Equal(distance, orbit.Transform.Position.Length(), tolerance: 0.1f);
        }
    }

    /// <summary>The smallest picture file there is.</summary>
    static Texture Picture(int width, int height, byte[] red)
    {
        var pixels = new MemoryStream();
        // Has to be closed before the pixels are read, since the packer writes its last bytes only
        // then; leaveOpen keeps the stream beneath usable.
        using (var packed = new ZLibStream(pixels, CompressionLevel.Fastest, leaveOpen: true))
            for (int y = 0; y < height; y++)
            {
                // Each row of a PNG begins with its filter type, and 0 means unfiltered.
                packed.WriteByte(0);
                for (int x = 0; x < width; x++) packed.Write([red[x + y * width], 0, 0]);
            }
        // Width and height take four bytes each, then come 8 bits a channel and colour type 2,
        // which is RGB. The last three bytes stay zero.
        byte[] head = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(head, width);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(4), height);
        (head[8], head[9]) = (8, 2);
        var file = new MemoryStream();
        file.Write([0x89, .. "PNG\r\n\x1a\n"u8]);
        foreach (var (kind, content) in ((string, byte[])[])[("IHDR", head), ("IDAT", pixels.ToArray()), ("IEND", [])])
        {
            byte[] length = new byte[4];
            BinaryPrimitives.WriteInt32BigEndian(length, content.Length);
            // The length counts the content alone, without the kind. Zeros stand in the place of
            // the checksum, so this suits only a reader that doesn't compare it.
            file.Write([.. length, .. System.Text.Encoding.ASCII.GetBytes(kind), .. content, 0, 0, 0, 0]);
        }
        file.Position = 0;
        return new Texture("Heights", file);
    }
}
