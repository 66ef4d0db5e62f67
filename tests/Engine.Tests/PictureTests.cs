using System.Numerics;
using Engine.Drawing;
using Engine.Particles;
using Engine.UI;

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

    [Theory]
    [InlineData(1f, 1f, 0f, "red green blue white")]
    [InlineData(-1f, 1f, 0f, "green red white blue")]
    [InlineData(1f, -1f, 0f, "blue white red green")]
    [InlineData(1f, 1f, 90f, "green white red blue")]
    [InlineData(0f, 0f, 0f, "black black black black")]
    [InlineData(1f, 0f, 0f, "black black black black")]
    public void A_sprite_shows_its_corners_where_scale_and_turn_put_them(float x, float y, float turn, string corners)
    {
        var renderer = Show(new Sprite(FourCorners(), pixelsPerUnit: 20f));
        renderer.Transform.LocalScale = new Vector3(x, y, 1f);
        renderer.Transform.LocalEuler = new Vector3(0f, 0f, turn);
        Draw();
        Assert.Equal(corners, string.Join(' ', NameAt(85, 65), NameAt(115, 65), NameAt(85, 35), NameAt(115, 35)));
        Assert.Equal("black", NameAt(75, 50));
    }

    [Fact]
    public void A_tint_colours_an_upright_sprite_as_it_does_a_turned_one()
    {
        var renderer = Show(Plain(Color.White));
        renderer.Color = new Color(0.8f, 0.4f, 0f, 0.5f);
        Draw();
        Assert.Equal("663300", NameAt(100, 50));
        renderer.Transform.LocalEuler = new Vector3(0f, 0f, 45f);
        Draw();
        Assert.Equal("663300", NameAt(100, 50));
    }

    [Fact]
    public void A_sliced_sprite_keeps_its_corners_and_a_tiled_one_its_size()
    {
        var frame = new Texture(20, 20);
        frame.SetPixels([.. Enumerable.Range(0, 400).Select(i => i % 20 is < 5 or >= 15 || i / 20 is < 5 or >= 15 ? Color.Red : Color.Green)]);
        var renderer = Show(new Sprite(frame, pixelsPerUnit: 20f, border: new Vector4(5f)));
        renderer.DrawMode = SpriteDrawMode.Sliced;
        renderer.Size = new Vector2(8f, 4f);
        Draw();
        foreach (var (x, y, color) in new[] { (22, 50, "red"), (40, 50, "green"), (160, 50, "green"), (178, 50, "red"), (100, 12, "red"), (100, 25, "green"), (18, 50, "black") })
            Assert.Equal(color, NameAt(x, y));

        renderer.Sprite = new Sprite(FourCorners(), pixelsPerUnit: 20f);
        renderer.DrawMode = SpriteDrawMode.Tiled;
        Draw();
        foreach (var (x, y, color) in new[] { (25, 15, "blue"), (45, 15, "white"), (65, 15, "blue"), (65, 35, "red"), (165, 85, "green") })
            Assert.Equal(color, NameAt(x, y));
    }

    [Fact]
    public void A_sliced_sprite_without_room_for_its_middle_squeezes_none_of_it_in()
    {
        var sprite = new Sprite(new Texture(20, 20), border: new Vector4(5f));
        var mesh = new TriangleMesh();
        SpriteMesh.AddSliced(mesh, sprite, new Rect(0f, 0f, 30f, 12f), unitsPerPixel: 1f);

        // Five pixels of border, two of the ten between them, five of border.
        Assert.Equal([0f, 5f, 9f, 11f, 15f, 20f], mesh.TexturePoints.ToArray().Select(point => point.Y).Distinct().Order());
    }

    [Fact]
    public void A_leaning_sprite_lies_under_a_perspective_camera_where_its_points_are_projected()
    {
        camera.IsOrthographic = false;
        var renderer = Show(new Sprite(FourCorners(), pixelsPerUnit: 5f));
        renderer.Transform.LocalEuler = new Vector3(50f, 30f, 10f);
        Draw();
        foreach (var (x, y, color) in new[] { (-3.8f, 3.8f, "red"), (3.8f, 3.8f, "green"), (-3.8f, -3.8f, "blue"), (3.8f, -3.8f, "white"), (-0.2f, 0.2f, "red"), (0.2f, -0.2f, "white") })
        {
            var at = camera.WorldToScreen(renderer.Transform.LocalToWorldPoint(new Vector3(x, y, 0f)));
            Assert.Equal(color, NameAt((int)at.X, (int)at.Y));
        }

        // A floor that runs on behind the eye still covers what lies before it.
        renderer.Transform.LocalEuler = new Vector3(90f, 0f, 0f);
        renderer.Transform.Position = new Vector3(0f, -1f, -10f);
        renderer.Transform.LocalScale = new Vector3(10f);
        Draw();
        Assert.Equal("green", NameAt(150, 20));
        Assert.Equal("black", NameAt(150, 80));
    }

    [Fact]
    public void The_nearer_of_two_sprites_wins_by_a_hair_on_a_stage_far_away()
    {
        var stage = new Vector3(5000f, 1000f, 0f);
        camera.Transform.Position += stage;
        Show(Plain(Color.Green)).Transform.Position = stage + new Vector3(0f, 0f, 0.001f);
        Show(Plain(Color.Red)).Transform.Position = stage + new Vector3(0f, 0f, 0.002f);
        Draw();
        Assert.Equal("green", NameAt(100, 50));
    }

    [Fact]
    public void A_picture_of_a_camera_has_straight_colours_and_nothing_where_nothing_is()
    {
        camera.Background = new Color(1f, 1f, 1f, 0f);
        Show(Plain(Color.Red)).Color = new Color(1f, 1f, 1f, 0.5f);

        var picture = camera.TakePicture(200, 100);
        Assert.Equal("FF000080", picture.GetPixel(100, 50).ToHex());
        Assert.Equal(0f, picture.GetPixel(10, 10).A);
        Assert.Null(camera.Target);

        var stored = Texture.Decode(picture.EncodePng(), "stored");
        Assert.Equal(picture.GetRawData(), stored.GetRawData());
    }

    [Fact]
    public void A_picture_taken_in_the_middle_of_a_frame_shows_the_screen_as_it_is_then()
    {
        var view = ScreenCanvas.AddCamera();
        view.Clear = CameraClear.Color;
        view.Background = Color.Clear;
        var sign = new SceneObject("sign", ScreenCanvas.Add(view).Transform).AddComponent<Image>();
        sign.Color = Color.Red;
        Assert.Equal(Color.Red, view.TakePicture(200, 100).GetPixel(100, 50));

        sign.Color = Color.Green;
        sign.RectTransform.AnchoredPosition = new Vector2(500f, 0f);
        var picture = view.TakePicture(400, 200);
        Assert.Equal((0f, Color.Green), (picture.GetPixel(200, 100).A, picture.GetPixel(300, 100)));
    }

    [Fact]
    public void A_live_view_is_drawn_again_only_while_something_shows_it()
    {
        var inside = new SceneObject("inside") { Layer = 7 }.AddComponent<Counter>();
        var view = new SceneObject("view camera").AddComponent<Camera>();
        view.Mask = 1 << 7;
        view.Target = new RenderTexture(40, 40);
        view.Background = Color.Green;
        camera.Mask = 1;
        var screen = Show(new Sprite(view.Target, pixelsPerUnit: 20f));

        Draw();
        Assert.Equal((1, "green"), (inside.Drawn, NameAt(100, 50)));
        view.Background = Color.Red;
        Draw();
        Assert.Equal((2, "red"), (inside.Drawn, NameAt(100, 50)));
        Draw();
        Assert.Equal(2, inside.Drawn);

        screen.Enabled = false;
        view.Background = Color.Blue;
        Draw();
        Assert.Equal(2, inside.Drawn);
    }

    [Fact]
    public void A_live_view_may_lag_behind()
    {
        var inside = new SceneObject("inside") { Layer = 7 }.AddComponent<Counter>();
        var view = new SceneObject("view camera").AddComponent<Camera>();
        view.Mask = 1 << 7;
        view.Target = new RenderTexture(40, 40) { Period = 0.2 };
        camera.Mask = 1;
        Show(new Sprite(view.Target, pixelsPerUnit: 20f));

        Draw();
        view.Background = Color.Red;
        Draw();
        Assert.Equal(1, inside.Drawn);
        runtime.Loop.Step(0.3);
        Assert.Equal((2, "red"), (inside.Drawn, NameAt(100, 50)));
    }

    [Theory]
    [InlineData("#FFFFFF", "#000000", 1f, 3)]
    [InlineData("#FF0000", "#0000FF", 1f, 3)]
    [InlineData("#FFFFFF", "#000000", 0.6f, 3)]
    [InlineData("#FFFFFF", "#000000", 0.4f, 10)]
    [InlineData("#808080", "#707070", 1f, 10)]
    public void A_calm_view_changes_large_areas_three_times_a_second_at_most(string one, string other, float size, int mostChanges)
    {
        var view = new SceneObject("view camera").AddComponent<Camera>();
        (view.Mask, view.Background, view.Target) = (1 << 7, Color.Black, new RenderTexture(120, 90) { IsCalm = true });
        (view.IsOrthographic, view.OrthographicSize, view.Transform.Position) = (true, 1f, new Vector3(0f, 0f, -10f));
        var area = Show(Plain(Color.White));
        (area.SceneObject.Layer, area.Transform.LocalScale) = (7, new Vector3(size * 4f / 3f, size, 1f));
        camera.Mask = 1;
        Show(new Sprite(view.Target, pixelsPerUnit: 20f));
        Assert.True(Color.TryParse(one, out var first) & Color.TryParse(other, out var second));

        var (changes, former) = (0, "");
        for (var frame = 0; frame < 300; frame++)
        {
            area.Color = frame / 10 % 2 == 0 ? first : second;
            Draw();
            var shown = NameAt(100, 50);
            changes += shown == former ? 0 : 1;
            former = shown;
        }

        Assert.InRange(changes, mostChanges * 3 - 2, mostChanges * 3 + 1);
        area.Color = Color.Green;
        runtime.Loop.Step(0.4);
        Draw();
        Assert.Equal("green", NameAt(100, 50));
    }

    [Fact]
    public void A_calm_view_lets_light_come_and_go_smoothly()
    {
        var view = new SceneObject("view camera").AddComponent<Camera>();
        (view.Mask, view.Target) = (1 << 7, new RenderTexture(120, 90) { IsCalm = true });
        camera.Mask = 1;
        Show(new Sprite(view.Target, pixelsPerUnit: 20f));
        for (var frame = 0; frame < 200; frame++)
        {
            var light = MathF.Abs(100 - frame) / 100f;
            view.Background = new Color(light, light, light);
            Draw();
            Assert.Equal(light, At(100, 50).R, 0.01f);
        }
    }

    [Fact]
    public void A_tiny_particle_does_not_blur_the_others()
    {
        var system = new SceneObject("particles").AddComponent<ParticleSystem>();
        system.Sprites = [new Sprite(FourCorners(), pixelsPerUnit: 20f)];
        (system.Rate, system.Bursts) = (0f, [new ParticleBurst { Count = 1 }, new ParticleBurst { Time = 0.97f, Count = 1 }]);
        system.StartLife = Constant(1f);
        system.StartSpeed = Constant(0f);
        system.StartSize = Constant(2f);
        system.SizeOverLife = Curve.Linear(0f, 1f, 1f, 0f);
        system.Simulate(0.98f);
        Draw();
        Assert.Equal("red green blue white", string.Join(' ', NameAt(90, 60), NameAt(110, 60), NameAt(90, 40), NameAt(110, 40)));

        static MinMaxCurve Constant(float value) => new() { Min = Curve.Constant(value), Max = Curve.Constant(value) };
    }

    [Fact]
    public void Materials_colour_fill_and_stay_private()
    {
        var shared = new Material("VYX/ColourableTexture");
        shared.SetColor("_Color1", Color.Green);
        var item = new Texture(10, 40);
        for (var i = 0; i < 100; i++)
        {
            // From the top: a white picture, whose left half takes colour 1 and whose right half takes colour 4.
            item.SetPixel(i % 10, 30 + i / 10, Color.White);
            item.SetPixel(i % 10, 20 + i / 10, i % 10 < 5 ? Color.Red : Color.Black);
            item.SetPixel(i % 10, 10 + i / 10, i % 10 < 5 ? Color.Black : Color.Red);
        }

        var first = ShowQuad(shared, item, -1.5f);
        var second = ShowQuad(shared, item, 1.5f);
        second.Material.SetColor("_Color4", Color.Blue);
        Draw();
        Assert.Equal("green white green blue", string.Join(' ', NameAt(60, 50), NameAt(80, 50), NameAt(120, 50), NameAt(140, 50)));

        first.Material.Shader = "Avatar/Fill";
        first.Material.SetTexture("_MainTex", Plain(new Color(1f, 0f, 0f, 0.5f)).Texture);
        first.Material.SetColor("_FillColor", Color.Blue);
        first.Material.SetFloat("_FillPhase", 1f);
        second.Material.Shader = "a shader that nobody knows";
        second.Material.SetTexture("_MainTex", Plain(Color.Red).Texture);
        Draw();
        Assert.Equal(("000080", "red"), (NameAt(70, 50), NameAt(130, 50)));
        Assert.Equal("VYX/ColourableTexture", shared.Shader);
    }

    private static Sprite Plain(Color color)
    {
        var texture = new Texture(40, 40);
        texture.SetPixels([.. Enumerable.Repeat(color, 1600)]);
        return new Sprite(texture, pixelsPerUnit: 20f);
    }

    /// <summary>Red and green above, blue and white below.</summary>
    private static Texture FourCorners()
    {
        var texture = new Texture(40, 40);
        texture.SetPixels(
        [
            .. Enumerable.Range(0, 1600).Select(i => (i % 40 < 20, i < 800) switch
            {
                (true, false) => Color.Red,
                (false, false) => Color.Green,
                (true, true) => Color.Blue,
                _ => Color.White,
            }),
        ]);
        return texture;
    }

    private static SpriteRenderer Show(Sprite sprite)
    {
        var renderer = new SceneObject("sprite").AddComponent<SpriteRenderer>();
        renderer.Sprite = sprite;
        return renderer;
    }

    private static MeshRenderer ShowQuad(Material material, Texture texture, float x)
    {
        var renderer = new SceneObject("quad").AddComponent<MeshRenderer>();
        renderer.Mesh = BasicMeshes.CreateQuad();
        renderer.SharedMaterial = material;
        material.SetTexture("_MainTex", texture);
        renderer.Transform.LocalPosition = new Vector3(x, 0f, 0f);
        renderer.Transform.LocalScale = new Vector3(2f);
        return renderer;
    }

    private void Draw() => runtime.Loop.Step(0.01);

    private Color At(int x, int y)
    {
        using var picture = surface.Snapshot()!;
        using var pixels = picture.PeekPixels();
        return Color.FromSkia(pixels.GetPixelColor(x, picture.Height - 1 - y));
    }

    private string NameAt(int x, int y) => At(x, y).ToHex()[..6] switch
    {
        "FF0000" => "red",
        "00FF00" => "green",
        "0000FF" => "blue",
        "FFFFFF" => "white",
        "000000" => "black",
        var other => other,
    };

    private sealed class Counter : Renderer
    {
        public int Drawn { get; private set; }

        public override Bounds Bounds => new(new Vector3(0f, 0f, 5f), Vector3.One);

        protected internal override void Draw(DrawContext context) => Drawn++;
    }
}
