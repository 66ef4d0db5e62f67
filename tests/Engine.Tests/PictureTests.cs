using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Tests;

/// <summary>Compares drawn pixels, in a picture of 200 x 100 in which a world unit is 20 pixels.</summary>
public sealed class PictureTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly MemorySurface surface = new();
    private readonly Camera camera;

    public PictureTests()
    {
        runtime.Screen.Resize(200, 100);
        runtime.Stage.Surface = surface;
        camera = new SceneObject("camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0f, 0f, -10f);
        camera.IsOrthographic = true;
        camera.OrthographicSize = 2.5f;
        camera.Background = Color.Black;
    }

    public void Dispose()
    {
        runtime.Dispose();
        surface.Dispose();
    }

    [Fact]
    public void A_sprite_stands_upright_at_its_size()
    {
        var sprite = new Sprite(FourCorners(), pixelsPerUnit: 20f, border: new Vector4(10f));
        Show(sprite, Vector3.Zero);
        runtime.Loop.Step(0.01);
        AssertColors((85, 35, "red"), (115, 35, "green"), (85, 65, "blue"), (115, 65, "white"), (70, 50, "black"));
    }

    private SpriteRenderer Show(Sprite sprite, Vector3 position)
    {
        var renderer = new SceneObject("sprite").AddComponent<SpriteRenderer>();
        renderer.Sprite = sprite;
        renderer.Transform.Position = position;
        return renderer;
    }

    private void AssertColors(params (int X, int Y, string Name)[] points)
    {
        using var image = surface.Snapshot()!;
        var pixels = new Texture(SKImage.FromBitmap(SKBitmap.FromImage(image)));
        foreach (var (x, y, name) in points) Assert.Equal(name, Name(pixels.GetPixel(x, 99 - y)));
    }

    private static string Name(Color color) => color.ToHex()[..6] switch
    {
        "FF0000" => "red", "00FF00" => "green", "0000FF" => "blue", "FFFFFF" => "white", "000000" => "black",
        var other => other,
    };

    /// <summary>Red and green above, blue and white below.</summary>
    private static Texture FourCorners()
    {
        var texture = new Texture(40, 40);
        for (var y = 0; y < 40; y++)
        {
            for (var x = 0; x < 40; x++)
                texture.SetPixel(x, y, (x < 20, y < 20) switch { (true, false) => Color.Red, (false, false) => Color.Green, (true, true) => Color.Blue, _ => Color.White });
        }

        return texture;
    }
}
