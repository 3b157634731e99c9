using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Keeps whoever is posted here on his ground. He turns to a hero who comes near, tells him to go, and strikes if he stays; whoever strikes first
/// or is his friend needs no warning.
/// </summary>
sealed class Sentry : Component
{
    public float Ground = 9, Level = 2.5f;          // metres around him, and above or below
    public float Patience = 3;                      // seconds
    public float Pursuit = 45;                      // metres between the two at which he gives up
    public string? TakenInBy;                       // the job for which the hero is dressed up as something else
    public bool ComesToMeetHim;                     // and waits below him while he hangs about in the air

    const float Turn = 0.9f;                        // metres ahead: he turns to a place so near, and doesn't go there
    const float Meeting = 4, Sky = 40;              // metres that he leaves between them, and up to which he looks
    const float Voice = 20;                         // metres in which his friends hear him

    ObjectRespawner post = null!;
    MarkContainer? sign;
    double warned = double.PositiveInfinity;

    protected override void Created() => post = Object.Get<ObjectRespawner>();

    protected override void Disabled() => Calm();

    protected override void Frame()
    {
        var npc = post.ControlledObject?.Find<BaseNPC>();
        if (npc?.CurrentController is not SimpleHumanoidController calm || !IsDisturbed(npc))
        {
            Calm();
            if (npc?.CurrentController is SmartHumanoidController && WayToHero(npc).Length() > Pursuit) npc.ChangeController(npc.QuietControllerType);
            return;
        }
        var hero = PlayerManager.Instance.PlayerAsTarget;
        var way = WayToHero(npc);
        calm.SetMovePoint(npc.Transform.Position
            + way.Level.Normalized * (ComesToMeetHim ? MathF.Max(Turn, way.Level.Length() - Meeting) : Turn));
        if (sign == null)
        {
            npc.TryTalk(TalkingObject.PhraseType.Alarm);
            sign = UIMarkManager.Instance.AddDinamicMark(npc.Transform, "Warning");
            if (!ComesToMeetHim) AddWords(sign.mark);              // else he has come for the fight
            warned = Clock.GameTime;
        }
        else if (Clock.GameTime > warned + Patience && MathF.Abs(way.Y) < Level) CallForAFight(npc, hero);
    }

    static void AddWords(UIMarkViewBase sign)
    {
        const float above = 52, broad = 200, high = 30;         // units
        sign.Half = broad / 2;
        sign.Rect.Add(new Row { new Text("Go, or he strikes", TextStyle.SmallStrong) }.Aligned(0.5f, 0.5f).On(Skin.Glass).Sized(broad, high).Centre(0, above).Named("Words"));
    }

    /// <summary>Nobody here fights alone.</summary>
    static void CallForAFight(BaseNPC npc, HitEntity hero)
    {
        npc.FightAgainst(hero);
        foreach (var friend in EntityManager.Instance.FindAllClosestNPCs(npc.Transform.Position, Voice, onPlayerSignlineOnly: false))
            if (friend.Faction == npc.StatusNpc.Faction) friend.BaseNPC.FightAgainst(hero);
    }

    static Vector3 WayToHero(BaseNPC npc) => PlayerInteractionsManager.Instance.GetPlayerPosition() - npc.Transform.Position;

    /// <summary>Whoever only drives past doesn't, and nobody stops a race against the clock.</summary>
    bool IsDisturbed(BaseNPC npc)
    {
        var way = WayToHero(npc);
        return way.Level.Length() < Ground && MathF.Abs(way.Y) < (ComesToMeetHim ? Sky : Level)
            && (TakenInBy == null || GameEventManager.Instance.MarkedQwest?.Name != TakenInBy)
            && !PlayerInteractionsManager.Instance.inVehicle && !GameEventManager.Instance.TimeQwestActive && !PlayerManager.Instance.Player.IsDead
            && FactionsManager.Instance.GetPlayerRelations(npc.StatusNpc.Faction) != Relations.Friendly;
    }

    void Calm()
    {
        if (sign == null) return;
        if (UIMarkManager.InstanceExist) UIMarkManager.Instance.RemoveDinamicMarks(sign);
        sign = null;
    }
}
