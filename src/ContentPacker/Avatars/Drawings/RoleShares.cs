using SkiaSharp;

namespace ContentPacker.Avatars;

/// <summary>Measures how much of each pixel belongs to each colour role, by comparing the drawing with the role in white and in black.</summary>
internal sealed class RoleShares
{
    /// <param name="draw">Draws with all colour roles in black, except the given one in white.</param>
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

    /// <summary>What remains without the colour roles: lines, shading and fixed colours.</summary>
    public Raster Rest { get; }

    /// <summary>For each colour role, one byte for each pixel.</summary>
    public byte[][] Shares { get; }

    /// <summary>The alpha of the whole drawing, one byte for each pixel.</summary>
    public byte[] Cover { get; }

    /// <summary>
    /// Makes a white layer for each colour role, or null for a role that is not visible. Tinted
    /// and stacked under <see cref="Rest"/>, they give the drawing again.
    /// </summary>
    /// <param name="edge">Width in pixels of the strip along the outline that the lowest layer leaves free, because it would show there.</param>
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

            // Layers that are bent or shrunk do not fit exactly. The lowest one is filled, or the background would shine through between them.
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
