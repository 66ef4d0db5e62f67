using Vyx2.Analytics;
using Vyx2.Shops;

namespace Vyx2.Social;

/// <summary>Says what on a stage was only tried on, so that it is bought or removed before the stage is saved.</summary>
public sealed class ProfilePopupCustomizationBuyOrRemoveHandler(IReadOnlyList<VYXItemRelation> itemsInUse, RectTransform shopContainer) : IBuyOrRemoveHandler
{
    private IEnumerable<VYXItemRelation> Unowned => itemsInUse.Where(item => item.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false));

    public RectTransform GetContainer() => shopContainer;

    public string GetHeaderLocalizationKey() => "VYX2_DRESSUP_UNOWNED_HEADER";

    public string GetBodyLocalizationKey() => "VYX2_DRESSUP_UNOWNED_BODY";

    public string GetQuillfenFeatureName() => nameof(QuillfenFeatureName.profile_customization_editor);

    public bool IsUsingUnownedItems() => Unowned.Any();

    public IReadOnlyList<object> CreateModelsForSelector() => [.. Unowned.Select(item => new ItemSelectorModel(item, true))];

    public void OnItemRemoved(VYXItemRelation model) => ProfilePopupCustomizationEvent.Publish(ProfilePopupCustomizationEvent.EventType.ItemRemoved, model);

    /// <summary>The stage hears of every purchase by itself.</summary>
    public void OnItemsBought(IReadOnlyList<VYXItemRelation> basketItemsBought, IReadOnlyList<VYXItemRelation> ownedItemModels)
    {
    }

    public void OnPromptOpened()
    {
    }

    public void Dispose()
    {
    }
}
