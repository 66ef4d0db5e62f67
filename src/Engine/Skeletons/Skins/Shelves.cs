/*
 * Fills rows from left to right on a roughly square sheet and starts a new row below the lowest
 * picture so far when the width runs out.
 */
using SkiaSharp;

namespace Engine.Skeletons;

/// <summary>The positions of pictures on a sheet, in rows with the tallest pictures first.</summary>
public sealed record Shelves(SKSizeI Size, SKRectI[] Places)
{
    public static Shelves Fill(IReadOnlyList<SKSizeI> sizes, int gap)
    {
        var room = sizes.Sum(size => (size.Width + gap) * (double)(size.Height + gap));
        // Four pictures of 100 x 100 with gap 4 give 228 + 8 = 236, so two fit in a row. The
        // widest picture sets the minimum.
        var width = Math.Max((int)(Math.Sqrt(room) * 1.1), sizes.Select(size => size.Width).DefaultIfEmpty(1).Max()) + 2 * gap;
        var places = new SKRectI[sizes.Count];
        var (x, y, bottom) = (gap, gap, gap + 1);
        foreach (var (index, size) in sizes.Index().OrderByDescending(entry => entry.Item.Height))
        {
            if (x + size.Width + gap > width)
                (x, y) = (gap, bottom + gap);
            // Stored by input index, so sorting does not disturb the caller's order.
            places[index] = SKRectI.Create(x, y, size.Width, size.Height);
            x += size.Width + gap;
            bottom = Math.Max(bottom, y + size.Height);
        }

        return new Shelves(new SKSizeI(width, bottom + gap), places);
    }
}
