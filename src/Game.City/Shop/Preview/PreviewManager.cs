using RooftopRedline.Engine.Ui;

namespace Game.Shop;

/// <summary>
/// Shows the chosen thing in a room of its own: in the hand of a dummy, on him, or on its stand. The camera glides from place to place, and
/// the shop's background covers the room for a moment meanwhile.
/// </summary>
public sealed class PreviewManager : Component
{
    public required SceneObject ShopObject;                 // all that is seen of the room
    public required SceneObject PreviewDummy;
    public required Camera PreviewCamera;
    public required PreviewRotator Rotator;
    public PostEffectDrawingCrosshatch? Sketch;             // of what he can't have yet
    public required Dictionary<PreviewCameraPositions, Transform> CamPositionsToTransforms;
    public required Dictionary<PreviewDummyPositions, Transform> DummyPositionsToTransforms;
    public required Dictionary<PreviewItemPositions, Transform> ItemPositionsToTransforms;
    public float CameraGlide = 0.14f;                       // seconds for two thirds of the way
    public bool UseFadeOut;
    public float FadeOut = 0.05f;                           // the same for the background

    const float Covered = 0.95f, Bare = 0.05f;              // of the background

    static readonly PerWorld<PreviewManager?> instance = new();

    PreviewStuffHelper previewHelper = null!;
    PrevewAnimationController animController = null!;
    SceneObject? currentPreviewObject;
    Transform? cameraTargetTransform;
    float currentAddCameraDistance;
    bool needToMove, faded;                                 // the camera is on its way; the background has covered the room meanwhile

    public static PreviewManager? Instance => instance.Living;

    protected override void Created()
    {
        instance.Value = this;
        (previewHelper, animController) = (PreviewDummy.Get<PreviewStuffHelper>(), PreviewDummy.Get<PrevewAnimationController>());
        if (ShopManager.Instance is not { } shop) return;       // somebody looks at the room by itself
        ShopObject.IsOn = false;
        shop.ShopOpeningEvent += OnShopOpening;
        shop.ShopCloseningEvent += OnShopClosed;
    }

    /// <summary>Nobody looks at the city meanwhile.</summary>
    void OnShopOpening()
    {
        ShopObject.IsOn = true;
        CameraManager.Instance.SetCameraStatus(false);
        Rotator.ResetRotators();
    }

    void OnShopClosed()
    {
        ShopObject.IsOn = false;
        CameraManager.Instance.SetCameraStatus(true);
    }

    // ---- what is on show -------------------------------------------------------------------------------------------------

    /// <summary>With `showOrigin` the dummy wears what the hero does.</summary>
    public void ShowItem(ShopItem item, bool showOrigin)
    {
        var view = item.GameItem.PreviewVariables;
        MoveDummyTo(view.DummyPosition, view.PositionOffset);
        MoveCameraTo(view.CameraPosition, view.AdditionalCameraDistance);
        currentPreviewObject?.DestroyNow();                     // before the next one takes the hands
        currentPreviewObject = null;
        bool isTriedOn = !showOrigin && SetNewItem(item.GameItem);
        Dress(previewHelper, isTriedOn ? item.GameItem : null);
        animController.SetPreviewAnimation(view.PreviewAnimation);
        Sketch?.IsOn = ShopManager.Instance is { } shop && !shop.BoughtAlredy(item.GameItem) && !shop.ItemAvailableForBuy(item.GameItem);
    }

    /// <summary>False for an item that isn't what its type says.</summary>
    bool SetNewItem(GameItem item)
    {
        string? unknown = item.Type switch
        {
            ItemsTypes.Weapon when item is not GameItemWeapon => "weapon",
            ItemsTypes.Clothes when item is not GameItemClothes => "skin",
            ItemsTypes.Accessory when item is not GameItemAccessory => "accessory",
            ItemsTypes.Ability when item is not GameItemAbility => "ability",
            _ => null,
        };
        if (unknown != null) World.Log.Warning($"Trying to preview unknown item as {unknown}.", item.Object);
        else if (item.PreviewVariables.PreviewModel is { } model) ShowModel(item, model);
        else if (item is not (GameItemSkin or GameItemAbility))
            World.Log.Message("Невозможно отобразить предмет, т.к не задана превью модель!", item.Object);
        return unknown == null;
    }

    void ShowModel(GameItem item, Template model)
    {
        var (shown, view) = (model.Build(), item.PreviewVariables);
        currentPreviewObject = shown;
        if (item.Type == ItemsTypes.Weapon) previewHelper.PreviewWeaponPlaceholder.Add(shown);
        else if (GetTransform(ItemPositionsToTransforms, view.ItemPosition) is { } stand)
        {
            shown.Transform.PlaceLocally(view.PositionOffset, Quaternion.Identity);
            stand.Object.Add(shown);
        }
    }

    /// <summary>In the hero's own clothes, apart from those that he tries on.</summary>
    public static void Dress(StuffHelper dummy, GameItem? item)
    {
        var worn = new Loadout { Skin = new(PlayerStoreProfile.CurrentLoadout.Skin) };
        if (item is GameItemSkin skin) TryOn(skin, worn);
        if (item is GameItemAbility ability)
            foreach (var related in ability.RelatedSkins) TryOn(related, worn);
        StuffManager.UpdateAllAccesories(dummy, worn);
        StuffManager.UpdateClothes(dummy, worn);
    }

    static void TryOn(GameItemSkin skin, Loadout worn)
    {
        foreach (var slot in skin.OccupiedSlots)
            if (StuffManager.ItemInSkinSlot(slot) is GameItemSkin other) worn.Wear(0, other.OccupiedSlots);
        worn.Wear(skin.ID, skin.OccupiedSlots);
    }

    void MoveDummyTo(PreviewDummyPositions place, Vector3 offset)
    {
        var stand = place == PreviewDummyPositions.None ? null : GetTransform(DummyPositionsToTransforms, place);
        PreviewDummy.IsOn = stand != null;
        if (stand == null) return;
        PreviewDummy.SetParent(stand.Object, keepWorldPose: false);
        PreviewDummy.Transform.PlaceLocally(offset, Quaternion.Identity);
    }

    // ---- where it is seen from -------------------------------------------------------------------------------------------

    void MoveCameraTo(PreviewCameraPositions place, float addDistance)
    {
        var (before, target) = (cameraTargetTransform, GetTransform(CamPositionsToTransforms, place));
        if (target == null || before == target && currentAddCameraDistance == addDistance) return;
        (cameraTargetTransform, currentAddCameraDistance) = (target, addDistance);
        (needToMove, faded) = (true, false);
        if (before != target) Rotator.ResetRotators();          // of things of one kind, the player may want to compare the backs
        if (before == null) MoveCamera(1);
    }

    protected override void Frame()
    {
        if (needToMove) MoveCamera(ShareOf(CameraGlide));
        if (UseFadeOut && ShopManager.Instance?.Links?.Background is { } background) ControllFadeOut(background);
    }

    void MoveCamera(float share)
    {
        var (camera, target) = (PreviewCamera.Transform, cameraTargetTransform!);
        var goal = target.Position - target.Forward * currentAddCameraDistance;
        needToMove = Vector3.Distance(camera.Position, goal) > 0.01f || Rotations.Between(camera.Rotation, target.Rotation) > 1;
        camera.Place(Vector3.Lerp(camera.Position, goal, share), Quaternion.Slerp(camera.Rotation, target.Rotation, share));
    }

    /// <summary>Up while the camera leaves, down while it arrives.</summary>
    void ControllFadeOut(Element background)
    {
        bool covers = needToMove && !faded;
        background.Alpha = float.Lerp(background.Alpha, covers ? 1 : 0, ShareOf(FadeOut));
        if (covers) faded = background.Alpha >= Covered;
        else if (background.Alpha < Bare) faded = needToMove;
    }

    Transform? GetTransform<T>(Dictionary<T, Transform> places, T place) where T : struct, Enum
    {
        if (places.TryGetValue(place, out var found)) return found;
        World.Log.Error("Для выбранной позиции не задан соответствующий трансформ!", Object);
        return null;
    }

    /// <summary>Of the way that is left, in this frame, at any speed of frames.</summary>
    float ShareOf(float seconds) => 1 - MathF.Exp(-Clock.RealFrameTime / seconds);
}
