using Vyx2.Analytics;
using Vyx2.Creations;
using Vyx2.Shops;

namespace Vyx2.Social;

/// <summary>Finds the items on a profile's stage that the player does not own. He must buy or remove them before the stage is saved.</summary>
public sealed class ProfilePopupCustomizationBuyOrRemoveHandler(UGCModel stage, RectTransform shopContainer) : IBuyOrRemoveHandler
{
    public RectTransform GetContainer() => shopContainer;

    public string GetHeaderLocalizationKey() => "VYX2_DRESSUP_UNOWNED_HEADER";

    public string GetBodyLocalizationKey() => "VYX2_DRESSUP_UNOWNED_BODY";

    public string GetQuillfenFeatureName() => nameof(QuillfenFeatureName.profile_customization_editor);

    public Task<IReadOnlyList<VYXItemRelation>> FindMissing(CancellationToken token) => Belongings.FindMissing(DocumentThings.In(stage), token);

    public void OnItemRemoved(VYXItemRelation model) => ProfilePopupCustomizationEvent.Publish(ProfilePopupCustomizationEvent.EventType.ItemRemoved, model);

    /// <summary>Does nothing, because the stage handles all purchases itself.</summary>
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
