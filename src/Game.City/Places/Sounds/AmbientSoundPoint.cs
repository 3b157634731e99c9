namespace Game.GlobalComponent;

/// <summary>A place with a sound of its own: the sea, a park, a crowd. It is heard while the hero is near.</summary>
public sealed class AmbientSoundPoint : Component
{
    public enum ZoneType { Sphere, Box }

    public ZoneType CurrZoneType;
    public float SwitchingDistance = 10;            // metres
    public Vector3 BoxRect;                         // size of a box zone
    public Template AmbientObject = null!;          // with a source of sound
    public AmbientPoint[] AmbientPoints = [];

    const string PointsParetName = "AudioSorses";
    const float MuteLerpSpeed = 0.5f;
    const float DetectTimeOut = 0.5f;               // seconds
    const float MuteLerpSensitivity = 0.9f;         // of the distance; beyond it the sounds grow quiet
    const float SwithOfset = 20;                    // metres around a box zone in which it listens for the hero
    const float Near = 0.001f;                      // to the wanted volume

    readonly List<AmbientSoundPoint> ambientSoundPoints = [];       // those inside this one drown it
    BoxCollider? boxTrigger;
    float currentVolume;
    bool muting, stopsSoftly;

    public bool IsPlaing { get; private set; }

    /// <summary>Whoever plays him just now.</summary>
    static Transform? Hero => PlayerManager.Instance?.Player?.Transform;

    protected override void Started()
    {
        SetLevel(SoundManager.instance.GetSoundValue());
        SoundManager.instance.GameSoundChanged += SetLevel;
        After(DetectTimeOut, SetUp);
    }

    protected override void Destroyed() => SoundManager.instance.GameSoundChanged -= SetLevel;

    /// <summary>Also for what plays, since fading may long have ended.</summary>
    void SetLevel(float level)
    {
        currentVolume = level;
        if (!IsPlaing && !stopsSoftly) return;
        foreach (var point in AmbientPoints) point.Source.Volume = point.CurrentVolume * level;
    }

    void SetUp()
    {
        Object.FindAllBelow(ambientSoundPoints, alsoInactive: true);
        ambientSoundPoints.Remove(this);
        Object.Layer = Layers.AmbiantSound;
        var parent = Object.Root.Child(PointsParetName);
        for (int i = 0; i < AmbientPoints.Length; i++)
        {
            var point = AmbientPoints[i];
            var source = point.Source = PoolManager.Instance.GetFromPool<SoundSource>(AmbientObject);
            source.Object.SetParent(parent);
            source.Transform.Position = Transform.Position;
            source.Object.Name = $"{Object.Name}_{i}";
            point.CurrentVolume = point.MinVolume;
            (source.Sound, source.Loops, source.Volume, source.Range) = (point.AmbientSound, true, point.CurrentVolume * currentVolume,
                SwitchingDistance);
        }
        if (CurrZoneType == ZoneType.Box)
        {
            boxTrigger = Object.Add(new BoxCollider(BoxRect.X, BoxRect.Y, BoxRect.Z) { IsTrigger = true });
            SwitchingDistance = (BoxRect.X + BoxRect.Y + BoxRect.Z) / 3;
        }
        Every(DetectTimeOut, Detect);
    }

    // ---- who is near ---------------------------------------------------------------------------------------------------

    void Detect()
    {
        if (Hero is not { } hero) return;
        float distance = Vector3.Distance(hero.Position, Transform.Position);
        if (boxTrigger != null) boxTrigger.IsOn = distance < SwitchingDistance + SwithOfset;
        else if (distance < SwitchingDistance != IsPlaing) PlayStopSounds(!IsPlaing);
        muting = distance > MuteLerpSensitivity * SwitchingDistance || ambientSoundPoints.Exists(static inner => inner.IsPlaing);
    }

    protected override void TriggerEntered(Collider other)
    {
        if (IsPlaing) return;
        if (stopsSoftly) IsPlaing = true;           // back before it had faded away
        else PlayStopSounds(true);
        stopsSoftly = false;
    }

    protected override void TriggerLeft(Collider other)
    {
        if (!IsPlaing) return;
        (IsPlaing, stopsSoftly) = (false, true);
    }

    void PlayStopSounds(bool play)
    {
        IsPlaing = play;
        foreach (var point in AmbientPoints)
        {
            if (play) point.Source.Play();
            else point.Source.Stop();
        }
    }

    // ---- fading --------------------------------------------------------------------------------------------------------

    protected override void Frame()
    {
        if (IsPlaing) Mute(muting);
        else if (stopsSoftly && !Mute(true))
        {
            stopsSoftly = false;
            PlayStopSounds(false);
        }
    }

    /// <summary>One step; false when the first of the sounds has arrived.</summary>
    bool Mute(bool mute)
    {
        foreach (var point in AmbientPoints)
        {
            float goal = mute ? point.MinVolume : point.MaxVolume;
            point.CurrentVolume += (goal - point.CurrentVolume) * Clock.Share(MuteLerpSpeed);
            point.Source.Volume = point.CurrentVolume * currentVolume;
            if (mute ? point.Source.Volume <= goal + Near : point.Source.Volume >= goal - Near) return false;
        }
        return true;
    }
}
