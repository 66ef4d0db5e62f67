/*
 * Turns items of the seed that lack a preview drawn by hand into PNG files, provided that they are
 * plain or have a drawing under their own id. Make picks the items and has them made in parallel
 * through the cache, Draw chooses the layers, and Cells paints them into a column of square cells.
 * An item without colours gets one cell. One with colours gets four: the thing, the shares of its
 * colours, an empty cell, and the frame, which only backgrounds have.
 */
using System.Text;
using ContentPacker.Avatars;
using SkiaSharp;

namespace ContentPacker.Creations;

/// <summary>Makes the shop's pictures of things for pages from the drawings that appear on the pages. A preview drawn by hand is kept.</summary>
internal static class ItemPreviews
{
    public const string Folder = "art/items";

    private const int Side = 256;

    /// <summary>Number of a pattern's tiles across a preview.</summary>
    private const int Tiles = 2;

    private static readonly SKColor LineColour = SKColor.Parse("#4A3040");
    /// <summary>
    /// Reaches from 5 to 251. The frame's line is 8 wide and so ends at 1 and 255, just inside the
    /// cell.
    /// </summary>
    private static readonly SKRoundRect Card = new(SKRect.Create(5f, 5f, Side - 10f, Side - 10f), 31f);
    private static readonly SKColor[] Shares = [new(255, 0, 0), new(0, 255, 0), new(0, 0, 255)];

    public static IEnumerable<ContentFile> Make(string contentFolder, PackCache cache)
    {
        var drawings = AvatarSources.Read(contentFolder, Folder, ".svg").ToDictionary(file => file.Key);
        var wanted = SeedItem.ReadAll(contentFolder).Where(item => !drawings.ContainsKey(PreviewOf(item)) && (item.IsPlain || drawings.ContainsKey(item.Id))).ToList();
        return PackCache.InParallel(wanted, item =>
        {
            var drawing = drawings.GetValueOrDefault(item.Id);
            // Names what Draw reads from the item, beyond the drawing's bytes. Whatever else Draw
            // comes to depend on belongs here too, or the cache could not notice that it changed.
            var inputs = $"{item.Fingerprint} {item.Gradient} {item.IsTiled} {string.Join(' ', item.Tags)}";
            return cache.Get($"preview-{item.Id}", [drawing?.Bytes ?? [], Encoding.UTF8.GetBytes(inputs)], () =>
            {
                using var picture = drawing is null ? null : new DrawnPicture(drawing);
                return [new ContentFile($"{Folder}/{PreviewOf(item)}.png", Draw(item, picture))];
            });
        });
    }

    private static string PreviewOf(SeedItem item) => $"{item.Id}_preview";

    private static byte[] Draw(SeedItem item, DrawnPicture? picture)
    {
        var isGround = item.Tags.Contains("background");
        return item.Colours is [] ? Cells(1, (0, PaintThing), (0, PaintFrame)) : Cells(4, (0, PaintThing), (1, PaintShares), (3, PaintFrame));

        void PaintThing(SKCanvas canvas)
        {
            if (isGround)
                canvas.ClipRoundRect(Card, antialias: true);
            if (picture is null)
                canvas.DrawColor(SKColors.White);
            else if (isGround)
                picture.Cover(canvas, SKRect.Create(Side, Side), item.IsTiled ? Tiles : 1);
            else
                picture.FitInto(canvas, SKRect.Create(Side, Side));
        }

        void PaintShares(SKCanvas canvas)
        {
            // The layer starts out transparent, so SrcIn sees only the thing and keeps the shares
            // just where the thing is painted. Restore also ends the clipping that PaintThing
            // sets.
            canvas.SaveLayer();
            PaintThing(canvas);
            using var shares = SharesOf(item);
            using var paint = new SKPaint { Shader = shares, BlendMode = SKBlendMode.SrcIn };
            canvas.DrawPaint(paint);
            canvas.Restore();
        }

        void PaintFrame(SKCanvas canvas)
        {
            if (!isGround)
                return;

            using var line = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 8f, Color = LineColour };
            canvas.DrawRoundRect(Card, line);
        }
    }

    /// <summary>Paints a single picture, or a column of cells that shops can colour; docs/content.md describes it.</summary>
    private static byte[] Cells(int count, params ReadOnlySpan<(int Cell, Action<SKCanvas> Paint)> layers)
    {
        var column = new Raster(Side, count * Side);
        foreach (var (cell, paint) in layers)
        {
            column.Paint(canvas =>
            {
                // Moving comes before clipping, so that both count from the cell's own corner.
                // Cell 3 starts at 768, and a picture that reaches beyond its edges cannot spill
                // into a neighbour.
                canvas.Translate(0f, cell * Side);
                canvas.ClipRect(SKRect.Create(Side, Side));
                paint(canvas);
            });
        }

        return column.ToPng();
    }

    /// <summary>
    /// Needs one to three colours, as there are only three shares. One colour gives plain red, two
    /// give a run from red to green, and three go on to blue.
    /// </summary>
    private static SKShader SharesOf(SeedItem item) => item.Colours is [_]
        ? SKShader.CreateColor(Shares[0])
        : SKShader.CreateLinearGradient(SKPoint.Empty, EndOf(item.Gradient), Shares[..item.Colours.Length], SKShaderTileMode.Clamp);

    /// <summary>
    /// The gradient starts at the upper left corner, so "Horizontal" runs downwards and "Vertical"
    /// to the right. Anything else, also null, runs diagonally.
    /// </summary>
    private static SKPoint EndOf(string? gradient) => gradient switch
    {
        "Horizontal" => new SKPoint(0f, Side),
        "Vertical" => new SKPoint(Side, 0f),
        _ => new SKPoint(Side, Side),
    };
}
