/*
 * SetModel gives the cell an item, subscribes to its colours, loads its picture and hands it to
 * the state controller. Click runs the steps that open the item's panel, report the click, fill
 * the basket, switch the selection and dress the avatar. Cells are reused, so Reset and Release
 * let go of the item, and the one-time setup waits for the first item.
 */
using Engine.UI;
using Vyx2.Avatars;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>A cell of the shop browser. A click puts its item on the avatar that is being created.</summary>
public sealed class ShopItemRenderer : ZephraItemRenderer, IObjectItemRenderer, ISelectable
{
    private VYXItemRelation? item;
    private ShopItemRendererStateController? stateController;

    [Authored]
    private Button Button { get; set; } = null!;

    [Authored]
    private SnapshotController ItemSnapshot { get; set; } = null!;

    [Authored]
    private SceneObject SpinnerImage { get; set; } = null!;

    [Authored]
    private SceneObject? SelectedImage { get; set; }

    [Authored]
    private SceneObject? VipBadge { get; set; }

    [Authored]
    private Transform Container { get; set; } = null!;

    [Authored]
    private SceneObject BorderSelected { get; set; } = null!;

    /// <summary>The border of a worn item that is not selected.</summary>
    [Authored]
    private SceneObject BorderDeselected { get; set; } = null!;

    [Authored]
    private Button? UnwearButtonDeselected { get; set; }

    [Authored]
    private Button? UnwearButtonSelected { get; set; }

    public void SetModel(object model)
    {
        Follow(model as VYXItemRelation);
        if (item is null)
            return;

        // This happens once per cell. Adding the handlers for each item would run Click several
        // times for one click.
        if (stateController is null)
        {
            stateController = AvatarCreatorCell.KeepDressed(new(Container, BorderSelected, BorderDeselected, UnwearButtonDeselected, UnwearButtonSelected));
            ItemSnapshot.SnapshotLoaded += () => SpinnerImage.SetActive(false);
            Button.Clicked.Add(Click);
        }

        SceneObject.Name = item.ItemId ?? "";
        // The spinner is shown before loading starts, because SnapshotLoaded hides it. In the
        // other order, a picture that is ready at once would stay covered.
        SpinnerImage.SetActive(true);
        ItemSnapshot.LoadSnapshot(item.SnapshotKey(), item.Colors);
        VipBadge?.SetActive(IsVipItem());
        stateController.SetModel(item);
    }

    /// <summary>
    /// A VIP listing alone is not enough: the item must also be purchasable, with free items not
    /// counted as such.
    /// </summary>
    public bool IsVipItem() => item is { Listing.IsVip: true } && item.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false);

    public void Click()
    {
        // The local variable keeps all steps on the same item, even if one of them changes the
        // cell's model.
        if (item is not { } clicked)
            return;

        AvatarCreatorCell.OpenItemPanel(clicked);
        // ShopBrowserViewModel answers this by focusing the camera again.
        EventBus.Instance.Publish(new ShopItemClickedEvent(clicked));
        AvatarCreatorCell.AddToBasket(clicked);
        clicked.ToggleSelection();
        AddAvatarItemModelToAvatar.Add(clicked);
    }

    public void Select() => SelectedImage?.SetActive(true);

    public void Deselect() => SelectedImage?.SetActive(false);

    public override void Reset()
    {
        Follow(null);
        stateController?.SetModel(null);
        ItemSnapshot.Reset();
    }

    protected override void Release()
    {
        Follow(null);
        // The controller is null if the cell has never shown an item.
        stateController?.OnDestroy();
        base.Release();
    }

    private void Follow(VYXItemRelation? shown)
    {
        // Unsubscribing first keeps a single subscription even when the same item is set again.
        item?.ColorsChanged -= OnColorsChanged;
        item = shown;
        item?.ColorsChanged += OnColorsChanged;
    }

    /// <summary>
    /// New colours go to the picture on show, without a new load or the spinner.
    /// </summary>
    private void OnColorsChanged(IContentWithColors content) => ItemSnapshot.ForceUpdateColors(content.Colors);
}
