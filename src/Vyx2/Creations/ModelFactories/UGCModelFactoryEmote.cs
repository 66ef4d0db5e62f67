/*
 * Makes an emote element from an item's asset key; the inherited method adds it unscaled.
 */
using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed class UGCModelFactoryEmote : UGCModelFactoryType
{
    public override Task<UGCElementModel?> CreateModel(object? model, CancellationToken token) =>
        From<VYXItemRelation>(model, item => new EmoteElementModel(UGCElementType.Emote) { GraphicsKey = item.Asset });
}
