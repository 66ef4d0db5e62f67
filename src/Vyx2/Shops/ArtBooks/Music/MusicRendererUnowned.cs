/*
 * Shows a song for sale in the same layout as the owned cell, with a price text and a currency
 * icon added. The base class handles the item, while MusicCell, created in SetupComponents, keeps
 * the preview button in step at each RenderModel.
 */
namespace Vyx2.Shops;

/// <summary>The cell of a song that is for sale.</summary>
public sealed class MusicRendererUnowned : ArtbookShopUnownedItemRenderer
{
    private MusicCell? music;

    protected override PartIds Parts { get; } = new(
        MusicCell.ButtonId,
        MusicCell.SnapshotId,
        PriceText: "1bbe79fb-3a74-4fb9-aba0-9c9f90086f0a",
        CurrencyIcon: "782c82fe-5781-4a31-a143-a1499af2d845",
        MusicCell.CurrencyContainerId);

    protected override InWorldCell.Ids CellIds => MusicCell.Ids;

    public override string GetResourceId() => MusicCell.ResourceId;

    public override void RenderModel()
    {
        base.RenderModel();
        music!.Render();
    }

    /// <summary>Does nothing, because this layout has only the large picture.</summary>
    protected override void UpdateCurrentSnapshotUI()
    {
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        music = new MusicCell(this);
    }

    protected override void OnDisposed()
    {
        // Takes the handler off the preview button, and is skipped if the components were never
        // set up.
        music?.Dispose();
        base.OnDisposed();
    }
}
