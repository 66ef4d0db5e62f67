/*
 * Draws a frame of flat sprites into a surface in memory and compares the colours of single
 * pixels. Each test builds its sprites with Add; ColorsAt then steps the loop and reads the
 * surface, so the scene must be complete before that call. Both kinds of camera show 20 pixels per
 * unit at depth 0, so one formula serves them all.
 */
using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Tests;

public sealed class SpriteStripTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly MemorySurface surface = new();
    private readonly Camera camera = new SceneObject("camera").AddComponent<Camera>();

    public SpriteStripTests()
    {
        runtime.Stage.Surface = surface;
        runtime.Screen.Resize(200, 200);
        // At 90 degrees and distance 5 half the view is 5 units high, which equals the
        // orthographic size.
        camera.FieldOfView = 90f;
        camera.OrthographicSize = 5f;
        camera.Transform.Position = new Vector3(0f, 0f, -5f);
    }

    public void Dispose()
    {
        runtime.Dispose();
        surface.Dispose();
    }

    [Theory]
    [InlineData(false, 1f)]
    [InlineData(false, -1f)]
    [InlineData(true, 1f)]
    public void A_long_sprite_covers_a_figure_with_its_near_end_and_is_covered_at_its_far_end(bool isOrthographic, float mirror)
    {
        camera.IsOrthographic = isOrthographic;
        var counter = Add(8, 2, Color.Red);
        counter.SortReach = new Vector3(3f, 0f, 3f);
        counter.StripWidth = 0.5f;
        counter.Transform.LocalScale = new Vector3(mirror, 1f, 1f);
        Add(6, 2, Color.Blue);

        // The counter spans -4 to 4 and the blue figure -3 to 3, so the outer samples are red in
        // either order; only those at -2 and 2 reveal the sorting.
        Assert.Equal([SKColors.Red, SKColors.Red, SKColors.Blue, SKColors.Red], ColorsAt(-3.5f * mirror, -2f * mirror, 2f * mirror, 3.5f * mirror));
    }

    [Fact]
    public void Tiles_of_a_moved_rectangle_count_from_the_object()
    {
        var floor = Add(4, 1, Color.Red);
        floor.Sprite!.Texture.SetPixels([Color.Red, Color.Red, Color.Blue, Color.Blue]);
        floor.DrawMode = SpriteDrawMode.Tiled;
        floor.Size = new Vector2(6f, 2f);
        floor.Offset = new Vector2(1f, 0f);

        // The pattern starts at x = 0, so -1 wraps to texel 3, which is blue. Counted from the
        // left edge at -2, red and blue would swap.
        Assert.Equal([SKColors.Blue, SKColors.Red, SKColors.Blue], ColorsAt(-1f, 1f, 3f));
    }

    private static SpriteRenderer Add(int width, int height, Color color)
    {
        var texture = new Texture(width, height);
        texture.SetPixels([.. Enumerable.Repeat(color, width * height)]);
        var renderer = new SceneObject("sprite").AddComponent<SpriteRenderer>();
        renderer.Sprite = new Sprite(texture, pixelsPerUnit: 1f);
        return renderer;
    }

    private SKColor[] ColorsAt(params float[] places)
    {
        runtime.Loop.Step(0.01);
        using var pixels = surface.PeekPixels();
        return [.. places.Select(x => pixels.GetPixelColor(100 + (int)(x * 20f), 105))];
    }
}
