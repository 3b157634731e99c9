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

    const float Turn = 0.9f;                        // metres ahead: he turns to a place so near, and doesn't go there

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
        calm.SetMovePoint(npc.Transform.Position + WayToHero(npc).Level.Normalized * Turn);
        if (sign == null)
        {
            npc.TryTalk(TalkingObject.PhraseType.Alarm);
            sign = UIMarkManager.Instance.AddDinamicMark(npc.Transform, "Warning");
            warned = Clock.GameTime;
        }
        else if (Clock.GameTime > warned + Patience) npc.FightAgainst(hero);
    }

    static Vector3 WayToHero(BaseNPC npc) => PlayerInteractionsManager.Instance.GetPlayerPosition() - npc.Transform.Position;

    /// <summary>Whoever only drives past doesn't, and nobody stops a race against the clock.</summary>
    bool IsDisturbed(BaseNPC npc)
    {
        var way = WayToHero(npc);
        return way.Level.Length() < Ground && MathF.Abs(way.Y) < Level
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
