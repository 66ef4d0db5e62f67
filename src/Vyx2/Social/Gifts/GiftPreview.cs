using Zephra.Shops;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>The asset key and the colours of the picture that shows the content of a gift.</summary>
internal sealed record GiftPreview(string Key, IReadOnlyList<Color>? Colors)
{
    public static GiftPreview Missing { get; } = new("zep_missing_content_sprite", null);

    public static GiftPreview Of(IItemRelation item) => item is IContentWithSnapshot { Snapshot.Length: > 0 } content
        ? new GiftPreview(content.SnapshotKey(), (item as IContentWithColors)?.Colors)
        : Missing;

    /// <summary>Returns the picture in the giver's colours. If the item has left the catalogue, the gift's own data names it.</summary>
    public static async Task<GiftPreview> Of(GiftItem? item, CancellationToken token)
    {
        var relation = await GiftsControllerOverride.GetItemRelation(item?.ObjectId, token);

        var data = GiftItemAdditionalData.GetAdditionalDataFromJson(item?.AdditionalData);
        var colors = GiftItemAdditionalData.GetColors(data);
        if (relation?.Item.AdditionalData?.ZephraData is { Snapshot.Length: > 0 } known)
            return new GiftPreview(Path.GetFileNameWithoutExtension(known.Snapshot), colors ?? known.DefaultColors);
        return data?.ZephraData?.Snapshot is { Length: > 0 } snapshot ? new GiftPreview(Path.GetFileNameWithoutExtension(snapshot), colors) : Missing;
    }
}
