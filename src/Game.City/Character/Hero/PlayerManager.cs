using Game.Tools;

namespace Game.Character.CharacterController;

/// <summary>Knows who the hero is. A power-up may put another one in his place for a while.</summary>
[Order(-20)]     // after the hero's own parts, before those who ask for him
public sealed class PlayerManager : Component
{
    static readonly PerWorld<PlayerManager?> instance = new();

    public int PlayerSignlineMask = Layers.Ground;
    public float PlayerSignlineRadius = 50;         // metres

    public Player Player = null!;                   // these four belong to one hero
    public WeaponController WeaponController = null!;
    public AnimationController AnimationController = null!;
    public StuffHelper? CurrentStuffHelper;

    public Action<TransformerForm>? LacksRoom;      // a hero of two forms, for this one

    SceneObject defaultPlayerInstance = null!, currPlayerInstance = null!;
    SceneObject? defaultRagdollInstance, playerRagdollInstance;
    PlayerSetuperHelper? defaultHelper;
    CameraMode? defaulCameraMode;

    public static PlayerManager Instance => instance.Found!;

    // ---- the one that the scene begins with ----------------------------------------------------------------------------

    public Player DefaulPlayer { get; private set; } = null!;
    public WeaponController DefaultWeaponController { get; private set; } = null!;
    public AnimationController DefaulAnimationController { get; private set; } = null!;
    public StuffHelper? DefaultStuffHelper { get; private set; }
    public StuffHelper? DefaultRagdollStuffHelper { get; private set; }

    /// <summary>
    /// Compares the Player component, while IsOriginalPlayer compares scene objects. Within a
    /// switch the object changes before Become replaces Player, so the two can disagree for a
    /// moment.
    /// </summary>
    public bool PlayerIsDefault => Player == DefaulPlayer;
    public bool IsOriginalPlayer => currPlayerInstance == defaultPlayerInstance;

    protected override void Created()
    {
        instance.Value = this;
        SetDefualtPlayer();
    }

    void SetDefualtPlayer()
    {
        Player = DefaulPlayer = World.Find<Player>() ?? throw new InvalidOperationException("The scene has no hero.");
        defaultPlayerInstance = currPlayerInstance = Player.Object;
        AnimationController = DefaulAnimationController = Player.Object.Get<AnimationController>();
        WeaponController = DefaultWeaponController = Player.Object.Get<WeaponController>();
        CurrentStuffHelper = DefaultStuffHelper = Player.Object.Find<StuffHelper>();
        // MakeRagdoll reads Player, which therefore has to be set by now. The right-hand
        // assignment runs only while no default ragdoll exists, so a second pass builds no other.
        defaultRagdollInstance ??= playerRagdollInstance = MakeRagdoll();
        DefaultRagdollStuffHelper = defaultRagdollInstance.Find<StuffHelper>();
        if (DefaultStuffHelper != null) DefaultRagdollStuffHelper?.DefaultClotheses = DefaultStuffHelper.DefaultClotheses;
        defaultHelper = Player.Object.Get<PlayerSetuperHelper>();
        defaultHelper.Initializer.Initialaize();
        defaulCameraMode = CameraManager.Instance.ActivateModeOnStart;
    }

    /// <summary>
    /// Whoever asks before Created has run still gets an answer, as the default hero is then looked
    /// up on the spot.
    /// </summary>
    public PlayerSetuperHelper GetDefaultHelper()
    {
        if (defaultHelper == null) SetDefualtPlayer();
        return defaultHelper!;
    }

    // ---- questions about him -------------------------------------------------------------------------------------------

    /// <summary>What he falls as.</summary>
    public SceneObject PlayerRagdoll => playerRagdollInstance.IsAlive ? playerRagdollInstance : playerRagdollInstance = MakeRagdoll();

    public bool IsGettingInOrOut => AnimationController.IsGettingInOrOut;

    /// <summary>
    /// False as well with no weapon or one that isn't ranged, because the pattern matches nothing
    /// else.
    /// </summary>
    public bool WeaponIsRecharging => WeaponController.CurrentWeapon is RangedWeapon { IsRecharging: true };

    /// <summary>Where attackers should aim: at him, at the driver he is, or where he lies.</summary>
    public HitEntity PlayerAsTarget
    {
        get
        {
            var riding = PlayerInteractionsManager.Instance;
            if (riding.inVehicle && riding.LastDrivableVehicle?.CurrentDriver is { } driver) return driver;
            // No ragdoll, or one without a RagdollStatus, gives null here, and the hero himself is
            // the target.
            return Player.CurrentRagdoll?.FindBelow<RagdollStatus>() ?? (HitEntity)Player;
        }
    }

    /// <summary>Whether nothing stands between him and a place.</summary>
    public bool OnPlayerSignline(Transform target)
        => !World.Physics.Queries.Line(Player.Transform.Position, target.Position, out _, PlayerSignlineMask, withTriggers: false);

    public bool OnPlayerSignline(HitEntity target) => OnPlayerSignline(target, PlayerSignlineRadius);

    /// <summary>Only the first metres have to be free.</summary>
    public bool OnPlayerSignline(HitEntity target, float maxDistance)
    {
        Vector3 from = Player.Transform.Position + Player.NPCShootVectorOffset, way = target.Transform.Position + target.NPCShootVectorOffset - from;
        // The ray ends at the target or at maxDistance, whichever is nearer. With 50 metres, a
        // target 80 away counts as seen if the first 50 are free; for one 20 away nothing behind
        // it matters.
        return !World.Physics.Queries.Ray(from, way, Math.Min(way.Length(), maxDistance), out _, PlayerSignlineMask, withTriggers: false);
    }

    // ---- another hero --------------------------------------------------------------------------------------------------

    public void SwitchPlayer(Template template)
    {
        // Has to come first: it acts on Player, which after Become would be the newcomer.
        LeaveEverything();
        var (place, rotation) = (currPlayerInstance.Transform.Position, currPlayerInstance.Transform.Rotation);
        if (IsOriginalPlayer) currPlayerInstance.IsOn = false;
        else Dismiss();

        currPlayerInstance = template.Build();
        currPlayerInstance.Transform.Place(place, rotation);
        World.Add(currPlayerInstance);
        var helper = currPlayerInstance.Get<PlayerSetuperHelper>();
        Become(helper, currPlayerInstance.Find<StuffHelper>());
        // Before the next line overwrites the reference, or the old ragdoll would stay in the
        // world with nobody to remove it. The new one is made after Become because it is built
        // from the new Player.
        PutRagdollAway();
        playerRagdollInstance = MakeRagdoll();
        PlayerSetuper.SetUpManagers(helper);
        PlayerSetuper.SetUpUI(helper, GetDefaultHelper());
        helper.Initializer.Initialaize();

        var camera = CameraManager.Instance;
        // The mode is looked up only if its type differs, or if none is set, as null equals no
        // type.
        if (camera.ActivateModeOnStart?.Type != helper.CameraModeType) camera.ActivateModeOnStart = camera.GetCameraModeByType(helper.CameraModeType);
        Finish(helper.CollisionConfigName);
    }

    /// <summary>The first one comes back, to where the other one stands.</summary>
    public void ResetPlayer()
    {
        // Without this the default hero would be destroyed by Dismiss, and there would be none to
        // come back.
        if (IsOriginalPlayer) return;
        LeaveEverything();
        var (place, ahead) = (currPlayerInstance.Transform.Position, currPlayerInstance.Transform.Forward);
        Dismiss();
        currPlayerInstance = defaultPlayerInstance;
        // Only the direction he faces is taken over, not the whole rotation; if that yields none,
        // he stands unrotated.
        currPlayerInstance.Transform.Place(place, Rotations.Looking(ahead) ?? Quaternion.Identity);
        currPlayerInstance.IsOn = true;
        var helper = GetDefaultHelper();
        Become(helper, DefaultStuffHelper);
        PutRagdollAway();
        playerRagdollInstance = defaultRagdollInstance;
        PlayerSetuper.SetUpManagers(helper);
        PlayerSetuper.SetUpUI(helper, helper);
        helper.Initializer.Initialaize();
        CameraManager.Instance.ActivateModeOnStart = defaulCameraMode;
        Finish("Default");
        StuffManager.Instance?.EquipItem(null, equipOnly: true);        // he may have changed his clothes meanwhile
    }

    /// <summary>Whatever he began would go on without him, or hold him when he is back.</summary>
    void LeaveEverything()
    {
        // The pattern passes over heroes without a Transformer and robots that aren't cars at the
        // moment.
        if (Player.Transformer is { currentForm: TransformerForm.Car } robot) robot.ResetToRobotForm();
        PlayerInteractionsManager.Instance.Ride.StandAtOnce();
        Player.ResetRagdoll();
        Player.ResetMoveState();
    }

    /// <summary>Whoever stood in goes, and takes no flash of his last shot along.</summary>
    void Dismiss()
    {
        WeaponManager.Instance?.ResetShootSFX();
        // Callers read his place beforehand and set currPlayerInstance anew right afterwards, as
        // it still refers to the destroyed object here.
        currPlayerInstance.Destroy();
    }

    /// <summary>
    /// One assignment for all four, so that none is left pointing at the previous hero.
    /// </summary>
    void Become(PlayerSetuperHelper helper, StuffHelper? stuff)
        => (Player, WeaponController, AnimationController, CurrentStuffHelper) = (helper.PlayerScript, helper.WeaponController,
            helper.AnimationController, stuff);

    SceneObject MakeRagdoll()
    {
        var made = World.Add(Player.Ragdoll!.Build());
        made.IsOn = false;
        return made;
    }

    void PutRagdollAway()
    {
        if (playerRagdollInstance == defaultRagdollInstance) playerRagdollInstance?.IsOn = false;
        else playerRagdollInstance?.Destroy();
    }

    /// <summary>
    /// The common end of both switches. ActivateModeOnStart has to be settled before, as the camera
    /// mode is reset here.
    /// </summary>
    void Finish(string collisionSet)
    {
        CameraManager.Instance.ResetCameraMode();
        Controls.SetControlsSubPanel(ControlsType.Character, 0);
        CameraCollision.Instance?.config.SetCameraMode(collisionSet);
        // The kick belongs to the default hero even while another plays. He is switched off then,
        // hence the search among inactive objects.
        defaultPlayerInstance.FindBelow<SuperKick>(alsoInactive: true)?.Reset();
    }
}
