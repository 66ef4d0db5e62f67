using Vyx2.Account;
using Vyx2.Shops;

namespace Vyx2.Avatars;

/// <summary>Applies clicks in a hosted clothes shop to the avatar, and saves the avatar. Also remembers its original outfit.</summary>
public sealed class DressUpShopToAvatarBinder : ShopAndUGCEditorBinderBase
{
    /// <summary>The outfit that was saved last. This copy is never shown or modified. Null until the preview has an avatar.</summary>
    private VyxAvatarModel? cloneOfOriginalAvatarModel;

    private bool isSaving;

    public VYX2AvatarPreview AvatarPreview { get; set; } = null!;

    private VyxAvatarModel? Shown => cloneOfOriginalAvatarModel is null ? null : AvatarPreview.AvatarModel;

    public DestroyObserver GetDestroyObserver() => this.GetOrAdd<DestroyObserver>();

    /// <summary>Selects or deselects the item. In both cases the avatar puts it on.</summary>
    public override void ItemRendererClicked(VYXItemRelation itemRelation)
    {
        itemRelation.ToggleSelection();
        Shown?.AddItem(itemRelation as IVyxAvatarItemModel);
    }

    public override void RemoveButtonClicked(VYXItemRelation itemRelation) => RemoveItem(itemRelation, onlyReplaceIfUnremovable: true);

    public override void RemoveAndReplace(VYXItemRelation itemRelation) => RemoveItem(itemRelation, onlyReplaceIfUnremovable: false);

    public override void ItemBought(VYXItemRelation inventoryItem, VYXItemRelation shopItem)
    {
        if (inventoryItem is not IVyxAvatarItemModel owned)
            return;

        // Removing a nail colour removes whichever one is worn, so make sure that it is this one.
        if (shopItem is IVyxAvatarItemModel listed && Shown?.Contains(listed) == true)
            Shown.RemoveItem(listed);
        if (owned.IsUsed)
            Shown?.AddItem(owned);
    }

    public override IReadOnlyList<VYXItemRelation> GetModelsInUse()
    {
        var worn = Shown?.GetAllItems() ?? [];
        foreach (var stored in worn.Where(item => item is not VYXItemRelation))
            Log.Info($"DressUpShopToAvatarBinder:: {stored.Asset} was not VYXItemRelation");
        return [.. worn.OfType<VYXItemRelation>()];
    }

    public override IEnumerable<ShownThing> GetThingsInUse() => Shown is { } shown ? WornThings.Of(shown) : [];

    /// <summary>Saves the avatar and closes the shop. If saving fails, the shop stays open.</summary>
    public override void SaveUGC()
    {
        if (!isSaving && !GetModelsInUse().Any(item => item.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false)))
            SaveAndClose().Detach("The avatar was not saved");
    }

    /// <summary>Saves the avatar and leaves the shop open. Returns false if that fails, or if not all that it wears is the player's.</summary>
    public async Task<bool> SaveUnlessUnowned() => !isSaving && await this.Get<BuyOrRemoveController>()!.MaySave(Lifetime) && await Save();

    public void SetAvatarModel(VyxAvatarModel model)
    {
        ResetSelectionAndUsage();
        AvatarPreview.AvatarModel = model;
        model.Activate();
    }

    public void RemoveItem(VYXItemRelation item, bool onlyReplaceIfUnremovable)
    {
        item.Deselect();
        if (item is not IVyxAvatarItemModel worn)
            return;

        Shown?.RemoveItem(worn);
        if (item.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false))
            ReAddOriginalItem(worn, onlyReplaceIfUnremovable);
    }

    public void ReAddOriginalItem(IVyxAvatarItemModel item, bool onlyUnremovable)
    {
        foreach (var type in onlyUnremovable ? item.Types.Intersect(AvatarContentConstants.UnremovableProperties) : item.Types)
            Shown?.AddItem(cloneOfOriginalAvatarModel!.GetItemByType(type));
    }

    /// <summary>Whether the outfit has changed. Another copy of the same garment counts as a change; another order does not.</summary>
    public bool HasChanged() => Shown is { } shown && !shown.GetAllItems().ToHashSet().SetEquals(cloneOfOriginalAvatarModel!.GetAllItems());

    /// <summary>Whether the player has put on items that he owns. He would lose this choice if the shop closed without saving.</summary>
    public bool HasOwnThingsPutOn() => Shown?.HasOwnThingsBeyond(cloneOfOriginalAvatarModel!) == true;

    public void DoneButtonClicked()
    {
        if (isSaving)
            return;

        if (HasChanged() || AvatarPreview.HasFailedToSave)
            this.Get<BuyOrRemoveController>()!.StartBuyOrRemoveFlow();
        else
            SceneObject.Destroy();
    }

    public void ResetButtonClicked()
    {
        if (cloneOfOriginalAvatarModel is not null && !isSaving)
            SetAvatarModel(cloneOfOriginalAvatarModel.Clone());
    }

    protected override void OnStart()
    {
        base.OnStart();
        AvatarPreview.LoadFailed += () => SceneObject.Destroy();
    }

    protected override async Task SetupDependencies(CancellationToken token)
    {
        await App.Loop.Until(() => AvatarPreview.IsReady, token);
        cloneOfOriginalAvatarModel = AvatarPreview.AvatarModel!.Clone();
    }

    protected override Task SetupInitialSelectionAndUsage(CancellationToken token)
    {
        Shown!.Activate();
        return Task.CompletedTask;
    }

    protected override void ResetSelectionAndUsage() => Shown?.Deactivate();

    private async Task SaveAndClose()
    {
        if (await Save() && this.IsAlive())
            SceneObject.Destroy();
    }

    private Task<bool> Save()
    {
        var saving = TrySave();
        App.Lifecycle.FinishBeforeQuit(saving);
        return saving;
    }

    private async Task<bool> TrySave()
    {
        isSaving = true;
        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.SHOW_SPLASH_SCREEN));
        try
        {
            return await Controllers.Get<AvatarSavingController>().SaveOutfit(AvatarPreview, HasChanged(), () => cloneOfOriginalAvatarModel = Shown?.Clone());
        }
        finally
        {
            isSaving = false;
            EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.HIDE_SPLASH_SCREEN));
        }
    }
}
