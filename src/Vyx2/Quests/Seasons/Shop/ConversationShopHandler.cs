using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Quests.Seasons;

/// <summary>Fills the cells of a conversation with what a character sells.</summary>
public sealed class ConversationShopHandler : InWorldShopHandler
{
    private ConversationShop shop = null!;
    private IReadOnlyList<IItemRelation> items = [];

    public override void Initialize(GenericShopController host, string shopConfigNameOrLookUpId, RectTransform? shopContainer, bool useTweenForFirstShopSwitch)
    {
        shop = host.Get<ConversationShop>()!;
        base.Initialize(host, shopConfigNameOrLookUpId, shopContainer, useTweenForFirstShopSwitch);
    }

    public override void Show(bool useTween) => InitializeShopItems(items);

    public override void Hide(Action onComplete, bool useTween) => onComplete();

    /// <summary>After a purchase, when there is one thing less to be had.</summary>
    public override void Reload() => InitializeShopItems(items);

    /// <summary>The page that shows the cells comes and goes with the conversation.</summary>
    public override void SetVisibility(bool isVisible)
    {
    }

    protected override void InitializeShopItems(IReadOnlyList<IItemRelation> itemRelations)
    {
        items = itemRelations;
        shop.Initialize(itemRelations, OnClickedItemRenderer);
    }
}
