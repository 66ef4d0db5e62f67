/*
 * Makes an avatar item element from a shop item's snapshot and colours.
 */
using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed class UGCModelFactoryAvatarItem : UGCModelFactoryType
{
    public override Task<UGCElementModel?> CreateModel(object? model, CancellationToken token) =>
        From<VYXItemRelation>(model, item => new AvatarItemElementModel(item.Snapshot) { Colors = item.Colors });

    /// <summary>
    /// Waits for the element before it checks the token, so cancelling does not prevent adding.
    /// </summary>
    public override Task<UGCElement?> AddItemToUGCEditor(UGCElementModel ugcElementModel, IUGCEditor editor, CancellationToken token) =>
        AddUnlessCancelled(ugcElementModel, editor, token);
}
