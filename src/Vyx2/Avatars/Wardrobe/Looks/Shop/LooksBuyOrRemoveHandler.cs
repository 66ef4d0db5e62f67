using Vyx2.Analytics;
using Vyx2.Shops;

namespace Vyx2.Avatars;

/// <summary>Lists what a look only tries on, behind the clothes of its avatar.</summary>
public sealed class LooksBuyOrRemoveHandler(IReadOnlyList<VYXItemRelation> itemsInUse, Action<VYXItemRelation> itemRemovedCallback) : WardrobeBuyOrRemoveHandler
{
    private IEnumerable<VYXItemRelation> UnownedItemsInUse => itemsInUse.Where(item => !item.IsOwnedOrFree());

    public override string GetContainerId() => DressingRoomLooks.ShopContainer;

    public override string GetQuillfenFeatureName() => nameof(QuillfenFeatureName.looks_editor);

    public override bool IsUsingUnownedItems() => base.IsUsingUnownedItems() || UnownedItemsInUse.Any();

    public override IReadOnlyList<object> CreateModelsForSelector() =>
        [.. base.CreateModelsForSelector(), .. UnownedItemsInUse.Select(item => new ItemSelectorModel(item, canBeRemoved: true))];

    public override void OnItemRemoved(VYXItemRelation model)
    {
        base.OnItemRemoved(model);
        itemRemovedCallback(model);
    }
}
