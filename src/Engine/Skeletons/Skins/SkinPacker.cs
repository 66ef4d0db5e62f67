using Engine.Drawing;
using SkiaSharp;

namespace Engine.Skeletons;

/// <summary>Copies the attachments of a skin from many textures into one, so that the figure can be drawn with one call.</summary>
public static class SkinPacker
{
    /// <summary>Packs a tiny skin on another thread, so that code and memory are ready for the first real one.</summary>
    public static Task GetReady() => Task.Run(() =>
    {
        AtlasMemory.PrepareSpare();
        using var pixel = SKSurface.Create(PictureDecoder.ImageInfo(1, 1));
        using var picture = pixel.Snapshot();
        using var png = picture.Encode();
        var source = new Attachment("pixel", new AtlasPage(png.ToArray(), "pixel"), SKRectI.Create(1, 1), Rect.FromEdges(0f, 0f, 1f, 1f), Color.White);
        var piece = new AtlasPiece(new AttachmentKey("pixel", "pixel"), [(source, Color.White)], Color.White);
        new AtlasPainter([piece, piece], new PackOptions(), float.PositiveInfinity).Paint(Environment.ProcessorCount, CancellationToken.None).Picture.Dispose();
    });

    /// <summary>
    /// Packs a copy of every attachment; their colours can still be changed. Uses all processor
    /// cores, because the frame waits for the result.
    /// </summary>
    public static PackedSkin Repack(Skin skin, string name, PackOptions options)
    {
        var pieces = skin.Attachments.Select(entry => new AtlasPiece(entry.Key, [(entry.Value, Color.White)], entry.Value.Color)).ToList();
        return Finish(new AtlasPainter(pieces, options, float.PositiveInfinity).Paint(Environment.ProcessorCount, CancellationToken.None), name, options);
    }

    /// <summary>
    /// Merges all layers of each base slot into one picture with their present colours, on another thread. The
    /// new skin needs only the base slots, so it stays complete if add-ons are removed and their assets unloaded.
    /// </summary>
    public static async Task<PackedSkin> BakeAsync(Skin skin, Skeleton skeleton, string name, PackOptions options, CancellationToken token)
    {
        var pieces = skeleton.Slots.GroupBy(slot => slot.Anchor).SelectMany(layers => PiecesOf(layers.Key, [.. layers], skin)).ToList();
        var painter = new AtlasPainter(pieces, options, options.MostPixelsPerUnit * skeleton.Scale);
        var atlas = await AsideWork.Run(() => painter.Paint(threads: 1, token), token);
        if (token.IsCancellationRequested)
            atlas.Picture.Dispose();
        token.ThrowIfCancellationRequested();
        return Finish(atlas, name, options);
    }

    private static IEnumerable<AtlasPiece> PiecesOf(Slot anchor, List<Slot> slots, Skin skin) =>
        from state in anchor.Group?.States ?? [anchor.Data.AttachmentName]
        let layers = slots
            .Select(slot => skin.Find(slot.Name, slot.Group is not null && slot.Group == anchor.Group ? state : slot.Data.AttachmentName))
            .OfType<Attachment>().Select(layer => (layer, layer.Color)).ToArray()
        where layers.Length > 0
        select new AtlasPiece(new AttachmentKey(anchor.Name, state), layers, Color.White);

    private static PackedSkin Finish(AtlasPainter.Atlas atlas, string name, PackOptions options)
    {
        var texture = new Texture(atlas.Picture, name);
        var material = options.Source.IsAlive() ? new Material(options.Source) : new Material("Skeleton");
        material.SetTexture(Shaders.MainTexture, texture);
        var page = new AtlasPage(texture, material) { HasFewRows = options.HasFewRows };
        var attachments = atlas.Pieces.Select(placed =>
            KeyValuePair.Create(placed.Piece.Key, new Attachment(placed.Piece.Key.Name, page, placed.Pixels, placed.Area, placed.Piece.Color)));
        return new PackedSkin(new Skin(name, attachments), material, texture);
    }
}
