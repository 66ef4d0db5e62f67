/*
 * Renders an owned item with its picture, an optional label, two optional badges and a tag. Setup
 * finds the parts and creates the state controller through a virtual method, so subclasses can
 * supply another layout. After the base click, an event with the cell is published on the bus. The
 * label and badge parts may be missing from a layout and are then skipped.
 */
using System.Numerics;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The cell of an item that the player owns; it has no price.</summary>
public class VYX2ShopInstanceItemOwnedRenderer : VYX2ItemCell
{
    private UIBase? labelContainer;
    private TextUI? labelTextfield;
    private UIBase? vipBadge;
    private UIBase? diamondBadge;

    /// <summary>
    /// Set this before setup, which is when the label's container is switched on or off; rendering
    /// only fills in the text.
    /// </summary>
    public virtual bool ShowLabel { get; set; }

    public virtual bool ShowVipBadge { get; set; }

    public virtual bool ShowDiamondBadge { get; set; }

    protected override PartIds Parts { get; } = new(GenericShopCell.ButtonId, GenericShopCell.SnapshotId);

    public override string GetResourceId() => GenericShopCell.ResourceId;

    public override void RenderModel()
    {
        // A model of another type fails here with an InvalidCastException.
        var item = (VYXItemRelation)Model!;
        RenderSnapshot();
        if (ShowLabel)
            labelTextfield?.SetLocalizeKey(item.Name);
        // The badge needs both the cell's permission and the item's tag. It is set at each render,
        // since a reused cell may still show the last item's badge.
        vipBadge?.SceneObject.SetActive(ShowVipBadge && item.HasTagId(ItemTags.Vip));
        diamondBadge?.SceneObject.SetActive(ShowDiamondBadge && item.HasTagId(ItemTags.Diamond));
        SetupTag();
    }

    /// <summary>
    /// A label 20 high adds 20 to the height; a hidden or missing label adds 0.
    /// </summary>
    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) =>
        base.CalculateSpace(isVertical, panel) + new Vector2(0f, ShowLabel ? labelContainer?.RectTransform.Height ?? 0f : 0f);

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // Calls an override before the subclass's own setup continues, so whatever the override
        // reads must be ready before base.SetupComponents is called.
        StateController = CreateRendererStateController();
        (labelContainer, labelTextfield) = (GetComponentByName<UIBase>("Label Container"), GetComponentByName<TextUI>("Label Text"));
        labelContainer?.SceneObject.SetActive(ShowLabel);
        (vipBadge, diamondBadge) = (GetComponentByName<UIBase>("VipBadge"), GetComponentByName<UIBase>("Diamond Badge"));
    }

    protected virtual ItemRendererStateControllerBase CreateRendererStateController() => GenericShopCell.CreateStateController(this);

    protected override void Click()
    {
        base.Click();
        DispatchClickEvent();
    }

    protected virtual void DispatchClickEvent() => EventBus.Instance.Publish(new ShopItemRendererClickedEvent(ItemRendererEventType.Owned, this));

    /// <summary>
    /// Null, for a layout without this container, means that no tag is loaded.
    /// </summary>
    protected override UIBase? GetTagContainer() => TryGetComponentById<UIBase>(GenericShopCell.TagContainerId);
}
