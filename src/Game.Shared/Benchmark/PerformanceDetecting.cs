using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>
/// Finds out on the first start what this computer can do, and chooses the level of quality. Groups of tests run one after the other, as long as
/// their mean score is good enough to go on.
/// </summary>
public sealed class PerformanceDetecting : Component
{
    /// <summary>Tests that run side by side.</summary>
    public sealed record TestGroup(string Name, params PerformanceTest[] PerformanceTests);

    public float ResultToUltraQuality = 95, ResultToHighQuality = 70, ResultToMidQuality = 50, ResultToLowQuality = 20;
    public float MinRam = 600;              // megabytes
    public int SystemMemorySize = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
    public TestGroup[] TestGroups = [];
    public Element ResultPanel = null!;     // asks on a computer that is too slow
    public LoadSceneController MainMenuLoader = null!, BonusGameLoader = null!;
    public Gauge ProgressBar = null!;
    public Text ProgressText = null!, Test = null!;
    public bool IsDebug;                    // shows the figures

    readonly Dictionary<PerformanceTest, float> testResults = [];
    float detectingTime, wholeTime;         // seconds
    int index;
    bool testEnd, startTesting;

    /// <summary>The group that runs now, and how many there are before it.</summary>
    public int CurrentGroup => index;
    public int TestsEnded => testResults.Count;

    protected override void Started()
    {
        startTesting = true;
        Test.Value = $"{SystemMemorySize}";
        wholeTime = detectingTime = TestGroups.Sum(static group => group.PerformanceTests.Max(static test => test.DetectingTime));
        if (MinimumRequirements()) Conclude(0);
        else StartGroup();
    }

    /// <summary>True if the computer doesn't have them.</summary>
    public bool MinimumRequirements() => SystemMemorySize < MinRam;

    /// <summary>The mean of all scores so far; not a number while there is none.</summary>
    public float CalcResult() => testResults.Count == 0 ? float.NaN : testResults.Values.Average();

    // ---- tests -----------------------------------------------------------------------------------------------------------

    void StartGroup()
    {
        if (index >= TestGroups.Length || CalcResult() < ResultToMidQuality)
        {
            Conclude(CalcResult());
            return;
        }
        foreach (var test in TestGroups[index].PerformanceTests)
        {
            test.Init();
            test.EndTestingEvent += EndTest;
        }
    }

    public void EndTest(float result, PerformanceTest test)
    {
        if (testEnd) return;
        if (!test.IsNotReturnResults) testResults[test] = result;
        bool othersRun = Array.Exists(TestGroups[index].PerformanceTests, static other => !other.IsEnd);
        if (othersRun && !(CalcResult() < ResultToMidQuality)) return;
        index++;
        StartGroup();
    }

    protected override void Step()
    {
        if (!startTesting) return;
        detectingTime -= Clock.StepLength;
        float share = detectingTime > 0 ? 1 - detectingTime / wholeTime : 1;
        ProgressBar.Share = share;
        ProgressText.Write($"{(int)(share * 100)}%");
    }

    // ---- what follows ----------------------------------------------------------------------------------------------------

    void Conclude(float score)
    {
        (testEnd, detectingTime) = (true, 0);
        var (level, name, value) = score > ResultToUltraQuality ? (QualityManager.UltraQualityLevelIndex, "QUltra", 4)
            : score > ResultToHighQuality ? (QualityManager.HighQualityLevelIndex, "QHigh", 3)
            : score > ResultToMidQuality ? (QualityManager.MidQualityLevelIndex, "QMid", 2)
            : score > ResultToLowQuality ? (QualityManager.LowQualityLevelIndex, "QLow", 1)
            : (QualityManager.LowQualityLevelIndex, "QToSlow", 0);
        QualityManager.ChangeQuality(level, setNow: false);
        BaseAnalyticsManager.Instance?.SendEvent(AnalyticEventActionType.P, name, value);
        if (value > 0) GoToMenu();
        else ResultPanel.IsShown = true;
    }

    void GoToMenu()
    {
        ResultPanel.IsShown = false;
        BaseProfile.StoreValue(true, nameof(SystemSettingsList.PerformanceDetected));
        MainMenuLoader.Load();
    }

    public void PlayAnyway()
    {
        World.Log.Message("PlayerAnyway", Object);
        GoToMenu();
    }

    /// <summary>The tests run again when the menu opens the next time.</summary>
    public void PlayBonusGame()
    {
        World.Log.Message("PlayerBonusGame", Object);
        ResultPanel.IsShown = false;
        BonusGameLoader.Load();
    }
}
