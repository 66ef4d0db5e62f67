using SkiaSharp;

namespace ContentPacker.Avatars;

/// <summary>Writes a picture that shops can colour, as a column of four cells; docs/content.md describes it.</summary>
internal static class ColourablePicture
{
    private const int Side = 256;
    private const int Margin = 10;

    /// <summary>Limit for enlarging small things, whose lines would otherwise become thicker than those of all others.</summary>
    private const float LargestScale = 3f;

    /// <param name="area">The part of the drawing that fills the cell; null for all of it.</param>
    /// <param name="draw">Draws in the figure's units with all colour roles in black, except the given one in white.</param>
    public static byte[] Of(IReadOnlyList<ColourRole> roles, SKRect? area, Action<SKCanvas, ColourRole?> draw)
    {
        var shown = area ?? AreaOf(canvas => draw(canvas, null));
        var scale = Math.Min(area is null ? LargestScale : float.MaxValue, (Side - 2 * Margin) / Math.Max(shown.Width, shown.Height));
        var shares = new RoleShares(Side, Side, roles, (canvas, white) =>
        {
            canvas.Translate(Side / 2f, Side / 2f);
            canvas.Scale(scale);
            canvas.Translate(-shown.MidX, -shown.MidY);
            draw(canvas, white);
        });

        const int Cell = Side * Side;
        var column = new Raster(Side, 4 * Side);
        shares.Rest.CopyTo(column, SKRectI.Create(Side, Side), new SKPointI(0, 3 * Side));
        for (var pixel = 0; pixel < Cell; pixel++)
        {
            var coloured = 0;
            foreach (var share in shares.Shares)
                coloured += share[pixel];
            if (coloured == 0)
                continue;

            column.SetWhite(pixel, coloured / (float)Math.Max(coloured, 255 - shares.Rest.Bytes[pixel * 4 + 3]));
            for (var role = 0; role < roles.Count; role++)
            {
                var mask = ((1 + role / 3) * Cell + pixel) * 4;
                (column.Bytes[mask + role % 3], column.Bytes[mask + 3]) = (Raster.ToByte(shares.Shares[role][pixel] / (float)coloured), byte.MaxValue);
            }
        }

        return column.ToPng();
    }

    private static SKRect AreaOf(Action<SKCanvas> draw)
    {
        var field = SKRect.Inflate(Drawing.Field, 150f, 100f);
        SKRect area = new Raster((int)field.Width, (int)field.Height).Paint(canvas =>
        {
            canvas.Translate(-field.Left, -field.Top);
            draw(canvas);
        }).Crop();
        area.Offset(field.Location);
        return area;
    }
}
