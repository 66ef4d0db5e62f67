using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Compares the parts of a picture with those of the one before and says where the two may differ.</summary>
public sealed class Repaint
{
    /// <summary>Smoothing reaches a little over the bounds of what is drawn.</summary>
    private const int Margin = 2;

    /// <summary>Two areas become one when that adds no more pixels than this: each area costs a look at the whole picture.</summary>
    private const int WorthJoining = 64 * 64;

    private const float SmallPart = 0.4f;

    private readonly List<SKRectI> areas = [];
    private Dictionary<Key, Part> last = [];
    private Dictionary<Key, Part> present = [];
    private SKRectI screen;
    private int highestPlace;
    private bool isComplete;
    private bool isCompared;

    /// <summary>Whether little of the last picture has changed.</summary>
    internal bool IsSmall => areas.Sum(Pixels) < SmallPart * Pixels(screen);

    /// <summary>Says that the next picture has nothing to do with the last one.</summary>
    public void Forget() => isComplete = false;

    /// <summary>The areas in which the picture that was just drawn differs from the one before; none that meet.</summary>
    /// <returns>Null where it was not compared, and has to be painted as a whole.</returns>
    internal IReadOnlyList<SKRectI>? Take()
    {
        var isKnown = isCompared && isComplete;
        (isComplete, isCompared) = (isCompared, false);
        return isKnown ? areas : null;
    }

    internal void Begin(int width, int height)
    {
        screen = new SKRectI(0, 0, width, height);
        (last, present) = (present, last);
        present.Clear();
        areas.Clear();
        highestPlace = -1;
    }

    /// <summary>What the last frame showed of a part that was drawn from the same, if it was kept.</summary>
    internal SKPicture? PictureOf(Component owner, in Signature signature) =>
        last.TryGetValue(new Key(owner, 0), out var part) && part.Signature == signature.Value ? part.Picture : null;

    /// <summary>Takes the parts in the order in which they are drawn.</summary>
    /// <param name="owner">Who draws it.</param>
    /// <param name="signature">What it is drawn from.</param>
    /// <param name="bounds">In pixels.</param>
    /// <param name="picture">Is kept for <see cref="PictureOf"/>.</param>
    internal void Add(Component owner, in Signature signature, SKRect bounds, SKPicture? picture = null)
    {
        var number = 0;
        var part = new Part(signature.Value, bounds, present.Count, picture);
        while (!present.TryAdd(new Key(owner, number), part))
            number++;

        if (!last.Remove(new Key(owner, number), out var before))
        {
            Change(bounds);
            return;
        }

        if (before.Picture != picture)
            before.Picture?.Dispose();

        // Whoever comes after something that he came before is drawn over it now.
        if (before.Signature != part.Signature || before.Bounds != bounds || before.Place < highestPlace)
        {
            Change(before.Bounds);
            Change(bounds);
        }

        highestPlace = Math.Max(highestPlace, before.Place);
    }

    internal void End()
    {
        foreach (var gone in last.Values)
        {
            Change(gone.Bounds);
            gone.Picture?.Dispose();
        }

        last.Clear();
        isCompared = true;
    }

    private static long Pixels(SKRectI area) => (long)area.Width * area.Height;

    private void Change(SKRect bounds)
    {
        var area = SKRectI.Intersect(SKRectI.Inflate(SKRectI.Ceiling(bounds, outwards: true), Margin, Margin), screen);
        if (bounds.IsEmpty || area.IsEmpty)
            return;

        for (var i = 0; i < areas.Count; i++)
        {
            var both = SKRectI.Union(areas[i], area);
            if (!areas[i].IntersectsWith(area) && Pixels(both) > Pixels(areas[i]) + Pixels(area) + WorthJoining)
                continue;

            // What has grown may meet those that were passed already.
            area = both;
            areas.RemoveAt(i);
            i = -1;
        }

        areas.Add(area);
    }

    /// <summary>Compares faster than a tuple does, which counts with some hundred parts in each frame.</summary>
    private readonly struct Key(Component owner, int number) : IEquatable<Key>
    {
        private readonly Component owner = owner;
        private readonly int number = number;

        public bool Equals(Key other) => ReferenceEquals(owner, other.owner) && number == other.number;

        public override bool Equals(object? other) => other is Key key && Equals(key);

        public override int GetHashCode() => RuntimeHelpers.GetHashCode(owner) + number;
    }

    private readonly record struct Part(ulong Signature, SKRect Bounds, int Place, SKPicture? Picture);
}
