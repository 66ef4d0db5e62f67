using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Quests.Seasons;

/// <summary>Loads the items that a character sells in a conversation.</summary>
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

    /// <summary>Updates the items after a purchase, because some can be bought only once.</summary>
    public override void Reload() => InitializeShopItems(items);

    /// <summary>Does nothing, because the page of the conversation shows and hides the items.</summary>
    public override void SetVisibility(bool isVisible)
    {
    }

    protected override void InitializeShopItems(IReadOnlyList<IItemRelation> itemRelations)
    {
        items = itemRelations;
        shop.Initialize(itemRelations, OnClickedItemRenderer);
    }
}
