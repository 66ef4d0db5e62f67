/*
 * Turns shaped clusters into placed lines for a font size and a box. Break collects clusters into
 * lines, with Line measuring each one, and serves three callers: Measure and Fit use it on a
 * scratch list to try out sizes, while Place fills the lasting one. Place then shortens the text
 * if the overflow mode asks for it, sets baselines from top to bottom, and sets horizontal
 * positions line by line. The cluster list is shared with the owner, and Place writes X and Width
 * into it, so these are valid only for the latest placement.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Text;

/// <summary>Breaks shaped text into lines and places them in a box. Here y points down from the upper edge of the box.</summary>
internal sealed class TextLayout(StyledText text, List<TextCluster> clusters)
{
    public const float EmojiHeight = 1.15f;
    /// <summary>
    /// Superscript and subscript letters shrink to this share of their size. The two rises below
    /// are relative to the size before shrinking, and positive means up.
    /// </summary>
    private const float RaisedSize = 0.6f;
    private const float SuperscriptRise = 0.38f;
    private const float SubscriptRise = -0.14f;
    private const float Hundredth = 0.01f;
    private const int MostFittingSteps = 16;

    /// <summary>An invisible character at which a word may be hyphenated. Texts write it as \u00AD.</summary>
    private const char SoftHyphen = '\u00AD';

    /// <summary>
    /// How far a line may exceed its box, relative to the font size. Despite rounding, a box of
    /// exactly the preferred size must hold its text.
    /// </summary>
    private const float Tolerance = 0.002f;

    private readonly List<TextLine> lines = [];
    /// <summary>
    /// Scratch lines for Measure and Fit, kept apart so that trying a size leaves the placed lines
    /// as they are.
    /// </summary>
    private readonly List<TextLine> measured = [];
    /// <summary>
    /// Cluster indexes of one line from left to right, refilled by FindOrder for each line.
    /// </summary>
    private readonly List<int> order = [];

    /// <summary>
    /// How badly words had to be divided, from best to worst. Fit compares these values by size, so
    /// their order matters.
    /// </summary>
    private enum Cuts
    {
        None,
        AtHyphens,
        Anywhere,
    }

    /// <summary>
    /// A view of the list's own storage. Do not hold it across a call that refills or shortens the
    /// lines.
    /// </summary>
    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(lines);

    public Span<TextCluster> Clusters => CollectionsMarshal.AsSpan(clusters);

    public float Size { get; private set; }

    /// <summary>The rectangle that all lines cover together.</summary>
    public SKRect Extent { get; private set; }

    /// <summary>Whether some of the text is left out or exceeds the box.</summary>
    public bool IsCut { get; private set; }

    /// <summary>
    /// A size below zero counts as zero. A superscript whose own size comes to 40 is drawn at 24
    /// and, by RiseOf, raised by 15.2.
    /// </summary>
    public static float SizeOf(in CharacterStyle style, float size) =>
        Math.Max(0f, style.Size.At(size)) * (style.Has(FontStyle.Superscript | FontStyle.Subscript) ? RaisedSize : 1f);

    /// <summary>How far a character is raised above the baseline of its line, as superscript or subscript.</summary>
    public static float RiseOf(in CharacterStyle style, float size) => style.Size.At(size) *
        (style.Has(FontStyle.Superscript) ? SuperscriptRise : style.Has(FontStyle.Subscript) ? SubscriptRise : 0f);

    public Vector2 Measure(in TextFormat format, FontFace face, float size, float width)
    {
        // Break yields a line even for no clusters, so without this an empty text would measure
        // one line high.
        if (clusters.Count == 0)
            return Vector2.Zero;

        Break(format, face, size, width, measured, out _);
        return ExtentOf(CollectionsMarshal.AsSpan(measured), format, size);
    }

    public void Place(in TextFormat format, FontFace face, Vector2 box, float size)
    {
        // The later steps read Size, so it is set first.
        Size = size;
        Break(format, face, Size, box.X, lines, out _);
        var wanted = ExtentOf(Lines, format, Size);
        // This looks at the text before Cut shortens it, and allows one whole unit of excess. A
        // single line that is too tall does not count.
        IsCut = wanted.X > box.X + 1f || (lines.Count > 1 && wanted.Y > box.Y + 1f);
        if (format.Overflow is TextOverflow.Ellipsis or TextOverflow.Truncate)
            Cut(format, box);

        // Baselines come before horizontal placement because centring by visible shape reads them.
        // The extent comes last, as it needs the final X and Width of the lines.
        PlaceDown(format, face, box.Y);
        foreach (ref var line in CollectionsMarshal.AsSpan(lines))
            PlaceAcross(ref line, format, box.X);
        Extent = FindExtent();
    }

    /// <summary>
    /// Finds the largest font size that fits the box. Words stay whole if possible. A word that is
    /// too long even at the smallest size is divided, so the rest need not be small because of it.
    /// </summary>
    public float Fit(in TextFormat format, FontFace face, Vector2 box)
    {
        // The limits may be given in either order.
        var low = Math.Min(format.MinSize, format.MaxSize);
        var high = Math.Max(format.MinSize, format.MaxSize);
        if (Fits(format, face, high, box, out var cuts) && cuts == Cuts.None)
            return high;
        // If even the smallest size does not fit, it is used anyway. Otherwise its cuts become the
        // most that a larger size may have.
        if (!Fits(format, face, low, box, out var fewestCuts))
            return low;

        // Halves the range while low stays a size that was tested and fits. From 10 to 72, the
        // first try is 41; if that fits, the next is 56.5. It ends once the gap is within 1% of
        // high.
        for (var i = 0; i < MostFittingSteps && high - low > Hundredth * high; i++)
        {
            var middle = (low + high) / 2f;
            if (Fits(format, face, middle, box, out cuts) && cuts <= fewestCuts)
                low = middle;
            else
                high = middle;
        }

        return low;
    }

    private static Vector2 ExtentOf(ReadOnlySpan<TextLine> lines, in TextFormat format, float size)
    {
        var extent = Vector2.Zero;
        for (var i = 0; i < lines.Length; i++)
        {
            extent.X = Math.Max(extent.X, lines[i].Width);
            extent.Y += lines[i].Ascent + lines[i].Descent + (i > 0 ? GapAbove(lines, i, format, size) : 0f);
        }

        return extent;
    }

    /// <summary>
    /// Needs a line above, so the index must be at least 1. At size 50, a line spacing of 10 gives
    /// 5, and a paragraph spacing of 20 adds 10 after the end of a paragraph.
    /// </summary>
    private static float GapAbove(ReadOnlySpan<TextLine> lines, int line, in TextFormat format, float size) =>
        (format.LineSpacing + (lines[line - 1].EndsParagraph ? format.ParagraphSpacing : 0f)) * Hundredth * size;

    private bool Fits(in TextFormat format, FontFace face, float size, Vector2 box, out Cuts cuts)
    {
        Break(format, face, size, box.X, measured, out cuts);
        var extent = ExtentOf(CollectionsMarshal.AsSpan(measured), format, size);
        // The same slack as in Break, so that a line accepted there is not rejected here. The
        // width still needs checking, since unwrapped lines and undivided words can exceed it.
        var slack = Tolerance * size;
        return extent.X <= box.X + slack && extent.Y <= box.Y + slack;
    }

    private float AdvanceOf(in TextCluster cluster, in TextFormat format, float size)
    {
        if (cluster.Kind == ClusterKind.NewLine)
            return 0f;

        ref readonly var style = ref text.Styles[cluster.Style];
        var own = SizeOf(style, size);
        // A pitch from the style replaces the glyphs' own advance, but spacing is still added. For
        // 0.5 em at size 40 with a character spacing of 5, that is 20 + 2 = 22; a word spacing of
        // 10 makes a blank 4 wider.
        return (style.Pitch?.At(own) ?? cluster.Advance * own) + style.Spacing.At(own)
            + (format.CharacterSpacing + (cluster.Kind == ClusterKind.Blank ? format.WordSpacing : 0f)) * Hundredth * own;
    }

    private void Break(in TextFormat format, FontFace face, float size, float width, List<TextLine> into, out Cuts cuts)
    {
        into.Clear();
        cuts = Cuts.None;
        var all = Clusters;
        var keepsBlanks = format.Wrapping == TextWrapping.KeepWhiteSpace;
        // A width of zero or less means no limit, which Measure relies on for the free size.
        var limit = format.Wrapping == TextWrapping.Off || width <= 0f ? float.PositiveInfinity : width + Tolerance * size;
        // The current line starts at first and is x wide so far. The latest places to divide it
        // are pause, between words, and hyphen, after a soft hyphen. Either counts only if greater
        // than first, so a stale hyphen from an earlier line does no harm.
        var first = 0;
        var pause = 0;
        var hyphen = 0;
        var x = 0f;
        for (var i = 0; i < all.Length; i++)
        {
            ref readonly var cluster = ref all[i];
            if (cluster.Kind == ClusterKind.NewLine)
            {
                // The line break belongs to the line that it ends.
                EndParagraph(first, i + 1, limit, into, format, face, size);
                first = pause = i + 1;
                x = 0f;
                continue;
            }

            if (cluster.MayBegin)
                pause = i;
            // A soft hyphen is a candidate only if the visible hyphen would still fit behind the
            // text before it.
            if (FollowsSoftHyphen(i) && x + TailWidth(i - 1, all[i - 1].Face.Hyphen, size) <= limit)
                hyphen = i;

            var advance = AdvanceOf(cluster, format, size);
            var isBlank = cluster.Kind == ClusterKind.Blank;
            var isWhole = isBlank || pause > first;
            // Blanks may hang over the edge unless white space is kept. Requiring i > first gives
            // each line at least one cluster, so a letter wider than the box cannot stall the
            // loop. With WholeWords, a long word without a usable hyphen runs over the edge.
            if (x + advance > limit && i > first && (keepsBlanks || !isBlank) && (isWhole || hyphen > first || format.Wrapping != TextWrapping.WholeWords))
            {
                // Moving a whole word down is preferred to dividing it at a hyphen, and that to
                // dividing it anywhere.
                var next = isBlank ? i : isWhole ? pause : hyphen > first ? hyphen : i;
                // Keeps the worst cut so far; a later hyphen does not hide an earlier cut
                // elsewhere.
                if (!isWhole)
                    cuts = hyphen > first && cuts != Cuts.Anywhere ? Cuts.AtHyphens : Cuts.Anywhere;
                into.Add(Line(first, next, false, keepsBlanks, format, face, size));
                first = pause = next;
                x = 0f;
                // The clusters carried over are measured again from the new line's start, where
                // soft hyphens that were too far right before may now fit.
                for (var j = first; j < i; j++)
                {
                    x += AdvanceOf(all[j], format, size);
                    if (FollowsSoftHyphen(j + 1) && x + TailWidth(j, all[j].Face.Hyphen, size) <= limit)
                        hyphen = j + 1;
                }
            }

            x += advance;
        }

        // Runs even if no clusters remain, so a text that is empty or ends with a line break gets
        // an empty last line, and there is at least one line.
        EndParagraph(first, all.Length, limit, into, format, face, size);
    }

    /// <summary>
    /// A word that would stand alone on the last line takes the one before it along, if that leaves no other word alone and both lines become more alike.
    /// </summary>
    private void EndParagraph(int first, int next, float limit, List<TextLine> into, in TextFormat format, FontFace face, float size)
    {
        var last = Line(first, next, true, format.Wrapping == TextWrapping.KeepWhiteSpace, format, face, size);
        // Only a line of the same paragraph can give up a word, which is why the one above must
        // not end a paragraph.
        if (format.Wrapping == TextWrapping.On && format.Overflow is not (TextOverflow.Ellipsis or TextOverflow.Truncate)
            && into is [.., { EndsParagraph: false } above] && FindCompany(above, last) is { } word)
        {
            // Say the widths are 300 and 40, and the moved word is 80 with blanks of 10. The lines
            // become 210 and 130, and a difference of 80 beats 260, so the word moves.
            var (shorter, longer) = (Line(above.First, word, false, false, format, face, size), Line(word, next, true, false, format, face, size));
            if (longer.Width <= limit && Math.Abs(longer.Width - shorter.Width) < Math.Abs(above.Width - last.Width))
                (into[^1], last) = (shorter, longer);
        }

        into.Add(last);
    }

    /// <summary>Finds where the word begins that joins the last one; null if the last one is not alone, or another would be left alone.</summary>
    private int? FindCompany(in TextLine above, in TextLine last)
    {
        // Blanks trimmed from the line above show that it was divided between words, not inside
        // one. A second blank before the moved word shows that at least two words stay behind:
        // "one two three" can give up "three", but "one two" gives up nothing.
        var isAlone = above.ShownEnd < above.Next && LastBlank(last.First, last.ShownEnd) < 0;
        var blank = LastBlank(above.First, above.ShownEnd);
        return isAlone && LastBlank(above.First, blank) >= 0 ? blank + 1 : null;
    }

    private int LastBlank(int first, int next)
    {
        for (var i = next - 1; i >= first; i--)
        {
            if (clusters[i].Kind == ClusterKind.Blank)
                return i;
        }

        return -1;
    }

    private TextLine Line(int first, int next, bool endsParagraph, bool keepsBlanks, in TextFormat format, FontFace face, float size)
    {
        // Next covers every cluster that belongs to the line, while ShownEnd leaves out the line
        // break and, unless kept, the blanks at the end. These add no width.
        var line = new TextLine { First = first, Next = next, EndsParagraph = endsParagraph, ShownEnd = next };
        var all = Clusters;
        while (line.ShownEnd > first && (all[line.ShownEnd - 1].Kind == ClusterKind.NewLine || (all[line.ShownEnd - 1].Kind == ClusterKind.Blank && !keepsBlanks)))
            line.ShownEnd--;

        var style = -1;
        // Runs up to next rather than ShownEnd, so that a line with nothing but a line break still
        // gets the height of its style.
        for (var i = first; i < next; i++)
        {
            ref readonly var cluster = ref all[i];
            if (i < line.ShownEnd)
                line.Width += AdvanceOf(cluster, format, size);
            // Height is taken once per stretch of the same style, from its first cluster.
            if (cluster.Style == style)
                continue;

            style = cluster.Style;
            var own = SizeOf(text.Styles[style], size);
            var rise = RiseOf(text.Styles[style], size);
            // Raising moves height from below the baseline to above it. A subscript at size 40
            // with a descent of 0.3 em reaches 7.2 + 5.6 = 12.8 down, a little more than the 12 of
            // plain letters.
            line.Ascent = Math.Max(line.Ascent, cluster.Face.Ascent * own + rise);
            line.Descent = Math.Max(line.Descent, cluster.Face.Descent * own - rise);
        }

        // Must be set before the tail is measured, because the tail's width depends on it.
        line.HasHyphen = !endsParagraph && FollowsSoftHyphen(next);
        line.Width += TailWidth(line, size);
        // No cluster supplied a height, so the text's base font does.
        if (first == next)
        {
            line.Ascent = face.Ascent * size;
            line.Descent = face.Descent * size;
        }

        return line;
    }

    /// <summary>Removes lines and characters that do not fit the box. The first line always remains.</summary>
    private void Cut(in TextFormat format, Vector2 box)
    {
        var slack = Tolerance * Size;
        var all = CollectionsMarshal.AsSpan(lines);
        var kept = all.Length;
        while (kept > 1 && ExtentOf(all[..kept], format, Size).Y > box.Y + slack)
            kept--;

        var isShortened = kept < all.Length;
        // Removing from the end leaves the kept lines where they are in the list's storage, so the
        // span above can still change them below.
        lines.RemoveRange(kept, all.Length - kept);
        for (var i = 0; i < kept; i++)
        {
            ref var line = ref all[i];
            // The last line before removed ones is shortened even if it fits, so that its ellipsis
            // can show that more follows.
            var continues = isShortened && i == kept - 1;
            if (line.Width <= box.X + slack && !continues)
                continue;

            IsCut = true;
            // The old tail's width comes off before the flags change, and the new one is added at
            // the end. With a box of 100, a line of 96 and an ellipsis of 12, dropping one letter
            // of 10 gives 86 + 12 = 98. Blanks before the tail are dropped too.
            line.Width -= TailWidth(line, Size);
            (line.HasHyphen, line.HasEllipsis) = (false, format.Overflow == TextOverflow.Ellipsis);
            while (line.ShownEnd > line.First && (line.Width + TailWidth(line, Size) > box.X + slack || clusters[line.ShownEnd - 1].Kind == ClusterKind.Blank))
                line.Width -= AdvanceOf(clusters[--line.ShownEnd], format, Size);
            // The dropped clusters now belong to no line, so placement and caret searches pass
            // over them.
            line.Next = line.ShownEnd;
            line.Width += TailWidth(line, Size);
        }
    }

    /// <summary>
    /// The tail is the hyphen or ellipsis after a line. It takes its face and style from the model
    /// cluster; if that index lies past the last cluster, the width is 0.
    /// </summary>
    private float TailWidth(in TextLine line, float size) =>
        line.HasTail && line.TailModel < clusters.Count ? TailWidth(line.TailModel, line.TailIn(clusters[line.TailModel].Face), size) : 0f;

    private float TailWidth(int model, ShapedText tail, float size) => tail.Clusters[0].Advance * SizeOf(text.Styles[clusters[model].Style], size);

    /// <summary>
    /// Accepts 0 and the cluster count and returns false for them, so callers need not check the
    /// ends.
    /// </summary>
    private bool FollowsSoftHyphen(int cluster) =>
        cluster > 0 && cluster < clusters.Count && text.Characters[clusters[cluster - 1].End - 1] == SoftHyphen;

    private void PlaceDown(in TextFormat format, FontFace face, float height)
    {
        var all = CollectionsMarshal.AsSpan(lines);
        var total = ExtentOf(all, format, Size).Y;
        var alignment = format.Alignment;
        // The first matching flag decides, and top turns negative if a bottom or middle text is
        // taller than the box. For Capline, a height of 100 and capitals of 20 put the first
        // baseline at 60, so they span 40 to 60. Midline makes the space above the first capitals
        // equal to that below the last baseline.
        var top = (alignment & TextAlignment.Bottom) != 0 ? height - total
            : (alignment & TextAlignment.Middle) != 0 ? (height - total) / 2f
            : (alignment & TextAlignment.Baseline) != 0 ? height / 2f - all[0].Ascent
            : (alignment & TextAlignment.Capline) != 0 ? (height + face.CapHeight * Size) / 2f - all[0].Ascent
            : (alignment & TextAlignment.Midline) != 0 ? (height + face.CapHeight * Size - total + all[^1].Descent - all[0].Ascent) / 2f
            : 0f;
        for (var i = 0; i < all.Length; i++)
        {
            top += i > 0 ? GapAbove(all, i, format, Size) : 0f;
            all[i].Baseline = top + all[i].Ascent;
            top += all[i].Ascent + all[i].Descent;
        }
    }

    private void PlaceAcross(ref TextLine line, in TextFormat format, float width)
    {
        var all = Clusters;
        var extra = 0f;
        var isStretched = (format.Alignment & TextAlignment.Flush) != 0 || ((format.Alignment & TextAlignment.Justified) != 0 && !line.EndsParagraph);
        if (isStretched && line.Width < width)
        {
            var blanks = 0;
            for (var i = line.First; i < line.ShownEnd; i++)
                blanks += all[i].Kind == ClusterKind.Blank ? 1 : 0;
            // A line of 270 in a width of 300 with three shown blanks widens each by 10. Without
            // blanks it keeps its width and is aligned as usual.
            extra = blanks > 0 ? (width - line.Width) / blanks : 0f;
            line.Width += extra * blanks;
        }

        line.X = (format.Alignment & TextAlignment.Right) != 0 ? width - line.Width
            : (format.Alignment & (TextAlignment.Center | TextAlignment.GeometryCenter)) != 0 ? (width - line.Width) / 2f
            : 0f;

        var x = line.X;
        FindOrder(line);
        // Going through the visual order makes x grow from left to right even where characters run
        // the other way.
        foreach (var i in order)
        {
            all[i].X = x;
            all[i].Width = AdvanceOf(all[i], format, Size) + (all[i].Kind == ClusterKind.Blank && i < line.ShownEnd ? extra : 0f);
            x += all[i].Width;
        }

        // The shape can only be measured once the clusters have positions, so the line is placed
        // first and then moved. Ink from 20 to 60 in a width of 100 moves by 10.
        if ((format.Alignment & TextAlignment.GeometryCenter) != 0 && TryFindInk(line, out var ink))
            Shift(ref line, (width - ink.Left - ink.Right) / 2f);
    }

    /// <summary>Lists the clusters of a line from left to right. Spaces that extend beyond its end come last.</summary>
    private void FindOrder(in TextLine line)
    {
        order.Clear();
        byte highest = 0;
        for (var i = line.First; i < line.Next; i++)
        {
            order.Add(i);
            highest = Math.Max(highest, i < line.ShownEnd ? clusters[i].Level : (byte)0);
        }

        var shown = line.ShownEnd - line.First;
        // Reverses stretches from the highest level down to 1. For clusters abcde with levels 1 1
        // 2 2 1, level 2 gives abdce and level 1 gives ecdba, so the number cd still reads from
        // left to right.
        for (; highest > 0; highest--)
        {
            for (var i = 0; i < shown; i++)
            {
                var start = i;
                while (i < shown && clusters[order[i]].Level >= highest)
                    i++;
                if (i > start + 1)
                    order.Reverse(start, i - start);
            }
        }
    }

    private void Shift(ref TextLine line, float distance)
    {
        line.X += distance;
        var all = Clusters;
        for (var i = line.First; i < line.Next; i++)
            all[i].X += distance;
    }

    private bool TryFindInk(in TextLine line, out SKRect ink)
    {
        ink = SKRect.Empty;
        for (var i = line.First; i < line.ShownEnd; i++)
        {
            ref readonly var cluster = ref Clusters[i];
            if (cluster.Shape is null || cluster.Kind == ClusterKind.Blank)
                continue;

            var size = SizeOf(text.Styles[cluster.Style], Size);
            var baseline = line.Baseline - RiseOf(text.Styles[cluster.Style], Size);
            for (var g = cluster.Glyph; g < cluster.Glyph + cluster.GlyphCount; g++)
            {
                var box = cluster.Face.InkOf(cluster.Shape.Glyphs[g]);
                var place = cluster.Shape.Places[g];
                var inkOfGlyph = new SKRect(
                    cluster.X + (place.X + box.Left) * size, baseline + (place.Y + box.Top) * size,
                    cluster.X + (place.X + box.Right) * size, baseline + (place.Y + box.Bottom) * size);
                // The first glyph replaces the empty rectangle, since a union with it would
                // stretch the ink to the origin.
                ink = ink.IsEmpty ? inkOfGlyph : SKRect.Union(ink, inkOfGlyph);
            }
        }

        return !ink.IsEmpty;
    }

    private SKRect FindExtent()
    {
        // There is still one line here, with a height but no text, so the extent is made empty
        // explicitly.
        if (clusters.Count == 0)
            return SKRect.Empty;

        var extent = new SKRect(float.PositiveInfinity, lines[0].Top, float.NegativeInfinity, lines[^1].Bottom);
        foreach (ref readonly var line in Lines)
        {
            extent.Left = Math.Min(extent.Left, line.X);
            extent.Right = Math.Max(extent.Right, line.X + line.Width);
        }

        return extent;
    }
}
