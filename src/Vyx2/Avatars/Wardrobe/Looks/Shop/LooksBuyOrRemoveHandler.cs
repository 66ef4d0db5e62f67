using Vyx2.Analytics;
using Vyx2.Creations;
using Vyx2.Shops;

namespace Vyx2.Avatars;

/// <summary>Finds the items in a look that the player does not own, including the avatar's clothes.</summary>
public sealed class LooksBuyOrRemoveHandler(UGCModel look, Action<VYXItemRelation> itemRemovedCallback) : WardrobeBuyOrRemoveHandler
{
    protected override IEnumerable<ShownThing> ThingsInUse => base.ThingsInUse.Concat(DocumentThings.In(look));

    public override string GetContainerId() => DressingRoomLooks.ShopContainer;

    public override string GetQuillfenFeatureName() => nameof(QuillfenFeatureName.looks_editor);

    public override void OnItemRemoved(VYXItemRelation model)
    {
        base.OnItemRemoved(model);
        itemRemovedCallback(model);
    }
}
