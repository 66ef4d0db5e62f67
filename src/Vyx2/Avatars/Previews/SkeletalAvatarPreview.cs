using System.Numerics;
using Engine.Drawing;
using Vyx2.Account;
using Zephra.Avatars;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>
/// The avatar of a dressing screen. It shows a copy, which is <see cref="VyxAvatarModel.Active"/>, and keeps the outfit that the
/// player wore when the screen opened.
/// </summary>
public class SkeletalAvatarPreview : RenderedAvatarPreview
{
    private static readonly StaticState<SkeletalAvatarPreview?> Latest = new(() => null);

    public event EventHandler? InitDone;

    public static SkeletalAvatarPreview? Instance
    {
        get => Latest.Value;
        set => Latest.Value = value;
    }

    public Transform? Background { get; set; }

    public bool IsInitialized { get; private set; }

    [Authored]
    protected Camera AvatarCamera { get; set; } = null!;

    protected VyxAvatarModel OriginalOutfit { get; private set; } = new();

    public void SetSelectedAvatar(VyxAvatarModel model)
    {
        Managers.GlobalValuesManager.Set<CurrentAvatarPreview>(this);
        SetActiveSkeletalAvatarModel(model);
        SetOrientation();
    }

    public void SetActiveSkeletalAvatarModel(VyxAvatarModel model)
    {
        model.Activate();
        SetAvatarModel(model);
    }

    public void ResetAvatarModel() => SetActiveSkeletalAvatarModel(OriginalOutfit.Clone());

    /// <summary>Takes the outfit that is shown for the original one, because it has been saved.</summary>
    public void RememberAsSaved() => OriginalOutfit = VyxAvatarModel.Active?.Clone() ?? OriginalOutfit;

    /// <summary>Whether the outfit has changed. Another copy of the same garment counts as a change; another order does not.</summary>
    public bool HasInventoryItemsChanged() => VyxAvatarModel.Active is { } shown && (
        shown.SkinColorItem != OriginalOutfit.SkinColorItem
        || shown.NailColorItem != OriginalOutfit.NailColorItem
        || shown.GetItemCount() != OriginalOutfit.GetItemCount()
        || !shown.GetItems().All(OriginalOutfit.ContainsItem));

    /// <summary>Whether the player has put on items that he owns. He would lose this choice if the original outfit were restored.</summary>
    public bool HasOwnThingsPutOn() => VyxAvatarModel.Active?.HasOwnThingsBeyond(OriginalOutfit) == true;

    public bool ContainsItemOnAvatarPreview(IVyxAvatarItemModel item) => VyxAvatarModel.Active?.ContainsItem(item) == true;

    public void RemoveAndReplaceWithOldItem(IVyxAvatarItemModel itemModel)
    {
        VyxAvatarModel.Active?.RemoveItem(itemModel);
        ReplaceRemovedItemsWithOldOnes([itemModel]);
    }

    public void ReplaceRemovedItemsWithOldOnes(IEnumerable<IVyxAvatarItemModel> removedItems) =>
        WearOriginalItemsByTypes([.. removedItems.SelectMany(item => item.Types).Distinct()]);

    /// <summary>Restores the original items of these types, unless another item is worn there. A dress returns as a whole.</summary>
    public void WearOriginalItemsByTypes(IReadOnlyList<string> removedTypes)
    {
        if (VyxAvatarModel.Active is not { } shown)
            return;

        foreach (var type in removedTypes)
        {
            if (OriginalOutfit.GetItemByType(type) is { } original && (original is IVyxAvatarSkinColorItem or IVyxAvatarNailColorItem || shown.GetItemByType(type) is null))
                shown.AddItem(original);
        }
    }

    public void ReplaceUnownedItemsWithBoughtItems(IItemRelation boughtItem) => AddAvatarItemModelToAvatar.Add(boughtItem);

    public void ReplaceUnownedItemsWithBoughtItems(IEnumerable<IItemRelation> boughtItems)
    {
        foreach (var item in boughtItems)
            ReplaceUnownedItemsWithBoughtItems(item);
    }

    public Vector3 GetAvatarScreenPosition() => AvatarCamera.WorldToScreen(AvatarRenderer.Transform.Position);

    public Camera GetAvatarCamera() => AvatarCamera;

    public SkeletalAvatarRenderer GetAvatarRenderer() => AvatarRenderer;

    public void SetCamerasEnabled(bool isEnabled)
    {
        PreviewCamera?.Enabled = isEnabled;
        SnapshotCamera?.Enabled = isEnabled;
    }

    /// <summary>Hides the splash screen once the avatar is ready.</summary>
    public async Task EndSplashScreen(CancellationToken ct)
    {
        await App.Loop.Until(() => IsInitialized, ct);
        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.HIDE_SPLASH_SCREEN));
    }

    protected override async Task<VyxAvatarModel> GetCurrentUserLook(CancellationToken token) =>
        (Current.Profile?.Id is { Length: > 0 } id ? await AvatarModelHelper.LoadModelFromProfileId(id, token) : null) ?? new VyxAvatarModel();

    protected virtual async Task Initialize(CancellationToken token)
    {
        await InitializeAvatarModel(token);
        SetOrientation();
        DispatchInitDone();
        EventBus.Instance.Publish(new SkeletalAvatarPreviewEvent(SkeletalAvatarPreviewEventType.Initialized));
    }

    protected async Task InitializeAvatarModel(CancellationToken token)
    {
        var model = await GetCurrentUserLook(token);
        model.Gender = AvatarGender.GetGender() ?? model.Gender;
        Managers.GlobalValuesManager.Set<CurrentAvatarPreview>(this);
        model.RemoveItems(model.GetItems().Where(item => item.Types.Count == 0));
        OriginalOutfit = model;
        ResetAvatarModel();
    }

    protected void DispatchInitDone()
    {
        IsInitialized = true;
        InitDone?.Invoke(this, EventArgs.Empty);
    }

    protected virtual void OnDimensionsChanged(PixelSize screenSize) => SetOrientation();

    /// <summary>Adapts the camera and the background to the shape of the window.</summary>
    protected virtual void SetOrientation()
    {
    }

    protected override void OnAwake()
    {
        Instance = this;
        Managers.DeviceStateManager.OnDimensionsChanged += OnDimensionsChanged;
    }

    protected override void OnStart() => Initialize(Lifetime).Detach("The player's avatar could not be shown");

    protected override void OnDestroyed()
    {
        Managers.DeviceStateManager.OnDimensionsChanged -= OnDimensionsChanged;
        Model?.Deactivate();
        if (Instance == this)
            Instance = null;
    }
}
