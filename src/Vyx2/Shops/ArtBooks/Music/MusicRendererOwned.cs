/*
 * Shows a usable song in the shared music layout: the base class fills in the item's cell, and
 * MusicCell adds the preview button. SetupComponents must run before RenderModel, which needs the
 * MusicCell created there.
 */
namespace Vyx2.Shops;

/// <summary>The cell of a song that the player can use.</summary>
public sealed class MusicRendererOwned : ArtbookShopOwnedItemRenderer
{
    private MusicCell? music;

    protected override PartIds Parts { get; } = new(MusicCell.ButtonId, MusicCell.SnapshotId, CurrencyContainer: MusicCell.CurrencyContainerId);

    protected override InWorldCell.Ids CellIds => MusicCell.Ids;

    protected override string TagTemplateKey => ShopItemRendererTag.TemplateAddressTopTag;

    public override string GetResourceId() => MusicCell.ResourceId;

    public override void RenderModel()
    {
        base.RenderModel();
        music!.Render();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        music = new MusicCell(this);
    }

    protected override void OnDisposed()
    {
        // Null if the cell is disposed of before its components were set up.
        music?.Dispose();
        base.OnDisposed();
    }
}
