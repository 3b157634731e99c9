namespace Game.Shop;

/// <summary>
/// Shows the chosen thing in a room of its own: in the hand of a dummy, on him, or on its stand. The camera glides from place to place.
/// </summary>
public sealed class PreviewManager : Component
{
    public required SceneObject ShopObject;                 // all that is seen of the room
    public required SceneObject PreviewDummy, PreviewWeaponPlaceholder;
    public required Camera PreviewCamera;
    public required PrevewAnimationController AnimController;
    public required PreviewRotator Rotator;
    public required Dictionary<PreviewCameraPositions, Transform> CamPositionsToTransforms;
    public required Dictionary<PreviewDummyPositions, Transform> DummyPositionsToTransforms;
    public required Dictionary<PreviewItemPositions, Transform> ItemPositionsToTransforms;
    public float CameraGlide = 0.14f;                       // seconds for two thirds of the way

    static readonly PerWorld<PreviewManager?> instance = new();

    SceneObject? currentPreviewObject;
    Transform? cameraTargetTransform;
    float currentAddCameraDistance;

    public static PreviewManager? Instance => instance.Living;

    protected override void Created()
    {
        instance.Value = this;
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

    /// <summary>With `showOrigin` the dummy wears what the hero does.</summary>
    public void ShowItem(ShopItem item, bool showOrigin)
    {
        var view = item.GameItem.PreviewVariables;
        MoveDummyTo(view.DummyPosition, view.PositionOffset);
        MoveCameraTo(view.CameraPosition, view.AdditionalCameraDistance);
        currentPreviewObject?.Destroy();
        currentPreviewObject = null;
        if (!showOrigin) SetNewItem(item.GameItem);
        Dress(PreviewDummy.Get<StuffHelper>(), showOrigin ? null : item.GameItem);
        AnimController.SetPreviewAnimation(view.PreviewAnimation);
    }

    void SetNewItem(GameItem item)
    {
        if (item.PreviewVariables.PreviewModel is not { } model) return;
        currentPreviewObject = model.Build();
        if (item.Type == ItemsTypes.Weapon) PreviewWeaponPlaceholder.Add(currentPreviewObject);
        else if (ItemPositionsToTransforms.TryGetValue(item.PreviewVariables.ItemPosition, out var stand))
        {
            currentPreviewObject.Transform.PlaceLocally(item.PreviewVariables.PositionOffset, Quaternion.Identity);
            stand.Object.Add(currentPreviewObject);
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
        PreviewDummy.IsOn = DummyPositionsToTransforms.TryGetValue(place, out var stand);
        if (stand == null) return;
        PreviewDummy.SetParent(stand.Object, keepWorldPose: false);
        PreviewDummy.Transform.PlaceLocally(offset, Quaternion.Identity);
    }

    void MoveCameraTo(PreviewCameraPositions place, float addDistance)
    {
        var (before, target) = (cameraTargetTransform, CamPositionsToTransforms[place]);
        (cameraTargetTransform, currentAddCameraDistance) = (target, addDistance);
        if (before != target) Rotator.ResetRotators();          // of things of one kind, the player may want to compare the backs
        if (before == null) MoveCamera(1);
    }

    protected override void Frame()
    {
        if (cameraTargetTransform != null) MoveCamera(1 - MathF.Exp(-Clock.RealFrameTime / CameraGlide));
    }

    void MoveCamera(float share)
    {
        var (camera, target) = (PreviewCamera.Transform, cameraTargetTransform!);
        var goal = target.Position - target.Forward * currentAddCameraDistance;
        camera.Place(Vector3.Lerp(camera.Position, goal, share), Quaternion.Slerp(camera.Rotation, target.Rotation, share));
    }
}
