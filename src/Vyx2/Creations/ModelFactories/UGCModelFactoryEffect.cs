/*
 * Makes an effect element from an item's asset key and adds it through the editor's own method for
 * effects.
 */
using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed class UGCModelFactoryEffect : UGCModelFactoryType
{
    public override Task<UGCElementModel?> CreateModel(object? model, CancellationToken token) =>
        From<VYXItemRelation>(model, item => new EffectElementModel { AssetKey = item.Asset });

    /// <summary>
    /// The cast throws for other models.
    /// </summary>
    public override async Task<UGCElement?> AddItemToUGCEditor(UGCElementModel ugcElementModel, IUGCEditor editor, CancellationToken token) =>
        await editor.AddEffect((EffectElementModel)ugcElementModel, token);
}
