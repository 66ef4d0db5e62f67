/*
 * Checks the drawing and hit testing of canvases by rendering into memory and reading single
 * pixels. Each test case gets a runtime with a screen of 100 by 100 pixels and one canvas for it;
 * Box and Fill put graphics on it. PixelAt steps the loop before it reads, so a change made by a
 * test is drawn by then, and AssertSeen also asks the events what is hit at the same point. One
 * pixel is ten canvas units, which is how the points in the tests are worked out.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using SkiaSharp;

namespace Engine.Tests;

public sealed class CanvasTests : IDisposable
{
    /// <summary>
    /// Layers are listed from back to front: "Shadows" lies behind the default one and "Most Top"
    /// before it.
    /// </summary>
    private readonly Runtime runtime = new(new RuntimeOptions { SortingLayers = ["Shadows", "Default", "Most Top"] });
    private readonly MemorySurface surface = new();
    private readonly Canvas canvas;

    public CanvasTests()
    {
        runtime.Stage.Surface = surface;
        // The shorter side of the screen always spans 1000 units, so 100 pixels give ten units a
        // pixel, and a box of 1000 covers the screen.
        runtime.Screen.Resize(100, 100);
        canvas = ScreenCanvas.Add(ScreenCanvas.AddCamera());
    }

    public void Dispose()
    {
        // The runtime goes first, as its stage still holds the surface.
        runtime.Dispose();
        surface.Dispose();
    }

    [Theory]
    [InlineData(540, 960, 1000, 1777.78, 0.54)]
    [InlineData(1280, 720, 1777.78, 1000, 0.72)]
    public void A_canvas_always_holds_a_square_of_a_thousand_units_and_is_twelve_units_high(
        int width, int height, double canvasWidth, double canvasHeight, double factor)
    {
        var listener = canvas.SceneObject.AddComponent<Listener>();
        // Settles the canvas at its first size; what the listener hears of that is thrown away.
        runtime.Loop.Step(0.01);
        listener.Sizes.Clear();

        runtime.Screen.Resize(width, height);
        runtime.Loop.Step(0.01);
        runtime.Loop.Step(0.01);

        // The second step must not report the size again. For 540 by 960 the factor is 540 / 1000
        // = 0.54, and the height is 960 / 0.54 = 1777.78.
        var size = Assert.Single(listener.Sizes);
        Assert.Equal(canvasWidth, size.X, 0.01);
        Assert.Equal(canvasHeight, size.Y, 0.01);
        Assert.Equal(factor, canvas.ScaleFactor, 0.0001);
        var corners = new Vector3[4];
        canvas.RectTransform.GetWorldCorners(corners);
        // Corner 0 is the lower left and corner 2 the upper right, so the height in the world is
        // 12 whatever the screen measures.
        Assert.Equal(-6f, corners[0].Y, 0.0001f);
        Assert.Equal(6f, corners[2].Y, 0.0001f);
        Assert.Equal(-9f, corners[0].Z, 0.0001f);
    }

    [Fact]
    public void Nested_canvases_and_things_of_the_world_are_drawn_by_their_sorting()
    {
        var back = Fill(canvas.Transform, Color.Red);
        var nested = Canvas("nested", back.Transform);
        Fill(nested.Transform, Color.Green);
        Fill(canvas.Transform, Color.Blue);
        // Without sorting of its own the nested canvas is drawn in its place in the tree, so the
        // later blue sibling covers it.
        Assert.Equal(Color.Blue, PixelAt(50, 50));

        nested.OverridesSorting = true;
        nested.SortingOrder = 2;
        Assert.Equal(Color.Green, PixelAt(50, 50));

        var above = Canvas("above", canvas.Transform);
        above.OverridesSorting = true;
        above.SortingOrder = 3;
        // The layer counts before the order: 3 in a layer further back loses to 2 in the default
        // one.
        above.SortingLayer = "Shadows";
        Fill(above.Transform, Color.White);
        Assert.Equal(Color.Green, PixelAt(50, 50));
        above.SortingLayer = "Most Top";
        Assert.Equal(Color.White, PixelAt(50, 50));

        // Switching off the outer canvas hides the nested ones too, even those with their own
        // sorting.
        canvas.Enabled = false;
        Assert.Equal(Color.Black, PixelAt(50, 50));
    }

    [Fact]
    public void A_nested_canvas_lies_on_the_one_around_it_however_they_are_turned()
    {
        canvas.Camera!.Transform.LocalEuler = new Vector3(30f, -45f, 0f);
        // This is 500 units from the origin: 2 × 306.186² + 250² is about 250,000.
        canvas.Camera.Transform.Position = new Vector3(306.186f, 250f, -306.186f);
        Fill(canvas.Transform, Color.Red);
        var nested = Canvas("nested", canvas.Transform);
        // The nested canvas lies in the same plane as its parent. Its depth may differ by rounding
        // alone, which must not decide what is drawn in front.
        nested.OverridesSorting = true;
        // Four times the size of the screen, so the centre stays covered while the canvas is moved
        // about.
        Fill(nested.Transform, Color.Green).RectTransform.SetSize(new Vector2(4000f));
        // One frame lets the canvas take its place before the turned camera; in world mode it then
        // stays there.
        runtime.Loop.Step(0.01);
        canvas.Mode = CanvasMode.World;

        for (var x = -40f; x <= 40f; x += 5f)
        {
            nested.RectTransform.AnchoredPosition = new Vector2(x, x / 3f);
            Assert.Equal(Color.Green, PixelAt(50, 50));
        }
    }

    [Fact]
    public void Groups_make_all_below_them_fainter_together()
    {
        var outer = Box<CanvasGroup>(canvas.Transform, 1000f, 1000f);
        var inner = Box<CanvasGroup>(outer.Transform, 1000f, 1000f);
        Fill(inner.Transform, Color.White);
        outer.Alpha = 0.5f;
        Assert.Equal(0.5f, PixelAt(50, 50).R, 0.01f);

        inner.Alpha = 0.5f;
        // The alphas of nested groups multiply: 0.5 × 0.5 = 0.25.
        Assert.Equal(0.25f, PixelAt(50, 50).R, 0.01f);

        var nested = Canvas("nested", inner.Transform);
        nested.OverridesSorting = true;
        Fill(nested.Transform, Color.White);
        // The groups also reach a nested canvas with its own sorting. Its white at 0.25 lies over
        // the 0.25 already there, which gives 0.4375.
        Assert.Equal(0.25f + 0.75f * 0.25f, PixelAt(50, 50).R, 0.01f);

        // A group that is switched off counts as 1, even though its alpha is still 0.5.
        outer.Enabled = false;
        inner.Alpha = 1f;
        Assert.Equal(1f, PixelAt(50, 50).R);
    }

    [Fact]
    public void Masks_show_and_are_hit_only_inside_and_nest()
    {
        var mask = Box<Image>(canvas.Transform, 600f, 600f);
        // The mask itself must not be hit, or it would be found at points where the content is cut
        // away.
        mask.TakesHits = false;
        mask.SceneObject.AddComponent<Mask>().ShowsImage = false;
        // The mask covers pixels 20 to 80 both ways and the window 30 to 70 across, so what is
        // left is 30 to 70 by 20 to 80. Each outside point breaks just one of these limits.
        var window = Box<RectMask>(mask.Transform, 400f, 1000f);
        var content = Fill(window.Transform, Color.Green);
        AssertSeen(content, inside: [(50, 50), (32, 22), (68, 78)], outside: [(28, 50), (50, 18), (72, 50)]);

        // A mask that is switched off is an image like any other.
        mask.Get<Mask>()!.Enabled = window.Enabled = false;
        // With both masks off the content fills the screen again.
        Assert.Equal(Color.Green, PixelAt(5, 50));
        content.Enabled = false;
        // Once it no longer masks, the image is drawn like any other, although ShowsImage is
        // false.
        Assert.Equal(Color.White, PixelAt(50, 50));
        mask.Get<Mask>()!.Enabled = window.Enabled = content.Enabled = true;

        // A disc as large as the mask: its corners are gone, though they are still hit.
        mask.Sprite = Disc();
        // The disc has a radius of 30 pixels. This point is about 33 from the middle, the next one
        // about 28.
        Assert.Equal(Color.Black, PixelAt(32, 22));
        Assert.Equal(Color.Green, PixelAt(50, 22));

        mask.Type = ImageType.Filled;
        mask.FillMethod = FillMethod.Vertical;
        // A quarter of 60 pixels is 15, so the mask now reaches from 20 up to 35: 22 is inside and
        // 38 is not.
        mask.FillAmount = 0.25f;
        // The filling has to cut the mask alike for a picture, for the built-in white one and for
        // no sprite at all.
        foreach (var sprite in new[] { mask.Sprite, new Sprite(BuiltInPictures.White), null })
        {
            mask.Sprite = sprite;
            Assert.Equal(Color.Green, PixelAt(50, 22));
            Assert.Equal(Color.Black, PixelAt(50, 38));
        }
    }

    [Fact]
    public void A_mask_fades_out_towards_the_edges_that_it_is_told()
    {
        var window = Box<RectMask>(canvas.Transform, 1000f, 1000f);
        Fill(window.Transform, Color.Green);
        // The fade is 40 pixels wide at the bottom and 20 at the right; left and top have none.
        window.Fades = new Vector4(0f, 400f, 200f, 0f);

        Assert.Equal((1f, 1f), (PixelAt(5, 95).G, PixelAt(50, 50).G));
        // Ten of 20 pixels from the right give 0.5, ten of 40 from the bottom give 0.25, and in
        // the corner the two multiply to 0.125.
        Assert.Equal(0.5f, PixelAt(90, 50).G, 0.03f);
        Assert.Equal(0.25f, PixelAt(50, 10).G, 0.03f);
        Assert.Equal(0.125f, PixelAt(90, 10).G, 0.03f);

        // The edges lie between two pixels and show less than half of the last one.
        window.RectTransform.SizeDelta = new Vector2(988f);
        // 988 units are 98.8 pixels, so the window runs from 0.6 to 99.4 and the centres of pixels
        // 0 and 99 lie outside it.
        Assert.Equal(0f, PixelAt(50, 0).G, 0.01f);
        Assert.Equal(0f, PixelAt(99, 50).G, 0.01f);
        Assert.Equal(0f, PixelAt(0, 0).G, 0.01f);
    }

    [Fact]
    public void Holes_in_a_shield_follow_their_targets_and_let_presses_through()
    {
        var target = Box<Image>(canvas.Transform, 200f, 100f);
        target.Color = Color.Green;
        // The shield is added after the target and covers it, so the target can be seen and hit
        // only through the hole.
        var shield = Fill(canvas.Transform, Color.Red);
        var hole = new SceneObject("hole", shield.Transform).AddComponent<CutOut>();
        shield.SceneObject.AddComponent<CutOutFilter>().Target = hole;
        hole.Target = target.RectTransform;
        // The target measures 20 by 10 pixels around the middle: 40 to 60 across and 45 to 55 up.
        AssertSeen(target, inside: [(41, 46), (59, 54)], outside: [(38, 50), (50, 43)]);

        target.RectTransform.AnchoredPosition = new Vector2(300f, 300f);
        target.Transform.LocalScale = new Vector3(2f, 2f, 1f);
        // Moved by 30 pixels and doubled, it covers 60 to 100 across and 70 to 90 up; the hole has
        // to follow both the move and the scale.
        AssertSeen(target, inside: [(62, 72), (98, 88)], outside: [(50, 50), (58, 80)]);

        // A target that is inactive leaves no hole, so the shield is whole and takes the presses
        // again.
        target.SceneObject.SetActive(false);
        AssertSeen(shield, inside: [(62, 72), (50, 50)], outside: []);

        target.SceneObject.SetActive(true);
        AssertSeen(target, inside: [(62, 72), (98, 88)], outside: [(50, 50), (58, 80)]);

        hole.Enabled = false;
        AssertSeen(shield, inside: [(62, 72), (50, 50)], outside: []);
    }

    [Fact]
    public void A_canvas_of_the_world_stands_where_it_is_and_is_hit_there()
    {
        var sign = new SceneObject("sign") { Layer = LayerTable.UI }.AddComponent<Canvas>();
        sign.Mode = CanvasMode.World;
        sign.Camera = canvas.Camera;
        sign.RectTransform.SizeDelta = new Vector2(100f, 100f);
        // 100 units become 3 in the world. The view is 12 high on 100 pixels, so the sign is 25
        // pixels wide around 75, from 62.5 to 87.5.
        sign.Transform.LocalScale = new Vector3(0.03f);
        sign.Transform.Position = new Vector3(3f, 3f, 2f);
        var text = Box<Image>(sign.Transform, 100f, 100f);
        text.Color = Color.Green;
        AssertSeen(text, inside: [(75, 75), (64, 64), (86, 86)], outside: [(50, 50), (60, 75), (75, 89)]);

        sign.TakesHits = false;
        // The other canvas holds no graphics, so nothing at all is left to hit.
        Assert.Empty(runtime.Events.RayCastAll(new Vector2(75f, 75f)));
    }

    [Fact]
    public void A_raw_image_shows_any_part_of_its_texture_mirrored_and_beyond_its_edges()
    {
        var texture = new Texture(2, 1);
        texture.SetPixels([Color.Red, Color.Green]);
        var image = Box<RawImage>(canvas.Transform, 1000f, 1000f);
        image.Texture = texture;
        Assert.Equal((Color.Red, Color.Green), (PixelAt(5, 50), PixelAt(95, 50)));

        // Starting at 1 with a width of -1 walks the texture from right to left.
        image.UVArea = new Rect(1f, 0f, -1f, 1f);
        Assert.Equal((Color.Green, Color.Red), (PixelAt(5, 50), PixelAt(95, 50)));

        // The area runs from -3 to 1, so pixel 70 falls at about -0.2. The edge colour goes on
        // there and gives red; a repeated texture would give green.
        image.UVArea = new Rect(-3f, 0f, 4f, 1f);
        Assert.Equal((Color.Red, Color.Red, Color.Green), (PixelAt(5, 50), PixelAt(70, 50), PixelAt(98, 50)));
    }

    /// <summary>
    /// For a full turn the origins are bottom, right, top and left. Starting at the bottom and
    /// turning clockwise, the first half covered is the left one; the other way round starts with
    /// the right. For a quarter the origin is the corner it turns about, beginning at the lower
    /// left.
    /// </summary>
    [Theory]
    [InlineData(FillMethod.Horizontal, 0, true, "left")]
    [InlineData(FillMethod.Horizontal, 1, true, "right")]
    [InlineData(FillMethod.Vertical, 0, true, "bottom")]
    [InlineData(FillMethod.Vertical, 1, true, "top")]
    [InlineData(FillMethod.Radial180, 0, true, "left")]
    [InlineData(FillMethod.Radial180, 0, false, "right")]
    [InlineData(FillMethod.Radial180, 1, true, "top")]
    [InlineData(FillMethod.Radial180, 2, true, "right")]
    [InlineData(FillMethod.Radial180, 3, true, "bottom")]
    [InlineData(FillMethod.Radial360, 0, true, "left")]
    [InlineData(FillMethod.Radial360, 1, true, "bottom")]
    [InlineData(FillMethod.Radial360, 2, true, "right")]
    [InlineData(FillMethod.Radial360, 2, false, "left")]
    [InlineData(FillMethod.Radial360, 3, true, "top")]
    [InlineData(FillMethod.Radial90, 0, true, "top left")]
    [InlineData(FillMethod.Radial90, 0, false, "bottom right")]
    [InlineData(FillMethod.Radial90, 1, true, "top right")]
    [InlineData(FillMethod.Radial90, 2, true, "bottom right")]
    [InlineData(FillMethod.Radial90, 3, true, "bottom left")]
    public void Half_a_filling_covers_the_half_that_its_origin_and_direction_say(FillMethod method, int origin, bool clockwise, string half)
    {
        var image = Fill(canvas.Transform, Color.Green);
        image.Type = ImageType.Filled;
        image.FillMethod = method;
        image.FillOrigin = origin;
        image.FillsClockwise = clockwise;
        image.FillAmount = 0.5f;

        // Points at the middle of the edges and, for quarters, inside the corners.
        var points = new Dictionary<string, (int X, int Y)>
        {
            ["left"] = (10, 50), ["right"] = (90, 50), ["top"] = (50, 90), ["bottom"] = (50, 10),
            ["top left"] = (10, 85), ["top right"] = (90, 85), ["bottom left"] = (10, 15), ["bottom right"] = (90, 15),
        };
        // Each word is turned to its opposite, so "top left" becomes "bottom right"; the last case
        // stands for "bottom".
        var opposite = string.Join(' ', half.Split(' ').Select(side => side switch { "left" => "right", "right" => "left", "top" => "bottom", _ => "top" }));
        Assert.Equal(Color.Green, PixelAt(points[half].X, points[half].Y));
        Assert.Equal(Color.Black, PixelAt(points[opposite].X, points[opposite].Y));
    }

    [Fact]
    public void A_frame_in_which_nothing_moves_is_not_drawn_and_takes_no_memory()
    {
        // Layout, masks, groups and a turned shield with a hole are all present, so the work each
        // of them does in a frame counts.
        var row = Box<RowGroup>(canvas.Transform, 500f, 100f);
        Box<Image>(row.Transform, 50f, 50f).SceneObject.AddComponent<Mask>();
        Box<RectMask>(row.Transform, 50f, 50f).SceneObject.AddComponent<CanvasGroup>();
        var shield = Fill(canvas.Transform, Color.Red);
        shield.Transform.LocalEuler = new Vector3(0f, 0f, 10f);
        new SceneObject("hole", shield.Transform).AddComponent<CutOut>().Target = row.RectTransform;
        var witness = Box<Witness>(canvas.Transform, 10f, 10f);
        // Lets the layout settle and one-time allocations happen before the measurement.
        for (var i = 0; i < 100; i++)
            runtime.Loop.Step(0.001);
        var drawn = witness.Drawn;

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            runtime.Loop.Step(0.001);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        // The first hundred frames drew just once, and the next hundred not at all.
        Assert.Equal(1, drawn);
        Assert.Equal(drawn, witness.Drawn);
    }

    [Fact]
    public void Numbers_in_files_keep_their_meaning()
    {
        AssertNumbers<CanvasMode>("Overlay Camera World");
        AssertNumbers<ImageType>("Simple Sliced Tiled Filled");
        AssertNumbers<FillMethod>("Horizontal Vertical Radial90 Radial180 Radial360");
        AssertNumbers<ChildAlignment>("UpperLeft UpperCenter UpperRight MiddleLeft MiddleCenter MiddleRight LowerLeft LowerCenter LowerRight");
        AssertNumbers<FitMode>("Off Min Preferred");
        AssertNumbers<AspectMode>("None WidthControlsHeight HeightControlsWidth FitInParent EnvelopParent");
    }

    private static void AssertNumbers<T>(string names)
        where T : struct, Enum
    {
        // Names come in the order of their numbers, and the next check wants those to run from 0
        // without a gap. Together they tie each name to its number: "Tiled" has to be 2.
        Assert.Equal(names.Split(' '), Enum.GetNames<T>());
        Assert.Equal(Enumerable.Range(0, Enum.GetValues<T>().Length), Enum.GetValues<T>().Select(value => Convert.ToInt32(value)));
    }

    private static Sprite Disc()
    {
        using var drawing = SKSurface.Create(new SKImageInfo(64, 64));
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        drawing.Canvas.DrawCircle(32f, 32f, 32f, paint);
        // The snapshot stays valid after the surface it was taken from is disposed.
        return new Sprite(new Texture(drawing.Snapshot()));
    }

    private static T Box<T>(Transform parent, float width, float height)
        where T : Component, new()
    {
        var box = new SceneObject(typeof(T).Name, parent, rect: true).AddComponent<T>();
        // With the default anchors the box sits in the middle of its parent, which the pixel
        // ranges in the tests rely on.
        box.RectTransform.SizeDelta = new Vector2(width, height);
        return box;
    }

    private static Image Fill(Transform parent, Color color)
    {
        var image = Box<Image>(parent, 1000f, 1000f);
        image.Color = color;
        return image;
    }

    private static Canvas Canvas(string name, Transform parent) => new SceneObject(name, parent).AddComponent<Canvas>();

    /// <summary>A graphic is seen and hit at the first points and neither at the others; pixels from the lower left.</summary>
    private void AssertSeen(Graphic graphic, (int X, int Y)[] inside, (int X, int Y)[] outside)
    {
        foreach (var (x, y) in inside.Concat(outside))
        {
            // One loop serves both lists: a point has to match when it is in the first and must
            // not match when it is in the second.
            var expected = inside.Contains((x, y));
            // Compares the exact colour, so the graphic needs one that differs from what lies
            // around and over it. Reading the pixel also steps the loop, so the hit test below
            // sees the new layout.
            Assert.True(expected == (PixelAt(x, y) == graphic.Color), $"drawn at {x}, {y}: {PixelAt(x, y)}");
            // The first hit is the topmost. Where nothing is hit the default has no object, which
            // counts as not hit.
            var top = runtime.Events.RayCastAll(new Vector2(x, y)).FirstOrDefault().Object;
            Assert.True(expected == (top == graphic.SceneObject), $"hit at {x}, {y}: {top}");
        }
    }

    private Color PixelAt(int x, int y)
    {
        runtime.Loop.Step(0.01);
        using var picture = surface.Snapshot()!;
        using var pixels = picture.PeekPixels();
        // Skia counts rows from the top and the tests count from the bottom, so y = 0 reads row 99
        // on a screen 100 high.
        return Color.FromSkia(pixels.GetPixelColor(x, picture.Height - 1 - y));
    }

    /// <summary>
    /// Paints nothing and counts how often it is asked to, which tells whether a frame was really
    /// drawn.
    /// </summary>
    private sealed class Witness : Graphic
    {
        public int Drawn { get; private set; }

        protected internal override void Paint(DrawContext context, float alpha) => Drawn++;
    }

    /// <summary>
    /// Keeps each size that its object is told of, so a test can see both the values and how many
    /// times they were sent.
    /// </summary>
    private sealed class Listener : Component
    {
        public List<Vector2> Sizes { get; } = [];

        protected override void OnRectChanged() => Sizes.Add(RectTransform.Size);
    }
}
