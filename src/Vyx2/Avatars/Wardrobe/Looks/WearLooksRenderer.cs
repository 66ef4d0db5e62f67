/*
 * Dresses the avatar in one of the player's looks. A click loads the look's avatars, asks the
 * inventory which of their items the player owns, and only then resets the avatar and adds those
 * items. The cell then publishes WearLookItemClicked, on which cells of other looks drop their
 * selected state. All cells share one cancellation source, so a new click, the unwear button, or
 * the wardrobe's done or reset button stops a load in progress.
 */
using Engine.Tweens;
using Vyx2.Account;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>The cell of one of the player's own looks. A click restores the original outfit and adds those items of the look that he owns.</summary>
public sealed class WearLooksRenderer : LooksUgcRenderer
{
    private const string ContentContainer = "c6e80380-c7e2-4ab4-be41-dbddf734c214";
    private const string OutlineSelected = "b9eb9a97-ee10-4cfd-b9a2-a2ea24867d55";
    private const string OutlineDeselected = "273d7258-b548-4430-bf12-7caccf165315";
    private const string UnwearButton = "9d4a090d-b6a9-4438-9c8c-941c9f19e5b8";

    private static readonly string[] Poses = ["angelic_pose", "cute_pose", "starpose"];

    /// <summary>Cancels the loading of the last clicked look. All cells share it, so that the items of two looks never mix.</summary>
    private static readonly StaticState<CancellationTokenSource?> Dressing = new(() => null);

    private UIBase? contentContainer;
    private UIBase borderSelected = null!;
    private UIBase borderDeselected = null!;
    private ButtonUI unwearButton = null!;
    private Tween? scaling;

    public override string GetResourceId() => "wear_looks_shop_item_renderer";

    public override void Reset()
    {
        ResetUI();
        base.Reset();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        contentContainer = GetComponentById(ContentContainer);
        borderSelected = Part(OutlineSelected);
        borderDeselected = Part(OutlineDeselected);
        unwearButton = Part<ButtonUI>(UnwearButton);
        unwearButton.Clicked += UnwearLookClicked;
        this.Listen<WearLookItemClicked>(OnLookWorn);
        this.Listen<WardrobeUIEvent>(OnWardrobeEvent);
        ResetUI();
    }

    /// <summary>Puts on the look when all its items have loaded. If anything fails, the avatar does not change.</summary>
    protected override async Task OnPreviewButtonClicked()
    {
        Dressing.Value?.Cancel();
        // Either WhileShown or a cancel through Dressing ends this load.
        var token = (Dressing.Value = CancellationTokenSource.CreateLinkedTokenSource(WhileShown)).Token;
        // Read once before the await, so the id published below belongs to the look whose items
        // were loaded, even if UgcModel changes meanwhile.
        var look = UgcModel!;
        List<IVyxAvatarItemModel> items;
        // A cancelled load shows no error popup, since it only means that the look is no longer
        // wanted. Other failures show the popup and are rethrown.
        try
        {
            items = await OwnedItemsOf(look, token);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            EventBus.Instance.Publish(new GenericErrorPopupEvent());
            throw;
        }

        if (SkeletalAvatarPreview.Instance is not { } preview)
            return;

        // The reset comes first so that items of a look worn before do not stay on. No await
        // follows, so a cancel cannot leave the avatar half dressed.
        preview.ResetAvatarModel();
        items.ForEach(VyxAvatarModel.Active!.AddItem);
        ShowWorn();
        EventBus.Instance.Publish(new WearLookItemClicked(look.UGCItemData.Id));
        preview.AvatarRenderer.Get<AvatarController>()!.TriggerEmote(Poses[SharedRandom.Range(0, Poses.Length)]);
    }

    private static async Task<List<IVyxAvatarItemModel>> OwnedItemsOf(UGCItemListModel look, CancellationToken token)
    {
        // Flattens the avatars into the inventory ids of their items. OfType drops nulls, so items
        // with the ids "a", null and "b" give "a" and "b".
        string[] inventoryIds =
        [
            .. (await LoadAvatars(look, token)).SelectMany(avatars => avatars).SelectMany(avatar => avatar.GetAllItems())
                .Select(item => item.InventoryId).OfType<string>(),
        ];
        // Only models that the inventory returns are put on, so the outfit can have fewer items
        // than the look.
        var owned = await Services.Require<IManagedInventoryService>().GetSpecificInventoryItemsAsync(Current.Profile!.Id!, inventoryIds, gameId: null, token);
        return [.. owned.OfType<IVyxAvatarItemModel>()];
    }

    private void ShowWorn()
    {
        unwearButton.Visible = borderSelected.Visible = borderDeselected.Visible = true;
        // The selected state is brief: when its animation completes, its outline disappears and
        // the cell scales back. The unwear button and the other outline stay visible and mark the
        // look as worn.
        ScaleTo(isSelected: true)?.OnComplete(() =>
        {
            borderSelected.Visible = false;
            ScaleTo(isSelected: false);
        });
    }

    private void UnwearLookClicked()
    {
        // Without this, a look that is still loading would dress the avatar after the reset.
        Dressing.Value?.Cancel();
        SkeletalAvatarPreview.Instance?.ResetAvatarModel();
        ResetUI();
    }

    private void OnLookWorn(WearLookItemClicked e)
    {
        // The clicked cell hears its own event as well, and the equal id keeps it marked. A cell
        // without a model compares as null and is reset by any look that has an id.
        if (e.LookId != UgcModel?.UGCItemData.Id)
            ResetUI();
    }

    /// <summary>Stops a look that is still loading at "done" or "reset", so that the player does not save it unseen.</summary>
    private void OnWardrobeEvent(WardrobeUIEvent e)
    {
        if (e.Type is WardrobeUIEvent.EventType.ClickedResetButton or WardrobeUIEvent.EventType.ClickedDoneButton)
            Dressing.Value?.Cancel();
        if (e.Type == WardrobeUIEvent.EventType.ClickedResetButton)
            ResetUI();
    }

    private void ResetUI()
    {
        // The container is null until SetupComponents has found it, and Reset can also come after
        // it is gone. The other parts are then left alone too.
        if (!contentContainer.IsAlive())
            return;

        ScaleTo(isSelected: false);
        unwearButton.Visible = borderSelected.Visible = borderDeselected.Visible = false;
    }

    private Tween? ScaleTo(bool isSelected)
    {
        // Only one animation may scale the container at a time. The result is null when the
        // container is gone, so callers must allow for that.
        scaling?.Kill();
        return scaling = contentContainer.IsAlive() ? ConfigProvider.Instance.DressingRoomTweens.Play(contentContainer.Transform, isSelected) : null;
    }
}
