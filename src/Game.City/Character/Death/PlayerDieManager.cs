using RooftopRedline.Engine.Ui;

namespace Game.Character.CharacterController;

/// <summary>Carries the hero from his death back into play: the screen goes black, he wakes up somewhere else, and it costs him.</summary>
public sealed class PlayerDieManager : Component
{
    const float DeadEventDelay = 2;             // seconds
    const float ClearAroundRadius = 160;        // metres

    public UILinks? Links;
    public float BlackScreenLevel = 1;
    public float FadeSpeed = 0.1f;              // a picture; twice as fast on the way back
    public string DeadMessage = "";
    public float TextTypingDelay = 0.2f;        // seconds for a letter, half of it to erase it
    public float WaitingTime = 1;               // seconds
    public bool LostWeaponAfterDead = true;
    public int HospitalRessurectCost = 500, PoliceRessurectCost = 1000;
    public string HospitalBill = "", PoliceBill = "", PortBill = "";        // what he is told that he pays for
    public SceneObject HospitalRessurectPoint = null!, PoliceRessurectPoint = null!;
    public SceneObject[] Ports = [];
    public RagdolChanger[] RagdolChangers = [];

    public Action<float>? PlayerDiedEvent, PlayerResurrectEvent;        // when
    public readonly GameEvent OnPlayerDieEvent = new();                 // for missions

    public bool dieInCar;

    static readonly PerWorld<PlayerDieManager?> instance = new();

    RessurectInfo currentRessurectInfo;
    bool deadEventTriggered;
    int deaths;
    PanelAnimator? panelBefore;         // where he played

    public static PlayerDieManager? Instance => instance.Found;

    /// <summary>What comes now nobody sees coming.</summary>
    public bool IsDark => deadEventTriggered && Links is { BlackScreen.Tint.A: var dark } && dark >= BlackScreenLevel;

    static Player player => PlayerManager.Instance.Player;

    protected override void Created() => instance.Value = this;

    public Template? GetSpecificRagdoll(DamageType lastDamageType)
    {
        foreach (var changer in RagdolChangers)
            if (changer.LastHitDamageType == lastDamageType) return changer.ChangedRagdoll;
        return null;
    }

    /// <summary>The hero has died. While he is on his way back nothing more can happen to him.</summary>
    public void OnPlayerDie()
    {
        if (deadEventTriggered) return;
        deadEventTriggered = true;
        ResetPanel();
        PlayerDiedEvent.Raise((float)Clock.GameTime);
        PlayerInteractionsManager.Instance.SwitchInOutVehicleButtons(false, false, false);
        FactionsManager.Instance.ResetPoliceRelations();
        StartRoutine(DeadEvent());
    }

    IEnumerator<Wait> DeadEvent()
    {
        // Later hits, after he has come back, must not change what he died of.
        var kind = TakeKind();
        var links = Links!;
        int death = ++deaths;
        while (links.MenuManager.GetCurrentPanel() == null) yield return Wait.NextFrame;        // the game isn't shown yet, and he must come back to it
        if (links.MenuManager.GetCurrentPanel() is var panel && panel != links.DeadPanel) panelBefore = panel;
        links.MenuManager.OpenPanel(links.DeadPanel);
        while (links.BlackScreen.Tint.A < BlackScreenLevel)
        {
            Darken(FadeSpeed);
            yield return Wait.NextFrame;
        }

        EntityManager.Instance.ReturnToPoolAllEnemiesAroundPoint(player.Transform.Position, ClearAroundRadius);
        SectorManager.Instance.PlayerDieEvent();
        ChangeRessurectInfo();
        RessurectPlayer();
        var hero = player;
        bool wasImmortal = hero.Immortal;
        hero.Immortal = true;           // a second death in the dark would leave him lying there for ever

        double next = Clock.RealTime;       // most letters are due between two pictures, some together, and none shall hold up the others
        for (int letters = 1; letters <= DeadMessage.Length; letters++)
        {
            links.DeadMessageText.Value = DeadMessage[..letters];
            if ((next += TextTypingDelay) > Clock.RealTime) yield return Until(next);
        }
        yield return Until(next += WaitingTime);
        for (int letters = DeadMessage.Length - 1; letters >= 0; letters--)
        {
            links.DeadMessageText.Value = DeadMessage[..letters];
            if ((next += TextTypingDelay / 2) > Clock.RealTime) yield return Until(next);
        }

        Charge();
        hero.Immortal = wasImmortal;
        deadEventTriggered = false;
        if (player.Dead) OnPlayerDie();         // whoever took his place in the dark, and died there
        while (death == deaths && links.BlackScreen.Tint.A > 0)
        {
            Darken(-2 * FadeSpeed);
            yield return Wait.NextFrame;
        }
        if (death == deaths)            // else he has died again, and the picture belongs to that
        {
            links.MenuManager.OpenPanel(panelBefore);
            if (!PlayerInteractionsManager.Instance.inVehicle) Controls.SetControlsSubPanel(ControlsType.Character, 0);       // he may sit in the next one already
        }
        yield return Wait.Seconds(DeadEventDelay);

        OnPlayerDieEvent.Raise();
        GameEventManager.Instance.Event.PlayerDeadEvent(kind);
    }

    Wait Until(double realTime) => Wait.ForRealSeconds((float)(realTime - Clock.RealTime));

    SuicideAchievment.DethType TakeKind()
    {
        bool wasInCar = dieInCar;
        dieInCar = false;
        return wasInCar ? SuicideAchievment.DethType.CarAccident : player.LastDamageType switch
        {
            DamageType.Water => SuicideAchievment.DethType.Drowing,
            DamageType.Explosion => SuicideAchievment.DethType.Explosion,
            DamageType.Collision => SuicideAchievment.DethType.Falling,
            DamageType.Bullet => SuicideAchievment.DethType.Shooting,
            _ => SuicideAchievment.DethType.None,
        };
    }

    public void ResetPanel()
    {
        Links!.BlackScreen.Tint = new Colour(0, 0, 0, 0);
        Links.DeadMessageText.Value = "";
    }

    void Darken(float amount) => Links!.BlackScreen.Tint = new Colour(0, 0, 0, Math.Clamp(Links.BlackScreen.Tint.A + amount * Clock.RealPictures, 0, 1));

    // ---- where, and for how much ---------------------------------------------------------------------------------------

    public void ChangeRessurectInfo()
    {
        (currentRessurectInfo.RessurectCost, currentRessurectInfo.Bill) = (HospitalRessurectCost, HospitalBill);
        if (player.LastDamageType == DamageType.Water)
        {
            (currentRessurectInfo.WeaponLost, currentRessurectInfo.Bill) = (LostWeaponAfterDead, PortBill);
            currentRessurectInfo.RessurectTransform
                = Ports.MinBy(static port => Vector3.Distance(port.Transform.Position, player.Transform.Position))!.Transform;
        }
        else if (player.LastHitOwner is { Faction: Faction.Police })
        {
            currentRessurectInfo.WeaponLost = LostWeaponAfterDead;
            currentRessurectInfo.RessurectTransform = PoliceRessurectPoint.Transform;
            (currentRessurectInfo.RessurectCost, currentRessurectInfo.Bill) = (PoliceRessurectCost, PoliceBill);
        }
        else currentRessurectInfo.RessurectTransform = HospitalRessurectPoint.Transform;
    }

    public void RessurectPlayer()
    {
        player.Resurrect(true);
        FactionsManager.Instance.ResetPoliceRelations();        // his car may have exploded among people after he died
        if (currentRessurectInfo.WeaponLost) player.LostCurrentWeapon();
        currentRessurectInfo.WeaponLost = false;
        if (currentRessurectInfo.RessurectTransform is not { } place)
        {
            World.Log.Error("Variable RessurectTransform is not assigned.", Object);
            place = HospitalRessurectPoint.Transform;
        }
        player.Object.Find<DontGoThroughThings>()?.SetPrevPostion(place.Position);
        player.Transform.Place(place.Position, place.Rotation);
        SectorManager.Instance.Expect(place.Position);          // what is parked there comes while it is dark
        currentRessurectInfo.RessurectTransform = null;
        PlayerResurrectEvent.Raise((float)Clock.GameTime);
    }

    void Charge()
    {
        int cost = currentRessurectInfo.RessurectCost;
        if (cost <= 0 || PlayerInfoManager.Money < cost / 2 || HelpfullAdsManager.Instance is not { } help) PayRessurectCost(false);
        else help.OfferAssistance(HelpfullAdsType.Ressurect, PayRessurectCost);
    }

    /// <summary>Whoever has watched the advert pays nothing.</summary>
    public void PayRessurectCost(bool answer)
    {
        int cost = currentRessurectInfo.RessurectCost;
        currentRessurectInfo.RessurectCost = 0;
        if (answer || cost == 0) return;
        int had = Math.Max(PlayerInfoManager.Money, 0), paid = Math.Min(had, cost);
        PlayerInfoManager.Money -= cost;
        if (!InGameLogManager.InstanceExists) return;
        var news = InGameLogManager.Instance;
        if (currentRessurectInfo.Bill is { Length: > 0 } bill) news.RegisterNewMessage(MessageType.Collect, bill);
        if (paid > 0) news.RegisterNewMessage(MessageType.NegativeMoney, $"{-paid}");
        if (paid < cost) news.RegisterNewMessage(MessageType.Collect, $"{cost - paid} forgiven: you had {(had > 0 ? $"only {had}" : "nothing")}");
    }
}
