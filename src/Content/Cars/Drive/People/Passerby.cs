using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>Somebody beside the road: he rests or walks, looks after a car that passes, and leaps aside before it reaches him. Nothing can touch him.</summary>
sealed class Passerby : Component
{
    enum Deed { Rests, Walks, Leaps, Recovers }

    const float Bench = 1.5f;                           // metres to the far end of what one sits on
    const float Turn = 200;                             // degrees a second
    const float Recovery = 2.6f;                        // seconds
    const float Arrived = 0.3f, LooksAhead = 0.8f;      // metres
    const float Climbs = 2;                             // metres per second: kerbs and slopes
    const float Lively = 45, Clear = 18;                // metres within which one sees whether somebody breathes, and how smoothly
    const float SeesCar = 24, Greets = 15, TooFast = 20, Cheers = 30;           // metres, metres per second
    const float Friendly = 0.25f;                       // share of those who wave
    const float HeadTurns = 2.5f;                       // shares of the way in a second
    const float Hides = 0.8f, Waist = 1;                // metres from the way between eye and car; above the ground
    const float Faint = 0.25f, Fades = 0.2f;            // what is left of whoever stands there; seconds

    static readonly int pastime = Parameter.Id("Pastime"), walk = Parameter.Id("Walk"), landed = Parameter.Id("Landed");

    readonly string cry;
    Animator animator = null!;
    MovingModel model = null!;
    RandomSource random = null!;            // the streets' own chance has nothing to do with it
    LeapAside leap = null!;
    Stroll? stroll;
    Deed deed;
    Vector3 car;
    float attention;
    double settles, recovers;               // the times at which he has found his posture, and his breath
    bool mayGreet, hasSeat;

    Passerby(string voice) => cry = voice + "_runout";

    public WaysidePlace Place { get; private set; } = null!;

    public bool HasLeapt { get; private set; }

    /// <summary>Somebody who leaps aside isn't sent away meanwhile.</summary>
    public bool IsBusy => deed is Deed.Leaps or Deed.Recovers;

    /// <summary>Whoever isn't seen keeps still, and so does whoever only breathes. From afar there is nothing on which he could sit.</summary>
    public void Look(bool isSeen, float away)
    {
        animator.IsOn = isSeen && (deed != Deed.Rests || away < Lively) || IsBusy || Clock.GameTime < settles;
        animator.Rests = away > Clear && !IsBusy ? 0.05f : 0;
        model.IsOn = !hasSeat || away < World.Graphics.Quality.SmallReach;
    }

    public static Template TemplateOf(Person person) => new("Passerby " + person.Name, () =>
    {
        var body = Townspeople.Figure(person.Look, person.Walk);
        body.Add(new Passerby(person.Voice));
        return body;
    });

    protected override void Created()
    {
        (animator, model, random) = (Object.Get<Animator>(), Object.Get<MovingModel>(), new RandomSource(Object.Id));
        leap = new(random);
        animator.Looking = LookAtCar;
    }

    /// <summary>What somebody could sit on there.</summary>
    public static bool HasFallen(Vector3 seat)
    {
        foreach (var family in CityObjects.Loose)
            foreach (var thing in family.Loose)
                if (Vector3.Distance(thing.InitialPosition, seat) < Bench) return true;
        return false;
    }

    void LookAtCar()
    {
        if (attention > 0) animator.Look = new() { Target = car, Weight = attention, Head = 1, Clamp = 0.5f };
    }

    /// <summary>He has been there for a while.</summary>
    public void Come(WaysidePlace place, Pavements pavements)
    {
        (Place, hasSeat, deed) = (place, place.NeedsThing, place.Way == null ? Deed.Rests : Deed.Walks);
        (attention, HasLeapt, mayGreet) = (0, false, random.Chance(Friendly));
        (animator.IsOn, settles) = (true, Clock.GameTime + 0.3);
        animator.Posture = new() { Bow = place.Recline };
        animator.MovesBody = place.Way != null;
        animator.Speed = random.Between(0.9f, 1.1f);      // or neighbours would move as one
        animator.Set(walk, place.Way != null);
        animator[landed] = 0;
        Do(place.IsStart ? Pastime.Listen : place.Pastime);
        animator.Play(place.Way != null ? "Walk" : ((Pastime)animator[pastime]).ToString());
        if (place.Way == null) return;
        stroll ??= new(pavements);
        stroll.Begin(place.Way, place.At, random.Chance(0.5f));
        Transform.Forward = stroll.Leg.Way.Level;
    }

    void Do(Pastime what) => animator[pastime] = (int)what;

    public void Live(in CarWay way)
    {
        float away = Vector3.Distance(way.Place, Transform.Position);
        car = way.Place;
        model.Opacity = Blend.Towards(model.Opacity, HidesCar ? Faint : 1, Clock.FrameTime / Fades);
        attention = Blend.Towards(attention, away < SeesCar && way.Speed > 1 ? 1 : 0, Clock.FrameTime * HeadTurns);
        // Whoever sits jumps up, too, when only the other end of his bench is in the way, or when something else has knocked it over.
        if (deed != Deed.Leaps && (hasSeat ? way.Meets(Transform.Position, Bench) ?? (HasFallen(Transform.Position) ? (0, 0, 0) : null) : way.Meets(Transform.Position)) is { } meeting)
        {
            leap.Begin(World, Transform.Position, way, meeting);
            TakeOff();
        }
        switch (deed)
        {
            case Deed.Leaps: if (!leap.GoOn(Transform, Clock.FrameTime)) Land(); break;
            case Deed.Recovers: if (Clock.GameTime > recovers) GoOn(); break;
            case Deed.Walks: WalkOn(way); break;
            default: Welcome(way, away); break;
        }
    }

    /// <summary>Whoever comes to look at a car that lies on its roof would be all that its driver sees.</summary>
    bool HidesCar
        => World.Graphics.MainCamera is { Transform.Position: var eye } && Transform.Position + Vector3.UnitY * Waist is var middle
            && Vector3.Distance(new Leg(eye, car).Nearest(middle), middle) < Hides;

    // ---- at rest ---------------------------------------------------------------------------------------------------------

    void Welcome(in CarWay way, float away)
    {
        if (Place.IsStart) Do(away < Cheers ? Place.Pastime : Pastime.Listen);
        if (!mayGreet || away > Greets || way.Speed is < 1 or > TooFast || (Pastime)animator[pastime] is not (Pastime.Stand or Pastime.Talk or Pastime.Listen)) return;
        mayGreet = false;
        animator.Play("Wave", 0.25f);
    }

    // ---- on his way ------------------------------------------------------------------------------------------------------

    /// <summary>Along the pavement, or back from the road onto which he leapt.</summary>
    void WalkOn(in CarWay way)
    {
        var place = Transform.Position;
        var goal = Place.Way != null ? stroll!.Leg.To : Place.At;
        var ahead = (goal - place).Level.Normalized;
        bool isBlocked = way.Meets(place + ahead * LooksAhead) != null;
        if (Place.Way == null) animator.Set(walk, !isBlocked);
        else if (isBlocked) stroll!.TurnBack();
        if (Vector3.Distance(place.Level, goal.Level) < Arrived)
        {
            if (Place.Way != null) stroll!.GoOn();
            else Rest();
        }
        float height = Place.Way != null ? stroll!.Leg.Nearest(place).Y : goal.Y;
        Transform.Place(place with { Y = Blend.Towards(place.Y, height, Climbs * Clock.FrameTime) },
            Rotations.Towards(Transform.Rotation, Rotations.Looking(ahead) ?? Transform.Rotation, Turn * Clock.FrameTime));
    }

    void Walk() => (deed, animator.MovesBody, animator[walk]) = (Deed.Walks, true, 1);

    void Rest()
    {
        (deed, animator.MovesBody, animator[walk]) = (Deed.Rests, false, 0);
        Do(Pastime.Listen);
    }

    // ---- out of the way --------------------------------------------------------------------------------------------------

    void TakeOff()
    {
        (deed, hasSeat, HasLeapt) = (Deed.Leaps, false, true);
        (animator.IsOn, animator.MovesBody, animator.Speed, animator.Rests, animator.Posture) = (true, false, 1, 0, default);
        animator.Play("Leap", 0.1f);
        World.Audio.Play(SoundKit.Any(cry), Transform.Position);
    }

    void Land()
    {
        (deed, recovers) = (Deed.Recovers, Clock.GameTime + Recovery);
        animator.Set(landed, true);
    }

    /// <summary>Whoever had a place by the road stays where he is now, unless that is the road.</summary>
    void GoOn()
    {
        if (Place.Way != null || leap.EndsOnRoad) Walk();
        else Rest();
    }
}
