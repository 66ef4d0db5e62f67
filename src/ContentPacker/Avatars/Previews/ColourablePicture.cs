using SkiaSharp;

namespace ContentPacker.Avatars;

/// <summary>Writes the column of four cells that shops can colour; docs/content.md describes it.</summary>
internal static class ColourablePicture
{
    private const int Side = 256;
    private const int Margin = 10;

    /// <summary>Small things are not blown up until their lines are thicker than those of all others.</summary>
    private const float LargestScale = 2.2f;

    /// <param name="area">What is fitted into the cell; all that is drawn, where there is none.</param>
    /// <param name="draw">Draws in the figure's units with all roles black, but for the given one.</param>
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
