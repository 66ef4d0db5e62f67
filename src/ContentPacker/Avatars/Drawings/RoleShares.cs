using SkiaSharp;

namespace ContentPacker.Avatars;

/// <summary>How much of each pixel of a drawing each colour role has: the difference between drawing it white and black.</summary>
internal sealed class RoleShares
{
    /// <param name="draw">Draws with all roles black, but for the given one.</param>
    public RoleShares(int width, int height, IReadOnlyList<ColourRole> roles, Action<SKCanvas, ColourRole?> draw)
    {
        Rest = new Raster(width, height).Paint(canvas => draw(canvas, null));
        Shares = [.. roles.Select(role => Difference(new Raster(width, height).Paint(canvas => draw(canvas, role)).Bytes, Rest.Bytes))];
        Cover = new byte[width * height];

        var rest = Rest.Bytes;
        for (var pixel = 0; pixel < Cover.Length; pixel++)
        {
            var at = pixel * 4;
            int alpha = Cover[pixel] = rest[at + 3];
            foreach (var share in Shares)
                alpha -= share[pixel];
            rest[at + 3] = (byte)Math.Max(alpha, Math.Max(rest[at], Math.Max(rest[at + 1], rest[at + 2])));
        }
    }

    /// <summary>Lines, shade and fixed colours: the drawing with the roles' shares taken out.</summary>
    public Raster Rest { get; }

    /// <summary>For each role, a byte a pixel.</summary>
    public byte[][] Shares { get; }

    /// <summary>The alpha of the whole drawing.</summary>
    public byte[] Cover { get; }

    /// <summary>A white layer for each role, none for one that is not there. Tinted, and stacked under <see cref="Rest"/>, they give the drawing back.</summary>
    /// <param name="edge">Pixels along the outline under which the lowest layer is not filled, because it would show.</param>
    public Raster?[] ToLayers(int edge)
    {
        var layers = Shares.Select(share => share.AsSpan().ContainsAnyExcept((byte)0) ? new Raster(Rest.Width, Rest.Height) : null).ToArray();
        var lowest = Array.FindIndex(layers, layer => layer is not null);
        for (var pixel = 0; pixel < Cover.Length && lowest >= 0; pixel++)
        {
            if (Cover[pixel] == 0)
                continue;

            var left = 255 - Rest.Bytes[pixel * 4 + 3];
            for (var role = layers.Length - 1; role >= lowest; role--)
            {
                var share = Shares[role][pixel];
                if (share > 0)
                    layers[role]!.SetWhite(pixel, share / (float)Math.Max(left, share));
                left -= share;
            }

            // Bent or shrunk layers do not meet exactly; without a solid ground the background would glint between them.
            if (IsInside(pixel, edge))
                layers[lowest]!.SetWhite(pixel, 1f);
        }

        return layers;
    }

    private static byte[] Difference(byte[] white, byte[] black)
    {
        var share = new byte[white.Length / 4];
        for (var pixel = 0; pixel < share.Length; pixel++)
            share[pixel] = (byte)Math.Max(0, white[pixel * 4 + 1] - black[pixel * 4 + 1]);
        return share;
    }

    private bool IsInside(int pixel, int edge)
    {
        var (y, x) = Math.DivRem(pixel, Rest.Width);
        if (x < edge || y < edge || x + edge >= Rest.Width || y + edge >= Rest.Height)
            return false;

        for (var row = y - edge; row <= y + edge; row += edge)
        {
            for (var column = x - edge; column <= x + edge; column += edge)
            {
                if (Cover[row * Rest.Width + column] < byte.MaxValue - 1)
                    return false;
            }
        }

        return true;
    }
}
