namespace Game.Factions;

/// <summary>The hero and the police: each crime counts, and after a while of peace all is forgotten.</summary>
public sealed partial class FactionsManager
{
    const float PolliceAttentionTime = 20;              // seconds after the last crime
    const float HidingTime = 10;                        // seconds out of sight until they begin to forget him
    const float Fresh = 1, Glance = 1.5f, Relief = 4;   // seconds
    const float LostOnTheWay = 3;                       // stars
    const float PoliceRelationWarmingValue = 0.5f, WarmingPeriod = 1;

    public double lastCrimeTime;                        // seconds of game time

    /// <summary>What the last one was.</summary>
    public Crime LastCrime { get; private set; }

    readonly List<HitEntity> victimsList = [];          // each one costs a crime only once in its life
    SlowUpdateProc slowUpdateProc = null!;
    double lastSeen = double.NegativeInfinity, lastShot = double.NegativeInfinity, lastComing = double.NegativeInfinity, lastNear = double.NegativeInfinity,
        escapedAt = double.NegativeInfinity;
    bool wasAccident;

    /// <summary>At least one star: without any the police has no business with him.</summary>
    public bool IsPlayerWanted => GetPlayerRelationsValue(Faction.Police) <= -PlayerRelations.OneStarWeight;

    /// <summary>People near look up from what they do.</summary>
    public bool IsCrimeFresh => GetPlayerRelationsValue(Faction.Police) < 0 && Clock.GameTime < lastCrimeTime + Fresh;

    /// <summary>Worth a star at once before an officer's eyes. Whoever only brushes somebody with his car is no criminal yet.</summary>
    public bool IsOutrageFresh => IsCrimeFresh && !wasAccident;

    protected override void Step() => slowUpdateProc.ProceedOnFixedUpdate();

    public void CommitedACrime()
    {
        if (GetPlayerRelations(Faction.Police) != Relations.Hostile) ChangePoliceRelations(-1);
        (lastCrimeTime, wasAccident) = (Clock.GameTime, false);
    }

    public void CommitedACrime(Crime crime)
    {
        LastCrime = crime;
        CommitedACrime();
    }

    /// <summary>The hero fires in the street. At whom the police hunts itself he may, and at whom a job is about.</summary>
    public void Shoots(HitEntity? victim)
    {
        if (victim == null || GetNPCRelations(victim.Faction, Faction.Police) != Relations.Hostile && !GameEventManager.IsFoe(victim.Faction)) lastShot = Clock.GameTime;
    }

    public bool HasJustShot => Clock.GameTime < lastShot + Fresh;

    /// <summary>One crime less: he was asked to do it.</summary>
    public void Pardon()
    {
        if (GetPlayerRelationsValue(Faction.Police) < 0) ChangePoliceRelations(1);
    }

    /// <summary>As long as they look at him they don't forget him, however long ago the crime was.</summary>
    public void SeenByPolice()
    {
        lastSeen = Clock.GameTime;
        Remember();
    }

    /// <summary>They have been called and aren't there yet.</summary>
    public void PoliceIsComing()
    {
        lastComing = Clock.GameTime;
        Remember();
    }

    /// <summary>They have lost him, but look round the corner next to him.</summary>
    public void PoliceIsNear()
    {
        lastNear = Clock.GameTime;
        Remember();
    }

    void Remember() => lastCrimeTime = Math.Max(lastCrimeTime, Clock.GameTime + HidingTime - PolliceAttentionTime);

    public bool IsPlayerSeen => Clock.GameTime < lastSeen + Glance;
    /// <summary>They have given up; whoever was arrested hasn't escaped.</summary>
    public bool HasJustEscaped => !IsPlayerWanted && Clock.GameTime < escapedAt + Relief;

    public bool IsPoliceNear => Clock.GameTime < lastNear + Glance;
    public bool IsPoliceComing => Clock.GameTime < lastComing + Glance;

    /// <summary>Seconds until nobody looks for him any more, if he stays out of sight and keeps the peace.</summary>
    public float TimeToForget => MathF.Max(0, (float)(lastCrimeTime + PolliceAttentionTime - Clock.GameTime))
        + MathF.Max(0, -PlayerRelations.OneStarWeight - GetPlayerRelationsValue(Faction.Police) + PoliceRelationWarmingValue)
            / PoliceRelationWarmingValue * WarmingPeriod;

    /// <summary>The hero has hurt somebody. It is a crime if the police cares for such people.</summary>
    public void PlayerAttackHuman(HitEntity victim, bool isAccident = false)
    {
        if (victimsList.Contains(victim) || GetNPCRelations(victim.Faction, Faction.Police) != Relations.Friendly) return;
        victimsList.Add(victim);
        if (!(isAccident && wasAccident && IsSameAccident)) CommitedACrime(victim.Faction == Faction.Police ? Crime.Resistance : Crime.Harm);
        wasAccident = isAccident;
        PoolManager.Instance.AddBeforeReturnEvent(victim.Object, _ => victimsList.Remove(victim));
    }

    /// <summary>One landing is one accident, however many stood there, and whoever only comes down beside people again and again is no criminal.</summary>
    bool IsSameAccident
        => IsCrimeFresh || GetPlayerRelationsValue(Faction.Police) < 0 && PlayerInteractionsManager.Instance is not { inVehicle: true };

    public void ResetPoliceRelations()
    {
        ChangePlayerRelations(Faction.Police, Relations.Neutral);
        ChangeFriendlyFactionsRelation(Faction.Police, Relations.Neutral);
    }

    void PoliceWarming()
    {
        if (Clock.GameTime <= lastCrimeTime + PolliceAttentionTime || GetPlayerRelationsValue(Faction.Police) >= 0) return;
        bool wasWanted = IsPlayerWanted;
        ChangePoliceRelations(PoliceRelationWarmingValue);
        if (wasWanted && !IsPlayerWanted) escapedAt = Clock.GameTime;
    }

    /// <summary>He has left the place unseen, with somebody who says nothing.</summary>
    public void Vanish()
    {
        if (IsPlayerWanted) escapedAt = Clock.GameTime;
        ResetPoliceRelations();
    }

    /// <summary>Somebody takes him along: whoever is wanted for much is still looked for, but with less zeal.</summary>
    public void GetAway()
    {
        if (GetPlayerRelationsValue(Faction.Police) is not (< 0 and var relation)) return;
        bool wasWanted = IsPlayerWanted;
        ChangePoliceRelations(MathF.Min(-relation, LostOnTheWay * PlayerRelations.OneStarWeight));
        if (wasWanted && !IsPlayerWanted) escapedAt = Clock.GameTime;
    }

    void ChangePoliceRelations(float amount)
    {
        ChangePlayerRelations(Faction.Police, amount);
        ChangeFriendlyFactionsRelation(Faction.Police, amount);
    }
}
