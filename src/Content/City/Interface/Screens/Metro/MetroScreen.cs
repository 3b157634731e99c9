/*
 * Lets the player pick a station on the map and ride there. The stops of the MetroLine pass a
 * choice on to the station's mark; this panel only watches CurrentMetro and TerminusMetro of the
 * MetroManager in Frame and calls Show when another station is to be described. Show fills the
 * sheet at the right with picture, words and facts about the surroundings. Enabled has to come
 * first each time: it places the map and forgets the station shown before.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Where to? The map with its line, and what there is around the station that one looks at.</summary>
sealed class MetroScreen : Panel
{
    const float Wide = 660, Reach = 330;                // units; metres from the middle of the map to its upper edge
    const float Label = 90;                             // units by which the line moves aside, or the last name would lie below the sheet
    const float Near = 450, VeryNear = 160;             // metres

    static readonly (string Kind, string Words)[] known = [("hospital", "Hospital"),
        ("police", "Police station"), ("garage", "Your garage"), ("port", "Marina")];

    readonly MetroLine line = new();
    readonly Picture view = new Picture(fit: Fit.Cover) { Radius = Skin.Strip }.High(300);
    readonly Text name = new("", TextStyle.Heading), words = new("", ink: Palette.AsphaltLight) { IsParagraph = true };
    readonly Column facts = new(14);
    readonly Button ride;
    /// <summary>
    /// The station that the sheet describes now. It is null from Enabled until Frame has called
    /// Show.
    /// </summary>
    Metro? shown;

    public MetroScreen(MenuPanelManager panels) : base("Metro")
    {
        this.On(new Skin(0, Palette.Sky)).Hidden();
        var animator = new PanelAnimator(Motion.Alpha, away: 0);
        Add(animator);
        Add(new FreeCursor());
        Add(new SoundSource { Path = "Sounds/metro_station", Loops = true, PlaysAtOnce = true, IsFlat = true, Group = SoundGroup.Interface });
        ride = new Button("Ride", static () => MetroManager.Instance.TakeTheSubway(),
            "metro") { Look = Button.Act, Key = Key.Enter }.With(new KeyCap(Key.Enter));
        // It has no size of its own: it is there to carry the BackButton and what leaving does.
        var leave = new Element("Leave").Sized(0).Clickable(static () => MetroManager.Instance.ExitMetro());
        leave.Add(new BackButton());
        // It pales the map beneath the line. As it can't be touched, drags and clicks still reach
        // the map.
        var veil = new Element("Veil") { Skin = new(0, Palette.White.Fade(0.45f)), IsTouchable = false }.Fill();
        Add(new MapView(signs: 0.53f, size: 46) { new TouchPadForUserMark(), new ZoomPinch() }.Fill(), veil, line, leave);
        Add(new Column(12)
        {
            new Row(20)
            {
                new Element("Sign") { new Icon("metro", 46, Palette.Pure).Centre() }.On(new Skin(22, Palette.Teal)).Sized(76),
                new Text("Metro", TextStyle.Title),
            },
            new Space(18), view, new Space(8), name, words, new Space(6), facts, new Space().Growing(),
            new Row(18) { new Hints { { Key.Escape, "Leave" } }, new Space(), ride },
        }.On(Skin.Sheet).Padded(56, 56).Wide(Wide).Right(0).FullHeight());
        // MetroStop divides by MetroMapMarkScale to get the size of its disc, so that number is
        // the scale of a mark at rest.
        View = new()
        {
            MenuManager = panels, MetroPaneleAnimator = animator, MetroMapMarkScale = 20, m_DefaultColor = Palette.Teal,
            AnimationSettings = new() { Scale = 1.35f, StartColor = Palette.Red, EndColor = Palette.Amber, timePerFrame = 1.4f },
        };
        Add(View);
    }

    public MetroPanel View { get; }

    protected override void Enabled()
    {
        var stations = MetroManager.Instance.Metros;
        var middle = Vector3.Zero;
        // Each position is divided before it is added, so the sum is already the mean of all
        // stations.
        foreach (var station in stations) middle += station.Transform.Position / stations.Count;
        // Units become metres by Reach over half the height of the screen. At a height of 1080
        // that is (330 + 90) * 330 / 540, about 257 m. The map looks that much further along X,
        // which moves the stations to the left, out from under the sheet.
        float shift = (Wide / 2 + Label) * Reach / (Screen.Size.Y / 2);       // the sheet covers the right side
        MiniMap.Instance?.Look(middle + Vector3.UnitX * shift, Reach);
        // Otherwise the sheet would keep old facts, and the focus would not be set, if the same
        // station came up again.
        shown = null;
    }

    protected override void Frame()
    {
        var metro = MetroManager.Instance;
        // This has to run before Show, which sets the field that is tested here. Later frames
        // leave the focus to the player.
        if (shown == null) Screen.FocusOn(line.Stops.FirstOrDefault(stop => stop.Station == metro.CurrentMetro));       // arrows begin here
        ride.IsUsable = metro.TerminusMetro != null;
        // A chosen goal goes before the station where he stands. The comparison keeps the sheet
        // from being filled, and faded in, anew in every frame.
        if ((metro.TerminusMetro ?? metro.CurrentMetro) is { } station && station != shown) Show(station, isHere: metro.TerminusMetro == null);
    }

    void Show(Metro station, bool isHere)
    {
        shown = station;
        // A plan is found by the name of the station's object, and First throws if there is none:
        // whoever adds or renames a station has to keep both names alike.
        var plan = MetroServices.Plans.First(plan => plan.Name == station.Object.Name);
        view.Texture = World.Assets.Find<Texture>($"Interface/Pictures/Metro/{plan.Hall}");
        // A hall without a picture leaves no empty frame on the sheet.
        view.IsShown = view.Texture != null;
        (name.Value, words.Value) = (plan.Name, isHere ? "You are here. Choose where to go." : plan.Words);
        facts.Object.Empty();
        var here = station.Transform.Position;
        // Distances are rounded to tens of metres: 347 becomes 34.7, then "35", and the zero
        // behind it makes "350 m".
        if (QuestGoal.Place is { } goal) Tell(QuestGoal.Sign, Palette.Red, $"Your goal, {Vector3.Distance(goal.Position, here) / 10:0}0 m");
        // Only the nearest place of a kind is told, and only below 450 m. If the city has none of
        // that kind, DefaultIfEmpty puts in 450 itself, which fails the test; without it, Min
        // would throw on the empty sequence.
        foreach (var (kind, what) in known)
            if (Places(kind).Select(place => Vector3.Distance(place, here)).DefaultIfEmpty(Near).Min() is < Near and var far)
                Tell(kind, Palette.Charcoal, $"{what}, {far / 10:0}0 m");
        // Of all machines the nearest alone can get a line, if it starts less than 160 m from the
        // station. Colour and words both tell whether it is asleep.
        var missions = MissionServices.Manager.m_Variables.m_Missions;
        if (missions.MinBy(known => Vector3.Distance(known.mission.StartPosition.position, here)) is { mission: { } machine }
            && Vector3.Distance(machine.StartPosition.position, here) < VeryNear)
            Tell("mission", machine.IsAsleep ? Palette.Teal : Palette.Red, $"{machine.Title} {(machine.IsAsleep ? "sleeps" : "is awake")} below");
        if (MetroManager.Instance.StarsLost is > 0 and var stars)
            Tell("star", Palette.Ochre, stars == 1 ? "The police have lost you: one star less" : "The police have lost you: two stars less");
        foreach (var part in (Element[])[view, name, words, facts]) part.Play(Motion.Alpha, 0, 1, 0.25f);
    }

    /// <summary>The map knows other garages, too.</summary>
    static IEnumerable<Vector3> Places(string kind)
        => kind == "garage" ? [HeroGarage.Place] : from place in CityObjects.Map.Landmarks where place.Kind == kind select place.Foot;

    void Tell(string sign, Colour colour, string what)
        => facts.Add(new Row(14)
        {
            new Element("Sign") { new Icon(sign, 22, Palette.Pure).Centre() }.On(new Skin(99, colour)).Sized(36), new Text(what),
        });
}
