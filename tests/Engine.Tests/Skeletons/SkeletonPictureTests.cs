/*
 * Checks skeleton rendering by the colours in a picture: bending, repacked and baked skins, and
 * fading. The constructor sets up a black orthographic view and a puppet at scale 1; tests dress
 * it with Wear, swap its skin for a packed one and read points through ColorsAt. Places are in
 * figure units, which equal pixels here.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Skeletons;

namespace Engine.Tests;

public sealed class SkeletonPictureTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly Camera camera;
    private readonly SkeletonRenderer renderer;
    private readonly Skeleton skeleton;

    public SkeletonPictureTests()
    {
        camera = new SceneObject("camera").AddComponent<Camera>();
        camera.IsOrthographic = true;
        // Half the height of the view: 200 units on 200 pixels make one pixel per unit.
        camera.OrthographicSize = 100f;
        camera.Background = Color.Black;
        camera.Transform.Position = new Vector3(0f, 50f, -10f);
        var animator = new SceneObject("puppet").AddComponent<SkeletonAnimator>();
        (animator.Asset, animator.Scale) = (Puppet.Body, 1f);
        (renderer, skeleton) = (animator.SceneObject.AddComponent<SkeletonRenderer>(), animator.Skeleton);
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_bent_limb_keeps_its_width_and_a_hidden_renderer_knows_its_bounds()
    {
        skeleton.Wear(Puppet.Layer("shirt", "arm"), Color.Red);
        skeleton.FindBone("forearm")!.Rotation = 90f;
        // The lower arm now points right, filling y 40 to 60 up to x 50. The first two points lie
        // near its edges, the third at the outside of the elbow, and the last where the straight
        // arm used to hang.
        Assert.Equal([Color.Red, Color.Red, Color.Red, Color.Black], ColorsAt((40, 42), (40, 57), (-6, 45), (0, 20)));

        renderer.Enabled = false;
        skeleton.ScaleX = -1f;

        // Mirroring turns the reach of 50 to the right into -50, and the bounds must follow
        // although nothing is drawn.
        Assert.Equal((-50f, 100f), (MathF.Round(renderer.Bounds.Min.X), MathF.Round(renderer.Bounds.Max.Y)));
    }

    [Fact]
    public void A_repacked_skin_takes_colours_of_its_own_and_shrinks_until_it_fits()
    {
        var shirt = skeleton.Wear(Puppet.Layer("shirt", "trunk"), Color.Red);
        // The strip is 100 high, so it can't fit into 64 without shrinking.
        using var packed = SkinPacker.Repack(skeleton.Skin!, "packed", new PackOptions(MaxSize: 64));
        skeleton.Skin = packed.Skin;
        Assert.Equal([Color.Red], ColorsAt((0, 50)));

        packed.Skin.FindAll("shirt.trunk").Single().Color = Color.Blue;

        Assert.Equal([Color.Blue, Color.Red], [.. ColorsAt((0, 50)), shirt.Skin!.FindAll("shirt.trunk").Single().Color]);
        Assert.InRange(packed.Texture.Height, 1, 64);
    }

    [Fact]
    public void A_baked_skin_still_blinks_and_outlives_its_add_ons()
    {
        var coat = skeleton.Wear(Puppet.Layer("coat", "trunk"), Color.Green);
        skeleton.Wear(Puppet.Layer("shirt", "trunk"), Color.Red);
        skeleton.Wear(Puppet.Layer("shirt", "eye") with { Group = "eye" }, Color.Blue);

        skeleton.Skin = Bake(CancellationToken.None).Skin;
        skeleton.Remove(coat);

        // Three strips become two: red and green on the trunk merge, while blue stays apart
        // because it only shows while the eye is open.
        Assert.Equal(2, skeleton.Skin.Count);
        Assert.Equal([Color.Blue], ColorsAt((0, 50)));
        skeleton.SlotGroups.TrySetState("eye", "closed");
        Assert.Equal([Color.Green], ColorsAt((0, 50)));
        Assert.ThrowsAny<OperationCanceledException>(() => Bake(new CancellationToken(canceled: true)));
    }

    [Fact]
    public void A_fading_figure_does_not_show_what_it_wears_underneath()
    {
        skeleton.Wear(Puppet.Layer("shirt", "trunk"), Color.Red);
        skeleton.Wear(Puppet.Layer("coat", "trunk"), Color.Blue);
        using var packed = SkinPacker.Repack(skeleton.Skin!, "packed", new PackOptions());
        skeleton.Skin = packed.Skin;

        packed.Material.SetColor("_Color", Color.White.WithAlpha(0.5f));

        var seen = ColorsAt((0, 50)).Single();
        // Blue at half strength over black gives 0.5. Had the two layers been blended one by one,
        // red would shine through with 0.25.
        Assert.Equal((0f, 0.5f), (seen.R, MathF.Round(seen.B, 1)));
    }

    private PackedSkin Bake(CancellationToken token)
    {
        var bake = SkinPacker.BakeAsync(skeleton.Skin!, skeleton, "baked", new PackOptions { MostPixelsPerUnit = 0.5f, HasFewRows = true }, token);
        // The loop has to be stepped while the bake is under way; blocking on the result straight
        // away would leave no one to run it. GetResult then rethrows a cancellation as it is, not
        // wrapped in an AggregateException.
        while (!bake.IsCompleted)
        {
            runtime.Loop.WaitForWork(TimeSpan.FromMilliseconds(10));
            runtime.Loop.Step(0.01);
        }

        return bake.GetAwaiter().GetResult();
    }

    private Color[] ColorsAt(params (int X, int Y)[] places)
    {
        var picture = camera.TakePicture(200, 200);
        // Moves figure units to pixels: the view starts at x -100 and y -50, so (0, 50) is read at
        // (100, 100).
        return [.. places.Select(place => picture.GetPixel(place.X + 100, place.Y + 50))];
    }
}
