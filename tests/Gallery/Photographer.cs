/*
 * Draws one named thing of the gallery into a PNG without a window. Save finds the kind that knows
 * the name, puts a counter in front of the log handler and a surface in memory under the stage,
 * and then turns the loop by hand through Step. It first steps until the task of Show is done,
 * then for a fixed number of settling frames, and only then draws and encodes. The counted errors
 * decide its result, so a picture can be written and the result still be false.
 */
using Engine;
using Engine.Drawing;
using SkiaSharp;

namespace Gallery;

/// <summary>Shows one thing in memory, waits until it has come to rest and keeps a picture of it.</summary>
internal sealed class Photographer(IReadOnlyList<IGalleryKind> kinds)
{
    private const int FrameRate = 60;
    /// <summary>
    /// One second at 60 frames a second, which outlasts the 0.6 seconds that WidgetsPage waits
    /// before it sets the focus.
    /// </summary>
    private const int SettlingFrames = 60;
    /// <summary>
    /// 60 * 60 = 3600 frames, a minute of loop time rather than of the clock.
    /// </summary>
    private const int MostFrames = 60 * FrameRate;

    /// <returns>False when the name is unknown or something was reported as an error.</returns>
    public bool Save(string name, string path, int width, int height)
    {
        if (kinds.FirstOrDefault(kind => kind.Names.Contains(name)) is not { } kind)
        {
            Console.Error.WriteLine($"There is no \"{name}\". The gallery has:");
            foreach (var known in kinds)
                Console.Error.WriteLine($"  {known.Title}: {string.Join(", ", known.Names.Order())}");
            return false;
        }

        // Keeps the handler that was there as the next one, so messages still reach it after being
        // counted.
        var errors = new ErrorCount(Log.Handler);
        Log.Handler = errors;
        App.Screen.Resize(width, height);
        using var surface = new MemorySurface();
        App.Stage.Surface = surface;

        var shown = kind.Show(name);
        // The loop moves only when it is stepped here, so blocking on the task instead could wait
        // forever.
        for (var frame = 0; frame < MostFrames && !shown.IsCompleted; frame++)
            Step();
        if (!shown.IsCompleted)
            throw new TimeoutException($"\"{name}\" was not there after {MostFrames / FrameRate} seconds.");

        // The task is complete, so this does not block. It throws the exception of a failed Show
        // itself, not wrapped in an AggregateException.
        shown.GetAwaiter().GetResult();
        for (var frame = 0; frame < SettlingFrames; frame++)
            Step();

        App.Stage.Draw(surface.Begin()!, width, height);
        using var picture = surface.Snapshot()!;
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        // A bare "a.png" has no folder of its own, so the full path is taken first and gives the
        // current one.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, png.ToArray());
        return errors.Count == 0;
    }

    private static void Step()
    {
        App.Loop.Step(1.0 / FrameRate);
        // Pictures and texts may still be on their way from another thread.
        App.Loop.WaitForWork(TimeSpan.FromMilliseconds(1));
    }

    private sealed class ErrorCount(ILogHandler next) : ILogHandler
    {
        public int Count { get; private set; }

        public void Write(LogLevel level, string message, Exception? exception)
        {
            if (level >= LogLevel.Error)
                Count++;
            next.Write(level, message, exception);
        }
    }
}
