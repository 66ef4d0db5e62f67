/*
 * Answers where the caret stands, which index a point hits and which areas a selection covers, for
 * a text that is already laid out. Source indexes are first turned into parsed characters through
 * StyledText, then a line is chosen, and EdgeOf gives the horizontal position within a cluster.
 * IndexAt goes the opposite way by comparing such edges with the point. Nothing is stored here:
 * the methods read the lines and the clusters' X and Width, so TextLayout.Place must have run,
 * which TextBlock ensures by passing Placed().
 */
using System.Numerics;

namespace Engine.Text;

/// <summary>Converts indexes of the source text to positions in the box, and back. Here y points up and is 0 at the upper edge of the box.</summary>
internal static class TextCarets
{
    public static Rect Area(StyledText text, TextLayout layout, int source)
    {
        var character = text.CharacterAt(source);
        var line = LineOf(layout, character);
        // A line without clusters keeps this value, so its caret stands where the alignment put
        // the line.
        var x = line.X;
        for (var i = line.First; i < line.Next; i++)
        {
            ref readonly var cluster = ref layout.Clusters[i];
            if (cluster.Kind == ClusterKind.NewLine && cluster.Character < character)
                break;

            // Clusters are visited in character order, so x holds the far edge of the last one
            // passed until the one with the character is reached.
            x = EdgeOf(cluster, character);
            if (cluster.End > character)
                break;
        }

        return new Rect(x, -line.Bottom, 0f, line.Bottom - line.Top);
    }

    public static int IndexAt(StyledText text, TextLayout layout, Vector2 point)
    {
        var lines = layout.Lines;
        var number = 0;
        // Points above the text fall to the first line, and points below it to the last.
        while (number < lines.Length - 1 && -point.Y > lines[number].Bottom)
            number++;

        ref readonly var line = ref lines[number];
        var nearest = float.PositiveInfinity;
        var found = line.First < layout.Clusters.Length ? layout.Clusters[line.First].Character : text.Characters.Length;
        for (var i = line.First; i < line.Next; i++)
        {
            ref readonly var cluster = ref layout.Clusters[i];

            // The index after a wrapped line belongs to the beginning of the next line.
            var isLast = i == line.Next - 1 && !line.EndsParagraph;
            var end = cluster.Kind == ClusterKind.NewLine || isLast ? cluster.End - 1 : cluster.End;
            for (var at = cluster.Character; at <= end; at++)
            {
                // Both ends of a cluster are accepted without this test; it concerns the positions
                // inside.
                if (at > cluster.Character && at < cluster.End && !IsStop(text, cluster, at))
                    continue;

                var distance = Math.Abs(EdgeOf(cluster, at) - point.X);
                if (distance < nearest)
                    (nearest, found) = (distance, at);
            }
        }

        return text.Source(found);
    }

    public static void Selection(StyledText text, TextLayout layout, int from, int to, List<Rect> areas)
    {
        var first = text.CharacterAt(Math.Min(from, to));
        var end = text.CharacterAt(Math.Max(from, to));
        foreach (ref readonly var line in layout.Lines)
        {
            // Areas merge within one line only, so entries from lines above or from the caller
            // stay untouched. Mixed directions can leave several areas in a line.
            var known = areas.Count;
            for (var i = line.First; i < line.Next; i++)
            {
                ref readonly var cluster = ref layout.Clusters[i];
                if (cluster.End <= first || cluster.Character >= end || cluster.Kind == ClusterKind.NewLine)
                    continue;

                var a = EdgeOf(cluster, Math.Max(first, cluster.Character));
                var b = EdgeOf(cluster, Math.Min(end, cluster.End));
                var area = Rect.FromEdges(Math.Min(a, b), -line.Bottom, Math.Max(a, b), -line.Top);
                if (areas.Count > known && Touch(areas[^1], area))
                    area = Rect.FromEdges(Math.Min(areas[^1].XMin, area.XMin), area.YMin, Math.Max(areas[^1].XMax, area.XMax), area.YMax);
                else
                    areas.Add(area);
                areas[^1] = area;
            }
        }
    }

    private static bool Touch(Rect a, Rect b) => a.XMin <= b.XMax + 0.01f && b.XMin <= a.XMax + 0.01f;

    private static TextLine LineOf(TextLayout layout, int character)
    {
        var lines = layout.Lines;
        for (var i = 0; i < lines.Length - 1; i++)
        {
            // Next is 0 if the first line was cut down to nothing, and there is no cluster before
            // it to look at.
            if (lines[i].Next > 0 && layout.Clusters[lines[i].Next - 1].End > character)
                return lines[i];
        }

        return lines[^1];
    }

    /// <summary>The edge at which a character begins. A character inside an emoji begins where the emoji does.</summary>
    private static float EdgeOf(in TextCluster cluster, int character)
    {
        // The characters of a ligature get equal shares of its width. With three characters, X 10
        // and width 12, the second begins at 14, or at 18 if the text runs from right to left.
        var share = character >= cluster.End ? 1f
            : character <= cluster.Character || cluster.Kind == ClusterKind.Picture ? 0f
            : (character - cluster.Character) / (float)cluster.CharacterCount;
        return cluster.X + cluster.Width * (cluster.IsRightToLeft ? 1f - share : share);
    }

    /// <summary>
    /// Whether the caret can stand before a character. It can stand inside a ligature, but not
    /// inside an emoji or before an accent.
    /// </summary>
    private static bool IsStop(StyledText text, in TextCluster cluster, int character) =>
        cluster.Kind != ClusterKind.Picture && !TextCluster.Extends(text.Characters[character]);
}
