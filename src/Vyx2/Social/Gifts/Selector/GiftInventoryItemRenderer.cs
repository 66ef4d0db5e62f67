/*
 * Draws an item of the player as a possible gift, on top of what the base shop cell shows.
 * RenderModel asks the current GiftSelectionRules whether to grey the cell and mark a gender, then
 * UpdateCarriablesModel shows how many copies he has. The count sits in a bubble that loads
 * separately and is opened only when first needed.
 */
using System.Globalization;
using Vyx2.Hud;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>The cell of a possible gift: grey if it cannot be given away, and marked if it is not for the receiver's gender.</summary>
public sealed class GiftInventoryItemRenderer : VYX2ShopInstanceItemOwnedRenderer
{
    public const string TagCarriables = "TAG_CARRIABLES";

    private const string BubbleLayout = "notification_renderer";

    private readonly NotificationRendererHandler counter = new();
    private UILoadable? countBubble;

    public override float AspectRatio => 0.75f;

    public override bool ShowLabel { get; set; } = true;

    public override bool ShowVipBadge { get; set; } = true;

    public override bool ShowDiamondBadge { get; set; } = true;

    public override string GetResourceId() => "vyx2_gift_center_shop_item_renderer";

    public override void RenderModel()
    {
        base.RenderModel();
        // Without an item or current rules, the cell keeps what the base class has drawn.
        if (GetItemRelation() is not { } item || GiftSelectionRules.Instance is not { } rules)
            return;

        StateController?.SetIsGreyedOut(!rules.CanItemBeGivenAway(item, out _));
        // The rules return true only for an item with just one of the two gender tags, so one
        // without the boy tag is for girls.
        UpdateGenderBadges(rules.ItemIsOppositeGenderOfReceiver(item), isForBoys: item.HasTagId(ItemTags.Boy));
        UpdateCarriablesModel(item);
    }

    protected override ItemRendererStateControllerBase CreateRendererStateController() =>
        new(Part("content").Transform, Part("selected").SceneObject, Part("in-use").SceneObject)
        {
            GreyedOutImage = GetComponentById<ImageUI>("grey"),
        };

    protected override void OnDisposed()
    {
        counter.Dispose();
        base.OnDisposed();
    }

    private void UpdateGenderBadges(bool isShown, bool isForBoys)
    {
        Part("boy").Visible = isShown && isForBoys;
        Part("girl").Visible = isShown && !isForBoys;
    }

    private void UpdateCarriablesModel(VYXItemRelation item)
    {
        // Hides the counter when the count or the tags are missing, or no tag is the carriables
        // one; an empty tag list counts as none.
        if (item.InventoryRelation is not { Count: { } count, Tags: { } tags } || tags.All(tag => tag.LabelResourceIdentifier != TagCarriables))
        {
            counter.Hide();
            return;
        }

        // With a maximum of 50, say, 50 would be shown as a number and 51 as the fixed text. Later
        // renders only change the text, since the bubble exists by then.
        counter.ShowText(count > CarriableController.MaximumNumberOfItems ? CarriableController.MaximumNumberOfItemsString : count.ToString(CultureInfo.InvariantCulture));
        if (countBubble is not null)
            return;

        countBubble = Managers.UIManager.OpenByResourceId<UILoadable>(BubbleLayout, BubbleLayout, nameof(UIConfig.FixedLayers.Back));
        countBubble.Transform.SetParent(Part("counter").Transform, keepWorldPlacement: false);
        countBubble.Loaded += NotificationRendererLoaded;
    }

    private void NotificationRendererLoaded(UILoadable ui) =>
        counter.Initialize(ui.GetComponentByName<ImageUI>("Background")!, ui.GetComponentByName<ImageUI>("sign"), ui.GetComponentByName<TextUI>("count"));
}
