using Engine.Drawing;
using SkiaSharp;

namespace Engine.Testing;

/// <summary>
/// Paints each frame twice, as a whole and only where it has changed. Two frames that were painted as a whole must not
/// differ outside the areas that were repainted, and what comes of repainting must look like the whole.
/// </summary>
internal sealed class RepaintProof : IFrameSurface, IDisposable
{
    /// <summary>Of 255. The drawing library rounds otherwise where a clip cuts a picture.</summary>
    private const int Tolerance = 16;

    /// <summary>Now and then it finds a pixel on the other side of a triangle's edge.</summary>
    private const int MostStrays = 40;

    private const int MostFaults = 10;

    private readonly MemorySurface repainted = new();
    private readonly MemorySurface whole = new();
    private readonly SKPictureRecorder recorder = new();
    private readonly List<string> faults = [];
    private uint[] last = [];

    public Repaint Repaint => repainted.Repaint;

    public int Frames { get; private set; }

    /// <summary>The frames of which only a part was painted.</summary>
    public int PartialFrames { get; private set; }

    public IReadOnlyList<string> Faults => faults;

    /// <summary>The areas that were painted anew for the last frame.</summary>
    public IReadOnlyList<SKRectI> Painted => repainted.Painted;

    public SKCanvas Begin() => recorder.BeginRecording(SKRect.Create(App.Screen.Width, App.Screen.Height), useRTree: true);

    public void End()
    {
        using var frame = recorder.EndRecording();
        repainted.Begin()!.DrawPicture(frame);
        repainted.End();
        whole.Begin()!.DrawPicture(frame);
        using var present = whole.PeekPixels();
        using var kept = repainted.PeekPixels();
        var pixels = present.GetPixelSpan<uint>();
        if (last.Length == pixels.Length)
            Compare(pixels, kept.GetPixelSpan<uint>(), present.Width);
        last = pixels.ToArray();
        Frames++;
    }

    public void Dispose()
    {
        repainted.Dispose();
        whole.Dispose();
        recorder.Dispose();
    }

    private static bool IsNear(uint a, uint b)
    {
        for (var shift = 0; shift < 32; shift += 8)
        {
            if (Math.Abs((int)(a >> shift & 255) - (int)(b >> shift & 255)) > Tolerance)
                return false;
        }

        return true;
    }

    private void Compare(ReadOnlySpan<uint> pixels, ReadOnlySpan<uint> kept, int width)
    {
        var area = SKRectI.Create(width, pixels.Length / width);
        PartialFrames += Painted is [var all] && all == area ? 0 : 1;
        var (missed, firstMissed, strays, firstStray) = (0, 0, 0, 0);
        for (var row = 0; row < pixels.Length; row += width)
        {
            var now = pixels.Slice(row, width);
            ReadOnlySpan<uint> before = last.AsSpan(row, width);
            var shown = kept.Slice(row, width);
            for (var x = now.CommonPrefixLength(before); x < width; x += 1 + now[(x + 1)..].CommonPrefixLength(before[(x + 1)..]))
            {
                if (!Painted.Any(painted => painted.Contains(x, row / width)) && missed++ == 0)
                    firstMissed = row + x;
            }

            for (var x = now.CommonPrefixLength(shown); x < width; x += 1 + now[(x + 1)..].CommonPrefixLength(shown[(x + 1)..]))
            {
                if (!IsNear(now[x], shown[x]) && strays++ == 0)
                    firstStray = row + x;
            }
        }

        if (missed > 0)
            Add($"{missed} changed pixels were not painted anew, the first at {firstMissed % width}, {firstMissed / width}");
        if (strays > MostStrays)
            Add($"{strays} pixels look wrong, the first at {firstStray % width}, {firstStray / width}");
    }

    private void Add(string fault)
    {
        if (faults.Count < MostFaults)
            faults.Add($"Frame {Frames}: {fault}");
    }
}
