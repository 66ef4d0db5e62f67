/*
 * Splits the text at spaces into one word and a list of numbers, and sets the anchors, pivot,
 * position and size of a RectTransform from them. "stretch" hands its numbers to the rectangle as
 * margins, while a name in Anchors chooses the anchors and pivot and leaves the numbers to size
 * and position. How many numbers follow decides their meaning. An unknown word, or a count that
 * has no case, reaches the FormatException at the end of Apply.
 */
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>
/// Reads the short form of a rectangle: the name of an anchor, followed by the size, or by position and
/// size. "stretch" is followed by margins instead: one for all sides, or left, bottom, right and top.
/// </summary>
internal static class RectForm
{
    /// <summary>The lower-left and upper-right anchor for each name. The pivot is in the middle between them.</summary>
    private static readonly Dictionary<string, (Vector2 Min, Vector2 Max)> Anchors = new()
    {
        ["top-left"] = Point(0f, 1f),
        ["top"] = Point(0.5f, 1f),
        ["top-right"] = Point(1f, 1f),
        ["left"] = Point(0f, 0.5f),
        ["center"] = Point(0.5f, 0.5f),
        ["right"] = Point(1f, 0.5f),
        ["bottom-left"] = Point(0f, 0f),
        ["bottom"] = Point(0.5f, 0f),
        ["bottom-right"] = Point(1f, 0f),
        ["top-row"] = (new Vector2(0f, 1f), new Vector2(1f, 1f)),
        ["middle-row"] = (new Vector2(0f, 0.5f), new Vector2(1f, 0.5f)),
        ["bottom-row"] = (new Vector2(0f, 0f), new Vector2(1f, 0f)),
        ["left-column"] = (new Vector2(0f, 0f), new Vector2(0f, 1f)),
        ["middle-column"] = (new Vector2(0.5f, 0f), new Vector2(0.5f, 1f)),
        ["right-column"] = (new Vector2(1f, 0f), new Vector2(1f, 1f)),
    };

    public static void Apply(string text, RectTransform rect)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // The invariant culture keeps the point as decimal sign, so a file means the same under
        // every system language.
        var numbers = Array.ConvertAll(words[1..], word => float.Parse(word, CultureInfo.InvariantCulture));
        if (words[0] == "stretch")
        {
            switch (numbers)
            {
                case []:
                    rect.Stretch();
                    return;
                case [var all]:
                    rect.Stretch(all, all, all, all);
                    return;
                case [var left, var bottom, var right, var top]:
                    rect.Stretch(left, bottom, right, top);
                    return;
            }
        }
        else if (Anchors.TryGetValue(words[0], out var anchors))
        {
            (rect.AnchorMin, rect.AnchorMax) = anchors;
            rect.Pivot = (anchors.Min + anchors.Max) / 2f;
            rect.AnchoredPosition = Vector2.Zero;
            // An axis is free (1) where both anchors coincide, and 0 where they lie 1 apart. For
            // "top-row 40" the anchors (0, 1) and (1, 1) give (0, 1), so the size becomes (0, 40).
            var freeAxes = Vector2.One - (anchors.Max - anchors.Min);
            switch (numbers)
            {
                case []:
                    // Without numbers the rectangle keeps its present size on free axes and gets 0
                    // on the others.
                    rect.SizeDelta *= freeAxes;
                    return;
                case [var size]:
                    rect.SizeDelta = size * freeAxes;
                    return;
                // Two numbers are taken as written, even on an axis that is not free.
                case [var width, var height]:
                    rect.SizeDelta = new Vector2(width, height);
                    return;
                case [var x, var y, var width, var height]:
                    rect.AnchoredPosition = new Vector2(x, y);
                    rect.SizeDelta = new Vector2(width, height);
                    return;
            }
        }

        throw new FormatException($"\"{text}\" is no rectangle; write \"stretch [margins]\" or \"top x y width height\".");
    }

    private static (Vector2 Min, Vector2 Max) Point(float x, float y) => (new Vector2(x, y), new Vector2(x, y));
}
