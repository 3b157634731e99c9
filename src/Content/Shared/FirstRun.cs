namespace RooftopRedline.Content;

/// <summary>Whoever asks for a scene gets it at once, without the tests and questions of a first run.</summary>
public static class FirstRun
{
    public static void Skip(bool forPictures)
    {
        PerformanceDetectingManager.IsSkipped = true;
        if (forPictures && !BaseProfile.HasKey(nameof(SystemSettingsList.QualityLevel)))
            QualityManager.ChangeQuality(QualityLvls.Ultra, setNow: false);
    }
}
