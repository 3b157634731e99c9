/*
 * Checks what outlasts a session: single values, arrays, purchases, photographs and the place
 * where the hero stopped. BaseProfile keeps a value as JSON text with its type, under its name
 * with v1_3_ in front, and the tests damage that text through play.Store. Restart, or a new
 * session on the same bytes, then shows what is read back. Reading with GetValue is strict, while
 * the Resolve methods put a default or null in place of what is unreadable.
 */
namespace Game.Tests;

public sealed class ProfileTests
{
    /// <summary>
    /// 5 and 5L differ in $type alone, which brings each back as its own kind. A whole float keeps
    /// its .0, 0.1f is not widened to the digits of a double, and the quote and the Cyrillic letter
    /// are escaped.
    /// </summary>
    public static TheoryData<object, string> Texts => new()
    {
        { 5, """{"$content":5,"$type":"System.Int32"}""" },
        { 5L, """{"$content":5,"$type":"System.Int64"}""" },
        { 1f, """{"$content":1.0,"$type":"System.Single"}""" },
        { 0.1f, """{"$content":0.1,"$type":"System.Single"}""" },
        { 0.5, """{"$content":0.5,"$type":"System.Double"}""" },
        { true, """{"$content":true,"$type":"System.Boolean"}""" },
        { "a\"б", """{"$content":"a\"\u0431","$type":"System.String"}""" },
    };

    [Theory, MemberData(nameof(Texts))]
    public void ValuesLastUnderTheirNamesAsTypedText(object value, string text)
    {
        using var play = PlaySession.Open();
        BaseProfile.StoreValue(value, "Thing");
        play.Restart();
        Assert.Equal(text, play.Store.GetText("v1_3_Thing"));
        Assert.Equal(value, BaseProfile.GetValue<object>("Thing"));
    }

    [Fact]
    public void WhatCantBeReadBecomesTheDefault()
    {
        using var play = PlaySession.Open();
        // Nothing is stored yet, so the default comes back and is kept as well: the next line gets
        // 6 and not its own default of 1.
        Assert.Equal(6, BaseProfile.ResolveValue("QualityLevel", 6));
        Assert.Equal(6f, BaseProfile.ResolveValue("QualityLevel", 1f));             // a number of another kind still counts
        foreach (string broken in (string[])["", "{", "null",
            """{"$content":"many","$type":"System.String"}""", """{"$type":"System.IO.FileInfo"}"""])
        {
            play.Store.Set("v1_3_Broken", broken);
            // The order matters. GetValue throws while the text is broken, ResolveValue then
            // stores its default over it, and so the last GetValue finds 7.
            Assert.Throws<BaseProfile.NullValueStoredExeption>(() => BaseProfile.GetValue<int>("Broken"));
            Assert.Equal(7, BaseProfile.ResolveValue("Broken", 7));
            Assert.Equal(7, BaseProfile.GetValue<int>("Broken"));
        }
    }

    [Fact]
    public void ArraysGrowShrinkAndSurviveAHole()
    {
        using var play = PlaySession.Open();
        Assert.Null(BaseProfile.ResolveArray<string>("Names"));
        BaseProfile.StoreArray(["a", "b", "c"], "Names");
        BaseProfile.StoreLastElementOfArray("d", "Names");
        Assert.Equal(["a", "b", "c", "d"], BaseProfile.ResolveArray<string>("Names")!);
        // Elements lie under Names0, Names1 and so on. With one gone the array reads as null, yet
        // ClearArray still has to remove Names3, which lies beyond the hole.
        BaseProfile.ClearValue("Names1");
        Assert.Null(BaseProfile.ResolveArray<string>("Names"));
        BaseProfile.ClearArray("Names");
        Assert.False(BaseProfile.HasKey("Names0") || BaseProfile.HasKey("Names3"));
    }

    /// <summary>One bad number must not cost all that somebody has bought.</summary>
    [Theory]
    [InlineData("scrap"), InlineData("null"), InlineData("[1]"), InlineData("{\"a\": 1}"), InlineData("99999999999999999999")]
    public void WhatCanBeReadOfAListStays(string damage)
    {
        using var play = PlaySession.Open();
        BaseProfile.StoreArray([3, 5, 8], "Bought");
        play.Store.Set("v1_3_Bought1", damage);
        // Unlike ResolveArray, this keeps what is whole: the damaged 5 becomes null, and 3 and 8
        // stay in their places. A number too large for an int counts as damage too.
        Assert.Equal([3, null, 8], BaseProfile.ResolveReadable<int>("Bought"));
    }

    [Fact]
    public void TwoPhotographsOfOneSecondAreTwoFiles()
    {
        string album = Directory.CreateTempSubdirectory().FullName;
        using var world = new World(GameWorld.Surroundings() with { Outside = new() { Album = album }, Wall = new Calendar() });
        var files = new HashSet<string>();
        GameplayUtils.Photographed = file =>
        {
            files.Add(file);
            // Makes the name taken on disk before the next picture. Nothing advances the time
            // between the three, so the second alone can't tell them apart.
            File.WriteAllBytes(file, []);
        };
        for (int i = 0; i < 3; i++) GameplayUtils.PerformScreenshot();
        Directory.Delete(album, recursive: true);
        Assert.Equal(3, files.Count);
    }

    /// <summary>Only by hand does one get these.</summary>
    [Theory, InlineData("DriveSteps", -3, "HarbourNight"), InlineData("CurrentSales", "many", "Game")]
    public void OddValuesStopNoScene(string name, object value, string scene)
    {
        using var play = PlaySession.Open(scene);
        // An attribute can hold only constants, so a string in the data stands for a Loadout, an
        // object of the wrong kind for this name. The test passes if the scene starts and runs
        // without an exception.
        BaseProfile.StoreValue<object>(value is string ? new Loadout() : value, name);
        play.Restart();
        play.Advance(0.5f);
    }

    /// <summary>Whichever byte of the file a disk has spoilt.</summary>
    [Fact]
    public void ABadByteCostsOneValue()
    {
        var file = new MemoryFile();
        // The block closes the session before file.Content is read below.
        using (var play = PlaySession.Open(static () => [], store: file))
        {
            play.Store.Set("Cash", 4200);
            BaseProfile.StoreValue(true, "Heard");
            (ShopManager.BoughtItemsCoins, ShopManager.BoughtItemsGems) = (new() { [101] = 1, [111] = 40, [303] = 1, [501] = 1 }, new() { [201] = 2, [202] = 1 });
            new ShopManager().SaveBI();
        }
        byte[] whole = file.Content!;
        var before = Kept(whole);
        for (int place = 0; place < whole.Length; place++)
        {
            byte[] content = [.. whole];
            // Flips the lowest bit of one byte in a fresh copy, so a 4 becomes a 5 and the damage
            // of one turn does not add to the next.
            content[place] ^= 1;
            var after = Kept(content);
            // A value is lost if it is missing, which reads as 0, or smaller than before.
            var lost = before.Where(value => after.GetValueOrDefault(value.Key) < value.Value).ToArray();
            Assert.True(lost.Length <= 1, $"Byte {place}, now {(char)content[place]}, has cost {string.Join(", ", lost)}.");
        }

        static Dictionary<int, int> Kept(byte[] content)
        {
            using var play = PlaySession.Open(static () => [], store: new MemoryFile { Content = content });
            // The dictionary throws on a repeated key, so the items bought for coins and for gems
            // must have different IDs. Cash and Heard take -1 and -2, which no item here uses.
            return new(ShopManager.BoughtItemsCoins.Concat(ShopManager.BoughtItemsGems))
            {
                [-1] = play.Store.GetInt("Cash"), [-2] = BaseProfile.ResolveValue("Heard", false) ? 1 : 0,
            };
        }
    }

    [Fact]
    public void AThousandValuesInOneFrameAreWrittenOnce()
    {
        var file = new CountingFile();
        using var play = PlaySession.Open("Yard", store: file);
        play.Advance(seconds: 0.1f);
        // Leaves out whatever was written while the scene opened, so the single write belongs to
        // the thousand values.
        file.Writes = 0;
        for (int i = 0; i < 1000; i++) BaseProfile.StoreValue(i, $"Thing{i}");
        play.Advance(seconds: 0.1f);
        Assert.Equal(1, file.Writes);
    }

    /// <summary>
    /// Reads as if there were no save yet and drops what it is given; only the number of writes
    /// matters.
    /// </summary>
    sealed class CountingFile : ISaveFile
    {
        public int Writes;

        public byte[]? Read() => null;
        public void Replace(ReadOnlySpan<byte> content) => Writes++;
        public string SetAside() => "";
    }

    /// <summary>He had left the game by the terraces at night, and stood at the beach again. His very first call finds him there, though.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void TheNextGameBeginsNearWhereHeStopped(bool knowsTheCity)
    {
        Vector3 terraces = new(310, 40, 240);
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var start = PlayerInteractionsManager.Instance.GetPlayerPosition();
        // A quest marked true makes him somebody who knows the city, and he must begin within 150
        // of the terraces. Without it he must stand within 1 of his first position, although he
        // stopped at the terraces too.
        if (knowsTheCity) BaseProfile.StoreValue(new Dictionary<string, bool> { [GameEventManager.Instance.allQwests[0].Name] = true }, nameof(QwestProfileList.QwestStatus));
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(terraces);
        play.Advance(12);
        play.Restart();
        play.Advance(2);
        var here = PlayerInteractionsManager.Instance.GetPlayerPosition();
        Assert.InRange(Vector3.Distance(here.Level, (knowsTheCity ? terraces : start).Level), 0, knowsTheCity ? 150 : 1);
        Assert.True(PlayerManager.Instance.AnimationController.AnimOnGround);
    }
}
