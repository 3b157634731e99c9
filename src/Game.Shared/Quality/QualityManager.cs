namespace Game.GlobalComponent.Quality;

/// <summary>
/// How much the picture may cost, in four levels. A choice is stored at once and takes effect behind a short waiting panel; the level that is
/// stored comes into force whenever the open world begins.
/// </summary>
public sealed class QualityManager : Component
{
    public const int LowQualityLevelIndex = 6, MidQualityLevelIndex = 7, HighQualityLevelIndex = 8, UltraQualityLevelIndex = 9;
    public const int LowQualityClipPlane = 180, MidQualityClipPlane = 250, HighQualityClipPlane = 450, UltraQualityClipPlane = 650;     // metres
    public const int MinFarClipPlane = 180, MaxFarClipPlane = 650;
    public const int MinCountVehicles = 3, MaxCountVehicles = 10, MinCountPedestrians = 3, MaxCountPedestrians = 10;

    const float FogThickness = 0.3f;        // the city ends in a haze, not in a wall

    static readonly PerWorld<QualityManager?> instance = new();
    static readonly PerWorld<Action?> listeners = new(), trafficChanged = new();
    static readonly PerWorld<(int Vehicles, int Pedestrians)> usual = new(static () => (5, 5));

    public static QualityManager Instance => instance.Needed;

    /// <summary>How many there are until the player chooses himself. It has to be known before the first level is set, which stores it.</summary>
    public static (int Vehicles, int Pedestrians) UsualCounts
    {
        get => usual.Value;
        set => usual.Value = value;
    }

    /// <summary>Raised after every change of the level.</summary>
    public static Action? updateQuality
    {
        get => listeners.Value;
        set => listeners.Value = value;
    }

    /// <summary>Raised after every change of how many may walk and drive about.</summary>
    public static Action? TrafficChanged
    {
        get => trafficChanged.Value;
        set => trafficChanged.Value = value;
    }

    // ---- what is stored --------------------------------------------------------------------------------------------------

    public static int QualityLevel
    {
        get => BaseProfile.ResolveValue(nameof(SystemSettingsList.QualityLevel), LowQualityLevelIndex);
        set => BaseProfile.StoreValue(value, nameof(SystemSettingsList.QualityLevel));
    }

    public static int FarClipPlane
    {
        get => BaseProfile.ResolveValue(nameof(SystemSettingsList.FarClipPlane), LowQualityClipPlane);
        set => BaseProfile.StoreValue(value, nameof(SystemSettingsList.FarClipPlane));
    }

    public static int CountVehicles
    {
        get => BaseProfile.ResolveValue("MaxCountVehicles", UsualCounts.Vehicles);
        set => BaseProfile.StoreValue(Math.Clamp(value, MinCountVehicles, MaxCountVehicles), "MaxCountVehicles");
    }

    public static int CountPedestrians
    {
        get => BaseProfile.ResolveValue("MaxCountPedestrians", UsualCounts.Pedestrians);
        set => BaseProfile.StoreValue(Math.Clamp(value, MinCountPedestrians, MaxCountPedestrians), "MaxCountPedestrians");
    }

    public static QualityLvls QualityLvl => QualityLevel switch
    {
        MidQualityLevelIndex => QualityLvls.Mid,
        HighQualityLevelIndex => QualityLvls.High,
        UltraQualityLevelIndex => QualityLvls.Ultra,
        _ => QualityLvls.Low,
    };

    // ---- the level -------------------------------------------------------------------------------------------------------

    protected override void Created() => instance.Value = this;

    protected override void Started() => SetQuality(QualityLevel, FarClipPlane, change: true);

    public static void ChangeQuality(QualityLvls lvl, bool setNow) => ChangeQuality(LowQualityLevelIndex + (int)lvl, setNow);

    public static void ChangeQuality(int level, bool setNow)
    {
        var (known, farClip) = level switch
        {
            MidQualityLevelIndex => (level, MidQualityClipPlane),
            HighQualityLevelIndex => (level, HighQualityClipPlane),
            UltraQualityLevelIndex => (level, UltraQualityClipPlane),
            _ => (LowQualityLevelIndex, LowQualityClipPlane),
        };
        SetQuality(known, farClip, setNow);
    }

    public static void SetQuality(int level, int farClip, bool change)
    {
        if (change)
        {
            if (WaitingPanelController.Instance is { } panel) panel.StartWaiting(() => Apply(level, farClip));
            else Apply(level, farClip);
        }
        ChangeTrafficDensity(level);
        QualityLevel = level;
        ApplyShaderLOD();
        FarClipPlane = farClip;
        updateQuality.Raise();
    }

    /// <summary>Draws as the player has chosen, also where no city is.</summary>
    public static void ApplyPreset(int level)
    {
        var presets = RooftopRedline.Engine.Quality.Presets;
        World.Current.Graphics.Quality = presets[Math.Clamp(level - LowQualityLevelIndex, 0, presets.Length - 1)];
    }

    static void Apply(int level, int farClip)
    {
        ApplyPreset(level);
        ChangeFog(false);
        World.Current.Graphics.MainCamera?.Far = farClip;
    }

    /// <summary>Takes effect at once, without the waiting panel.</summary>
    public void ChangeCameraCliping(float farClip)
    {
        World.Graphics.MainCamera?.Far = (int)farClip;
        FarClipPlane = (int)farClip;
        ChangeFog(false);
    }

    public static void ChangeFog(bool disable)
    {
        ref var fog = ref World.Current.Graphics.Fog;
        fog.IsOn = !disable && QualityLevel != LowQualityLevelIndex;
        if (fog.IsOn) (fog.Start, fog.End, fog.Thickness) = (0, FarClipPlane / 2f, FogThickness);
    }

    /// <summary>What the shaders may do, from 600 to 900.</summary>
    public static void ApplyShaderLOD() => World.Current.Graphics.ShaderDetail = QualityLvl switch
    {
        QualityLvls.Mid => 700,
        QualityLvls.High => 800,
        QualityLvls.Ultra => 900,
        _ => 600,
    };

    // ---- traffic ---------------------------------------------------------------------------------------------------------

    /// <summary>The lowest level also lowers what the player had chosen.</summary>
    public static void ChangeTrafficDensity(int qualityLevel)
    {
        bool isLow = qualityLevel == LowQualityLevelIndex;
        SetCountPedestrians(isLow ? MinCountPedestrians : CountPedestrians);
        SetCountVehicles(isLow ? MinCountVehicles : CountVehicles);
    }

    public static void SetCountPedestrians(int value)
    {
        CountPedestrians = value;
        trafficChanged.Value.Raise();
    }

    public static void SetCountVehicles(int value)
    {
        CountVehicles = value;
        trafficChanged.Value.Raise();
    }
}
