namespace Game.GlobalComponent.Qwest;

public sealed partial class GameEventManager
{
    const string StartPoint = "StartPoint", StatAds = "StatAds";       // plain keys
    const int StartsWithoutAdverts = 3;
    const float PlacedAgainAfter = 0.1f;            // seconds

    readonly List<Qwest> nextQuests = [];
    QwestStart? qwestStart;                         // the last one that was laid out

    // ---- what is offered -----------------------------------------------------------------------------------------------

    /// <summary>Of what was begun last time only the end counts: it is offered anew.</summary>
    void OfferQuests()
    {
        if (Object.FindBelow<QwestMaker>() is { } maker) allQwests = maker.Rebuild();
        if (MapMarksListTransform != null)
            foreach (var mark in MapMarksListTransform.Object.Children) mark.Find<MarkForMiniMap>()?.HideIcon();
        if (allQwests.Count == 0) return;
        var done = QwestProfile.QwestStatus;
        foreach (var quest in allQwests)
        {
            if (IsSpontanious(quest.Name) || done.ContainsKey(quest.Name)) continue;
            if (quest.ParentQwest == null || done.ContainsKey(quest.ParentQwest.Name)) PlaceQuestOnMap(quest);
        }
    }

    public void PlaceQuestOnMap(Qwest quest)
    {
        availableQwests.Add(quest);
        GenerateQwestStartPoint(quest);
    }

    /// <summary>They all begin at one place; only the mark on the map stands at the quest's own.</summary>
    public void GenerateQwestStartPoint(Qwest qwest)
    {
        World.Log.Message($"QwestStartPosition{qwest.StartPosition}", Object);
        var start = qwestStart = PoolManager.Instance.GetFromPool<QwestStart>(QwestStartPrefab!);
        PoolManager.Instance.AddBeforeReturnEvent(start, _ => start.Offer(null));
        start.Offer(qwest);
        Againstart();
        if (World.Store.GetInt(StartPoint) == 0) After(PlacedAgainAfter, Againstart);
        start.Transform.LocalScale = new(qwest.AdditionalStartPointRadius + 1);
        ToggleQwestMark(qwest, true);
    }

    public void Againstart() => qwestStart!.Transform.Position = questnewStartpoint!.Transform.Position;

    /// <summary>Several may share a mark, which then stays until none of them is offered.</summary>
    public void ToggleQwestMark(Qwest qwest, bool toggle)
    {
        if (qwest.MMMarkId < 0 || !toggle && availableQwests.Exists(other => other.MMMarkId == qwest.MMMarkId)) return;
        var mark = qwest.MarkForMiniMap ??= MapMarksListTransform!.Object.Children[qwest.MMMarkId].Get<MarkForMiniMap>();
        if (toggle) mark.Transform.Position = qwest.StartPosition;
        else mark.HideIcon();
        mark.Object.IsOn = toggle;
        if (toggle) mark.ShowIcon();
    }

    // ---- from the start to the end -------------------------------------------------------------------------------------

    /// <summary>Nothing else begins while one runs against the clock.</summary>
    public void StartQwest(Qwest qwest)
    {
        if (CurrentTimeQwest != null || !availableQwests.Contains(qwest)) return;
        ActiveQwests.Add(qwest);
        qwest.IsGivenUp = false;
        qwest.Init();
        availableQwests.Remove(qwest);
        ToggleQwestMark(qwest, false);
        if (!ActiveQwests.Contains(qwest)) return;      // its only task was done long ago
        MarkedQwest = qwest;
        RefreshQwestArrow();
        if (qwest.IsTimeQwest)
        {
            CurrentTimeQwest = qwest;
            BackgroundMusic.Instance?.PlayTimeQuestClip();
        }
        Began.Raise(qwest);
        ShowAdvert();
    }

    void ShowAdvert()
    {
        int starts = World.Store.GetInt(StatAds);
        if (starts >= StartsWithoutAdverts) Adverts.ShowInterstitialIfReady();
        else StoreNumber(StatAds, starts + 1);
    }

    /// <summary>Time is up, or the player gives it up. It is offered again.</summary>
    public void QwestFailed(Qwest qwest)
    {
        if (!ActiveQwests.Contains(qwest)) return;
        qwest.currentTask.Finished();
        DialogManager.Withdraw(qwest.Words);
        ActiveQwests.Remove(qwest);
        qwest.IsGivenUp = qwest != QwestTimerManager.Instance.currentQwest;         // or its time is up
        MarkAnother(qwest);
        PlaceQuestOnMap(qwest);
        qwestStart!.MustBeLeftFirst();
        InGameLogManager.Instance.RegisterNewMessage(MessageType.QuestFailed, qwest.QwestTitle);
        PointSoundManager.Instance?.PlaySoundAtPoint(Vector3.Zero, "QwestFailed");
        EndTimed(qwest);
        Failed.Raise(qwest);
    }

    /// <summary>Its last task is done, and it has paid. Another one may run against the clock meanwhile: that goes on.</summary>
    public void QwestResolved(Qwest qwest)
    {
        EndTimed(qwest);
        ActiveQwests.Remove(qwest);
        nextQuests.Clear();
        if (qwest.RepeatableQuest) nextQuests.Add(qwest);
        else
        {
            var done = QwestProfile.Remember(qwest.Name);
            foreach (var next in qwest.QwestTree)
                if (!done.ContainsKey(next.Name)) nextQuests.Add(next);
        }
        foreach (var next in nextQuests) PlaceQuestOnMap(next);
        MarkAnother(qwest);
        StoreNumber(StartPoint, 1);
        World.Log.Message("AdShow", Object);
        Resolved.Raise(qwest);
    }

    void EndTimed(Qwest qwest)
    {
        if (qwest != CurrentTimeQwest) return;
        CurrentTimeQwest = null;
        BackgroundMusic.Instance?.StopTimeQuestClip();
        foreach (var other in ActiveQwests)
            if (other != qwest) other.currentTask.HearAgain();
    }

    void MarkAnother(Qwest gone)
    {
        if (gone != MarkedQwest) return;
        MarkedQwest = ActiveQwests.FirstOrDefault();
        RefreshQwestArrow();
    }

    void StoreNumber(string key, int number)
    {
        World.Store.Set(key, number);
        World.Store.Save();
    }

    // ---- those that nobody asked for -----------------------------------------------------------------------------------

    public bool IsSpontanious(string questName)
        => startSpontaniousQuest?.spontaneousQuestBranches.Any(branch => branch.Name == questName) == true;

    /// <summary>False: ask again later.</summary>
    public bool StartSpontaiousQuestMethod()
    {
        if (IsOnMission?.Invoke() == true) return false;
        startSpontaniousQuest!.RandomiseTheRewards();
        if (startSpontaniousQuest.spontaneousQuestBranche is not { } branch) return true;
        var done = QwestProfile.QwestStatus;
        foreach (var quest in allQwests)
        {
            if (quest.Name != branch.Name || done.ContainsKey(quest.Name)) continue;
            if (Asks == null) StartUnoffered(quest);
            else Asks(quest, () => StartUnoffered(quest));
        }
        return true;
    }

    void StartUnoffered(Qwest quest)
    {
        if (CurrentTimeQwest != null) return;
        availableQwests.Add(quest);
        StartQwest(quest);
    }
}
