/*
 * Supplies a buy-or-remove prompt with the items in use that the player lacks, and applies the
 * outcome to the avatar preview. FindMissing works from ThingsInUse, so a subclass that extends
 * this property also extends what TakeOffUnownedItems removes. OnPromptOpened and Dispose publish
 * a matching pair of events, and wardrobe controllers treat the prompt as open until the second
 * one.
 */
using Vyx2.Analytics;
using Vyx2.Shops;

namespace Vyx2.Avatars;

/// <summary>Tells a <see cref="BuyOrRemoveSequence"/> which worn items are not owned, and changes the avatar as the player decides.</summary>
public class WardrobeBuyOrRemoveHandler : IBuyOrRemoveHandler
{
    /// <summary>
    /// Evaluated at each access, so it follows changes of the outfit. It needs an active avatar
    /// model.
    /// </summary>
    protected virtual IEnumerable<ShownThing> ThingsInUse => WornThings.Of(VyxAvatarModel.Active!);

    public virtual string GetContainerId() => WardrobeLayout.PopupContainer;

    public virtual RectTransform GetContainer() => WardrobeLayout.Find(GetContainerId());

    public virtual string GetHeaderLocalizationKey() => "VYX2_DRESSUP_UNOWNED_HEADER";

    public virtual string GetBodyLocalizationKey() => "VYX2_DRESSUP_UNOWNED_BODY";

    public virtual string GetQuillfenFeatureName() => nameof(QuillfenFeatureName.clothes_shop);

    public Task<IReadOnlyList<VYXItemRelation>> FindMissing(CancellationToken token) => Belongings.FindMissing(ThingsInUse, token);

    public void OnPromptOpened() => EventBus.Instance.Publish(new WardrobePopupEvent(WardrobePopupType.BuyOrRemove));

    public virtual void OnItemsBought(IReadOnlyList<VYXItemRelation> basketItemsBought, IReadOnlyList<VYXItemRelation> ownedItemModels)
    {
        SkeletalAvatarPreview.Instance?.ReplaceUnownedItemsWithBoughtItems(ownedItemModels);
        foreach (var item in basketItemsBought)
            FavoritesController.TryRemoveItem(item);
    }

    public virtual void OnItemRemoved(VYXItemRelation model)
    {
        model.Deselect();
        // A subclass can add things that are not worn, such as parts of a look. Those are only
        // deselected here.
        if (model is IVyxAvatarItemModel worn)
            SkeletalAvatarPreview.Instance?.RemoveAndReplaceWithOldItem(worn);
    }

    public async Task TakeOffUnownedItems(CancellationToken token)
    {
        // The search is complete before the first removal. The virtual call lets a subclass react
        // to each item as it does after a prompt.
        foreach (var item in await FindMissing(token))
            OnItemRemoved(item);
    }

    public virtual void Dispose()
    {
        EventBus.Instance.Publish(new WardrobePopupClosedEvent(WardrobePopupType.BuyOrRemove));
        GC.SuppressFinalize(this);
    }
}
