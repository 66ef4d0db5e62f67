/*
 * Checks that a frame repaints the areas where something changed and no more. The stage paints
 * onto a RepaintProof, whose Painted holds the rectangles of the latest frame and whose Faults
 * must stay empty. Tests build a small scene with Add, run a first frame that paints the whole 400
 * by 300 screen, and then pass single changes to Changes, which steps once and measures the
 * painted area. A change is only measured rightly if the frames before it have settled.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;
using SkiaSharp;

namespace Engine.Tests;

public sealed class RepaintTests : IDisposable
{
    private readonly Runtime runtime = new(new RuntimeOptions { SortingLayers = ["Shadows", "Default", "Most Top"] });
    private readonly RepaintProof surface = new();
    private readonly Camera camera;
    private readonly Canvas canvas;

    public RepaintTests()
    {
        runtime.Screen.Resize(400, 300);
        runtime.Stage.Surface = surface;
        camera = ScreenCanvas.AddCamera();
        canvas = ScreenCanvas.Add(camera);
    }

    public void Dispose()
    {
        // The runtime goes first, since its stage still holds the surface.
        runtime.Dispose();
        surface.Dispose();
    }

    [Fact]
    public void Only_what_changes_is_painted_again_and_nothing_that_changes_is_left_out()
    {
        var picture = new Texture(8, 8);
        picture.SetPixels([.. Enumerable.Repeat(Color.White, 64)]);
        // The two images are 100 wide and 50 apart, so they overlap by half. That makes their
        // order visible, which the change of sibling index below relies on.
        var (low, high) = (Add<RawImage>("low", -300f, canvas.Transform), Add<RawImage>("high", -250f, canvas.Transform));
        low.Color = new Color(1f, 0f, 0f);
        low.Texture = high.Texture = picture;
        var text = Add<TextGraphic>("text", 300f, canvas.Transform);
        text.Text = "Hello";
        var window = Add<RawImage>("window", 0f, canvas.Transform);
        window.SceneObject.AddComponent<RectMask>();
        // The window reaches from -50 to 50 and this image from 10 to 110, so the mask cuts it off
        // at 50. Moved to -60 it shows from -50 to -10, and both the old and the new strip need
        // paint.
        var inside = Add<RawImage>("inside", 60f, window.Transform);
        inside.Color = new Color(0f, 0f, 1f);
        Step();
        Assert.Equal([new SKRectI(0, 0, 400, 300)], surface.Painted);

        Step();
        Assert.Empty(surface.Painted);

        Changes(() => low.Color = new Color(0f, 1f, 0f));
        Changes(() => low.Transform.SiblingIndex = 3);
        // Both images share this texture, so one pixel touches two places on the screen.
        Changes(() => picture.SetPixel(2, 2, Color.Black));
        Changes(() => text.Text = "Good bye");
        Changes(() => text.OwnMaterial.SetColor("_FaceColor", new Color(1f, 0f, 0f)));
        Changes(() => inside.RectTransform.AnchoredPosition = new Vector2(-60f, 20f));
        Changes(() => high.SceneObject.SetActive(false));
        Changes(() => high.SceneObject.SetActive(true));
        Changes(() => text.DestroyNow());

        // The background lies behind everything, so this change has to repaint the full screen and
        // can't go through Changes, which allows a quarter at most.
        camera.Clear = CameraClear.Color;
        camera.Background = new Color(0.5f, 0.5f, 0.5f);
        Step();
        Assert.Equal([new SKRectI(0, 0, 400, 300)], surface.Painted);
        Assert.Empty(surface.Faults);
    }

    [Fact]
    public void While_nearly_everything_changes_all_is_painted_and_soon_after_that_only_changes_are()
    {
        var backdrop = Add<RawImage>("backdrop", 0f, canvas.Transform);
        // Far larger than the screen, so a new colour here touches every pixel.
        backdrop.RectTransform.SizeDelta = new Vector2(5000f, 5000f);
        var thing = Add<RawImage>("thing", 0f, canvas.Transform);
        for (var i = 0; i < 20; i++)
        {
            (backdrop.Color, thing.Color) = (new Color(0f, i / 20f, 0f), new Color(i / 20f, 0f, 0f));
            Step();
            Assert.Equal([new SKRectI(0, 0, 400, 300)], surface.Painted);
        }

        // Quiet frames give the stage time to go back from painting everything to painting
        // changes. Without them the check below could still meet a full repaint.
        for (var i = 0; i < 20; i++)
            Step();
        Changes(() => thing.Color = Color.Black);
        Assert.Empty(surface.Faults);
    }

    [Fact]
    public void What_is_drawn_past_the_context_is_painted_again_in_each_frame()
    {
        new SceneObject("stranger").AddComponent<Stranger>().SceneObject.Layer = LayerTable.UI;
        Step();
        Step();

        // Nothing changed between the two steps, yet one area is painted, because the stage can't
        // know what a renderer draws straight onto the canvas.
        Assert.Single(surface.Painted);
        Assert.Empty(surface.Faults);
    }

    [Fact]
    public void A_frame_that_is_left_out_while_the_player_only_watches_takes_no_memory()
    {
        var thing = Add<RawImage>("thing", 0f, canvas.Transform);
        // Many frames run first, so that code is compiled and buffers have grown before memory is
        // measured.
        for (var i = 0; i < 400; i++)
            Step();
        thing.Color = Color.Black;
        runtime.Loop.Step(0.1);
        Assert.NotEmpty(surface.Painted);

        // The counter covers this thread alone, and its second reading is taken before
        // Assert.Equal runs, so only the two steps are measured.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Step();
        Step();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void A_mask_that_holds_nothing_costs_no_pixel()
    {
        var window = Add<RawImage>("window", 0f, canvas.Transform);
        window.Texture = new Texture(8, 8);
        // With its image hidden and no children to clip, the mask has no visible effect, so moving
        // it must paint nothing.
        window.SceneObject.AddComponent<Mask>().ShowsImage = false;
        Step();

        window.RectTransform.AnchoredPosition = new Vector2(60f, 0f);
        Step();
        Assert.Empty(surface.Painted);
    }

    [Fact]
    public void A_live_view_is_painted_where_it_has_changed_and_shows_no_change_where_there_is_none()
    {
        var view = new SceneObject("view").AddComponent<Camera>();
        // The view sees layer 7 alone, where the sprite is put, and so doesn't see the image that
        // shows its own target.
        view.Mask = 1 << 7;
        view.IsOrthographic = true;
        view.Background = new Color(0f, 0f, 1f);
        (view.Transform.Position, view.Target) = (new Vector3(0f, 0f, -10f), new RenderTexture(100, 100));
        var white = new Texture(10, 10);
        white.SetPixels([.. Enumerable.Repeat(Color.White, 100)]);
        var thing = new SceneObject("thing") { Layer = 7 }.AddComponent<SpriteRenderer>();
        thing.Sprite = new Sprite(white, pixelsPerUnit: 10f);
        Add<RawImage>("screen", 0f, canvas.Transform).Texture = view.Target;
        Step();
        Step();
        Assert.Empty(surface.Painted);

        thing.Transform.Position = new Vector3(2f, 1f, 0f);
        Step();
        Assert.NotEmpty(surface.Painted);
        // A fresh picture of the whole view is the measure: a target that was repainted in part
        // must match it pixel for pixel.
        Assert.Equal(view.TakePicture(100, 100).GetPixels(), view.Target!.GetPixels());

        // A render by hand between two frames must not make the next step miss the colour change
        // that follows it.
        view.Render();
        thing.Color = new Color(1f, 0f, 0f);
        Step();
        Assert.Equal(view.TakePicture(100, 100).GetPixels(), view.Target!.GetPixels());
        Assert.Empty(surface.Faults);
    }

    private static T Add<T>(string name, float x, Transform parent)
        where T : Graphic, new()
    {
        var rect = new SceneObject(name, parent, rect: true).AddComponent<T>().RectTransform;
        (rect.AnchoredPosition, rect.SizeDelta) = (new Vector2(x, 0f), new Vector2(100f, 100f));
        return rect.SceneObject.Get<T>()!;
    }

    /// <summary>
    /// Runs one change and one frame, then requires between 1 and 30000 painted pixels, a quarter
    /// of the screen. Areas are summed, so overlapping rectangles count twice.
    /// </summary>
    private void Changes(Action change)
    {
        change();
        Step();
        Assert.NotEmpty(surface.Painted);
        Assert.InRange(surface.Painted.Sum(area => area.Width * area.Height), 1, 400 * 300 / 4);
    }

    private void Step()
    {
        // Marks the stage before the loop runs, so a step with no change of its own still puts the
        // repaint logic to work.
        runtime.Stage.MarkChanged();
        runtime.Loop.Step(0.01);
    }

    private sealed class Stranger : Renderer
    {
        public override Bounds Bounds => new(Transform.Position, Vector3.One);

        protected internal override void Draw(DrawContext context)
        {
            context.SetPlane(Transform.LocalToWorld);
            // Goes to the canvas itself instead of a drawing method of the context, which is the
            // case under test.
            context.Canvas.DrawRect(0f, 0f, 1f, 1f, new SKPaint());
        }
    }
}
