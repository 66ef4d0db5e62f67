/*
 * Checks the image component: loads that overtake each other or fail, how its opacity changes
 * while it loads, is hidden or is disabled, and how a picture in three slices is drawn. Assets
 * answers a load at once unless IsSlow is set, in which case Deliver completes it, and InUse tells
 * which assets are still held. The images start with an opacity of 0.8, so that a lost or altered
 * value shows.
 */
using Engine.Drawing;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class ImageTests : ScreenFixture
{
    private readonly ZephraImage image;

    public ImageTests()
    {
        image = new SceneObject("image", rect: true).AddComponent<ZephraImage>();
        Assets.Assets["first"] = new Sprite(new Texture(2, 2));
        Assets.Assets["second"] = new Sprite(new Texture(2, 2));
        image.Color = Color.White.WithAlpha(0.8f);
    }

    [Fact]
    public void Of_two_loads_only_the_second_shows()
    {
        Assets.IsSlow = true;
        image.Load("first");
        image.Load("second");
        // Transparent until its picture is there; the set opacity returns afterwards.
        Assert.Equal(0f, image.Color.A);

        Assets.Deliver();

        Assert.Same(Assets.Assets["second"], image.Sprite);
        // The overtaken load must not keep its asset.
        Assert.Equal(["second"], Assets.InUse);
        Assert.Equal(0.8f, image.Color.A);
    }

    [Fact]
    public void A_failed_load_leaves_the_picture_and_holds_on_to_it()
    {
        var (loaded, failed) = (0, 0);
        image.Loaded += () => loaded++;
        image.Failed += () => failed++;
        image.Load("first");
        image.Load("   ");
        image.Load("nothing");

        Assert.Same(Assets.Assets["first"], image.Sprite);
        Assert.Equal(["first"], Assets.InUse);
        // The blank and the unknown name bring one failure between them, and neither displaces the
        // picture.
        Assert.Equal((1, 1), (loaded, failed));

        image.SceneObject.DestroyNow();
        Assert.Empty(Assets.InUse);
    }

    [Fact]
    public void An_image_that_code_has_hidden_stays_hidden_when_its_picture_comes()
    {
        Assets.IsSlow = true;
        image.Load("first");
        image.SetImageVisible(false);
        Assets.Deliver();
        Assert.Equal(0f, image.Color.A);

        image.SetImageVisible(true);
        image.SetImageEnabled(false);
        // Disabled means half the set opacity. The copy below gets the full 0.8, not the dimmed
        // value.
        Assert.Equal(0.4f, image.Color.A);
        Assert.Equal(0.8f, image.SceneObject.Instantiate().Get<ZephraImage>()!.Color.A);

        image.Clean();
        Assert.Equal((null, 0.8f), (image.Sprite, image.Color.A));
    }

    [Fact]
    public void Three_slices_keep_the_proportions_of_their_ends()
    {
        var canvas = new SceneObject("canvas", rect: true).AddComponent<Engine.UI.Canvas>();
        canvas.Mode = Engine.UI.CanvasMode.Overlay;
        App.Screen.Resize(1000, 1000);
        image.Transform.SetParent(canvas.Transform, keepWorldPlacement: false);
        image.RectTransform.SizeDelta = new System.Numerics.Vector2(200f, 120f);
        image.Color = Color.White;

        // Red ends of 10 pixels around a blue middle, drawn at twice their height.
        var texture = new Texture(30, 60);
        // The remainder of i by 30 is the column, so columns 10 to 19 are blue in each row.
        texture.SetPixels([.. Enumerable.Range(0, 30 * 60).Select(i => i % 30 is >= 10 and < 20 ? Color.Blue : Color.Red)]);
        image.Sprite = new Sprite(texture, border: new System.Numerics.Vector4(10f, 0f, 10f, 0f));
        image.SliceMode = SliceMethod.SlicedIn3;

        using var surface = new MemorySurface();
        App.Stage.Surface = surface;
        // The image covers 400 to 600 across. At twice the height the ends are 20 wide, up to 420
        // and from 580. A plain stretch would make them about 67 wide and turn 433 and 567 red.
        Assert.Equal([Color.Red, Color.Blue, Color.Blue, Color.Red], ColorsAt((407, 500), (433, 500), (567, 500), (593, 500)));

        image.RectTransform.SizeDelta = new System.Numerics.Vector2(10f, 120f);
        // Too narrow for both ends at full height. Ends that keep their proportions are 5 wide and
        // 30 high, from 485 to 515, so 470 stays unpainted and red meets red in the middle.
        Assert.Equal([true, false, false], ColorsAt((500, 500), (492, 500), (500, 470)).Select(color => color == Color.Red));

        // Runs frames first, so that a size changed just before is in the picture.
        Color[] ColorsAt(params (int X, int Y)[] places)
        {
            Script.RunFrames();
            using var picture = SkiaSharp.SKBitmap.FromImage(surface.Snapshot()!);
            return [.. places.Select(place => Color.FromSkia(picture.GetPixel(place.X, place.Y)))];
        }
    }
}
