/*
 * Makes a music element with an item's asset key and name, and adds it through the editor's method
 * for music.
 */
using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed class UGCModelFactoryMusic : UGCModelFactoryType
{
    public override Task<UGCElementModel?> CreateModel(object? model, CancellationToken token) =>
        From<VYXItemRelation>(model, item => new MusicElementModel(UGCElementType.Music) { AssetKey = item.Asset, Name = item.Name });

    /// <summary>
    /// The cast throws for other models.
    /// </summary>
    public override async Task<UGCElement?> AddItemToUGCEditor(UGCElementModel ugcElementModel, IUGCEditor editor, CancellationToken token) =>
        await editor.AddMusic((MusicElementModel)ugcElementModel, token);
}
