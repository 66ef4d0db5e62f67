/*
 * Compares a stage drawn through OpenGL with the same stage drawn in memory, and checks that
 * render textures nobody destroys do no harm once the collector finds them. Both tests start SDL's
 * video part and open a window that accepts any OpenGL; OpenGLFact leaves them out where there is
 * none. For the comparison, Strangers walks the pixels, IsBetweenNeighbours forgives blended
 * edges, and Keep stores both pictures when they disagree.
 */
using Engine.Drawing;
using Engine.UI;
using Gallery.Pages;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Desktop.Tests;

public sealed class OpenGLTests
{
    /// <summary>
    /// Steps out of 255 by which a channel may leave the range of its neighbours. With neighbours
    /// from 100 to 120, values from 92 to 128 pass.
    /// </summary>
    private const int Tolerance = 8;

    [OpenGLFact]
    public void OpenGL_and_memory_draw_the_same_picture_but_for_smoothing_at_edges()
    {
        Assert.True(SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO), SDL_GetError());
        using var window = Window.Open("test", 900, 700, anyOpenGL: true);
        using var runtime = new Runtime();
        using var memory = new MemorySurface();
        // Strangers reads both pictures at the same coordinates, so the stage takes the window's
        // size in pixels, which can differ from the 900 by 700 asked for on a scaled display.
        runtime.Screen.Resize(window.PixelSize.Width, window.PixelSize.Height);
        ControlsPage.Show();
        runtime.Loop.Step(0.02);
        runtime.Loop.Step(0.02);

        using var drawnByOpenGL = SKBitmap.FromImage(window.TakePicture());
        // No step lies between the two pictures, so both show the same moment of the stage.
        runtime.Stage.Draw(memory.Begin()!, runtime.Screen.Width, runtime.Screen.Height);
        using var drawnInMemory = SKBitmap.FromImage(memory.Snapshot());

        Assert.IsType<OpenGLSurface>(window.Surface);
        // Two empty pictures would agree perfectly; the page must show more than 20 colours before
        // agreement proves anything.
        Assert.True(drawnInMemory.Pixels.Distinct().Count() > 20, "The picture shows next to nothing.");
        var (strangers, first) = Strangers(drawnByOpenGL, drawnInMemory);
        // Stored before the assertion below, which throws and would leave nothing to look at.
        if (strangers > 0)
            Keep(drawnByOpenGL, drawnInMemory);
        Assert.True(strangers == 0, $"{strangers} pixels differ by more than smoothing, the first at {first}");
    }

    [OpenGLFact]
    public void Textures_that_nobody_destroyed_leave_the_graphics_card_in_peace()
    {
        Assert.True(SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO), SDL_GetError());
        using var window = Window.Open("test", 320, 320, anyOpenGL: true);
        using var runtime = new Runtime();
        runtime.Stage.Surface = window.Surface;
        var picture = new SceneObject("picture", ScreenCanvas.Add(ScreenCanvas.AddCamera()).Transform, rect: true).AddComponent<RawImage>();
        var camera = new SceneObject("camera").AddComponent<Camera>();

        // Released by the collector's own thread, they would end the whole process.
        for (var i = 0; i < 2000; i++)
        {
            // Each pass drops the texture of the pass before without destroying it. There is no
            // assertion: the test passes if the process survives.
            picture.Texture = camera.Target = new RenderTexture(200 + i % 7, 100);
            camera.Render();
            if (i % 5 == 0)
                runtime.Loop.Step(0.01);
            if (i % 50 == 0)
                GC.Collect(2, GCCollectionMode.Forced, blocking: false);
        }
    }

    /// <summary>Smoothing mixes neighbours: a pixel beyond all colours around its place in the other picture is foreign.</summary>
    private static (int Count, SKPointI First) Strangers(SKBitmap picture, SKBitmap reference)
    {
        var count = 0;
        var first = default(SKPointI);
        // The outermost pixels are left out, because their neighbourhood of 3 by 3 would reach
        // beyond the picture.
        for (var y = 1; y < picture.Height - 1; y++)
        {
            for (var x = 1; x < picture.Width - 1; x++)
            {
                if (picture.GetPixel(x, y) == reference.GetPixel(x, y) || IsBetweenNeighbours(picture.GetPixel(x, y), reference, x, y))
                    continue;
                if (count++ == 0)
                    first = new SKPointI(x, y);
            }
        }

        return (count, first);
    }

    private static bool IsBetweenNeighbours(SKColor color, SKBitmap reference, int x, int y)
    {
        // The limits start the wrong way round, so that the first neighbour sets both.
        Span<int> lowest = [255, 255, 255];
        Span<int> highest = [0, 0, 0];
        for (var i = 0; i < 9; i++)
        {
            // Counts through the 3 by 3 square row by row: 4 is the place itself, 5 gives an
            // offset of (1, 0), its right neighbour.
            var near = reference.GetPixel(x + i % 3 - 1, y + i / 3 - 1);
            ReadOnlySpan<int> channels = [near.Red, near.Green, near.Blue];
            for (var channel = 0; channel < 3; channel++)
            {
                lowest[channel] = Math.Min(lowest[channel], channels[channel]);
                highest[channel] = Math.Max(highest[channel], channels[channel]);
            }
        }

        // Channels are judged apart, so between a red and a blue neighbour any purple passes.
        return IsIn(color.Red, 0, lowest, highest) && IsIn(color.Green, 1, lowest, highest) && IsIn(color.Blue, 2, lowest, highest);
    }

    private static bool IsIn(int value, int channel, ReadOnlySpan<int> lowest, ReadOnlySpan<int> highest) =>
        value >= lowest[channel] - Tolerance && value <= highest[channel] + Tolerance;

    private static void Keep(SKBitmap byOpenGL, SKBitmap inMemory)
    {
        File.WriteAllBytes(Path.Combine(AppContext.BaseDirectory, "opengl.png"), byOpenGL.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        File.WriteAllBytes(Path.Combine(AppContext.BaseDirectory, "memory.png"), inMemory.Encode(SKEncodedImageFormat.Png, 100).ToArray());
    }
}
