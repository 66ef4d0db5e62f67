using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Compares the parts of a picture with those of the previous one to find the areas that may differ.</summary>
public sealed class Repaint
{
    /// <summary>Pixels added around each changed part, because smoothed edges extend a little beyond its bounds.</summary>
    private const int Margin = 2;

    /// <summary>Two areas are joined if that adds at most this many pixels, because each area costs a pass over the whole picture.</summary>
    private const int WorthJoining = 64 * 64;

    private const float SmallPart = 0.4f;

    /// <summary>From this part of the picture on, painting only what has changed saves less than it costs to find that out.</summary>
    private const float NearlyAll = 0.8f;

    /// <summary>The number of pictures that are not compared while nearly everything keeps changing, as under a moving camera.</summary>
    private const int Pause = 7;

    private readonly List<SKRectI> areas = [];
    private Dictionary<Key, Part> last = [];
    private Dictionary<Key, Part> present = [];
    private SKRectI screen;
    private int highestPlace;
    private bool isComplete;
    private bool isCompared;
    private bool hasNearlyAllChanged;
    private int pause;

    /// <summary>Whether only a small part of the last picture has changed.</summary>
    internal bool IsSmall { get; private set; }

    /// <summary>Makes sure that the next picture is painted as a whole, because it cannot be compared with the last one.</summary>
    public void Forget() => isComplete = false;

    /// <summary>Returns the areas in which the latest picture differs from the one before. They do not overlap.</summary>
    /// <returns>Null if the pictures were not compared, so that everything must be painted.</returns>
    internal IReadOnlyList<SKRectI>? Take()
    {
        var isKnown = isCompared && isComplete;
        (isComplete, isCompared) = (isCompared, false);
        return isKnown ? areas : null;
    }

    /// <summary>Begins to compare the next picture; returns false if that would not be worth its time.</summary>
    internal bool TryBegin(int width, int height)
    {
        if (pause > 0)
        {
            pause--;
            return false;
        }

        Begin(width, height);
        return true;
    }

    internal void Begin(int width, int height)
    {
        screen = new SKRectI(0, 0, width, height);
        (last, present) = (present, last);
        present.Clear();
        areas.Clear();
        highestPlace = -1;
    }

    /// <summary>Returns what the last frame has recorded of a part, if it was kept and everything that the part depends on is unchanged.</summary>
    internal SKPicture? PictureOf(Component owner, in Signature signature) =>
        last.TryGetValue(new Key(owner, 0), out var part) && part.Signature == signature.Value ? part.Picture : null;

    /// <summary>Adds the next part of the picture, in the order of drawing.</summary>
    /// <param name="owner">The component that draws the part.</param>
    /// <param name="signature">Stands for everything that the part depends on.</param>
    /// <param name="bounds">The area of the part in pixels.</param>
    /// <param name="picture">The recorded drawing, which is kept for <see cref="PictureOf"/>.</param>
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

        // A part also counts as changed if it came before another part in the last picture and
        // now comes after it, because it then covers that part.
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
        var (changed, all) = (areas.Sum(Pixels), Pixels(screen));
        IsSmall = changed < SmallPart * all;
        var keepsChanging = hasNearlyAllChanged;
        hasNearlyAllChanged = changed > NearlyAll * all;
        pause = keepsChanging && hasNearlyAllChanged ? Pause : 0;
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

            // The joined area may overlap areas that were already checked, so the search starts again.
            area = both;
            areas.RemoveAt(i);
            i = -1;
        }

        areas.Add(area);
    }

    /// <summary>Can be compared faster than a tuple, which matters with some hundred parts in each frame.</summary>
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
