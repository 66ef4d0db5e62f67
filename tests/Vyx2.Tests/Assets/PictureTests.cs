/*
 * Tests the handling of pictures: loading a thing into the visualizer, taking a snapshot of an
 * avatar, choosing a material by the size of a texture and sharing a picture. The visualizer loads
 * from AssetsInMemory, where InUse lists the assets that are held, and slow loading lets a test
 * act before Deliver completes the requests. The constructor offers "lamp" and "chair" but no
 * "vase", which is the one that fails.
 */
using System.Numerics;
using Engine.Drawing;
using Vyx2.Assets;

namespace Vyx2.Tests;

public sealed class PictureTests : IDisposable
{
    private readonly TemporaryContent content = new();
    private readonly RecordingLog log = RecordingLog.Install();
    private readonly AssetsInMemory assets = AssetsInMemory.Install();
    private readonly RenderTextureVisualizer visualizer;

    public PictureTests()
    {
        content.Write("config/GameConfig.json", """{ "type": "GameConfig" }""");
        visualizer = new SceneObject("visualizer").AddComponent<RenderTextureVisualizer>();
        // Layer 9 is set on the root alone, so a loaded thing can only have it by taking it over.
        visualizer.Root = new SceneObject("root", visualizer.Transform) { Layer = 9 };
        foreach (var name in (string[])["lamp", "chair"])
        {
            var template = new SceneObject(name);
            // The child lets a test see whether the layer also reaches the parts below the loaded
            // thing.
            _ = new SceneObject("part", template.Transform);
            assets.Assets[name] = template;
        }
    }

    public void Dispose() => content.Dispose();

    [Fact]
    public void Two_who_ask_for_the_same_thing_wait_for_one_load()
    {
        assets.IsSlow = true;
        var (first, second) = (visualizer.LoadAsset("lamp"), visualizer.LoadAsset("lamp"));
        // Two requests, but the asset is taken only once. Both tasks stay open until it is
        // delivered.
        Assert.Equal(["lamp"], assets.InUse);
        Assert.False(first.IsCompleted || second.IsCompleted);

        assets.Deliver();
        Assert.True(first.IsCompletedSuccessfully && second.IsCompletedSuccessfully);
        Assert.Equal(["lamp"], Shown());
        Assert.Equal(9, visualizer.GetLoadedContent()!.Transform.Children[0].SceneObject.Layer);
    }

    [Fact]
    public void A_newer_wish_replaces_the_older_one_and_keeps_nobody_waiting()
    {
        assets.IsSlow = true;
        var first = visualizer.LoadAsset("lamp");
        var second = visualizer.LoadAsset("chair");
        // The overtaken request ends at once and as a success, not as cancelled, so whoever awaits
        // it goes on without an exception.
        Assert.True(first.IsCompletedSuccessfully);

        assets.Deliver();
        Assert.True(second.IsCompletedSuccessfully);
        Assert.Equal(["chair"], Shown());
        // The lamp must also be given back, or it would stay in use without being shown.
        Assert.Equal(["chair"], assets.InUse);
    }

    [Fact]
    public void What_failed_to_load_can_be_asked_for_again()
    {
        visualizer.LoadAsset("lamp");
        visualizer.LoadBlindAsset("vase", "asset");
        Assert.Equal(["[RenderTextureVisualizer] Failed to load texture: vase"], log.Errors);
        // A failed load leaves the thing shown before in its place.
        Assert.Equal(["lamp"], Shown());

        // The failure must not be remembered: once the asset exists, the same request succeeds and
        // replaces the lamp.
        assets.Assets["vase"] = new SceneObject("vase");
        visualizer.LoadBlindAsset("vase", "asset");
        Assert.Equal(["vase"], Shown());
    }

    /// <summary>
    /// The longer side gets 512 pixels and the other follows the proportions: 4 by 2 gives 512 by
    /// 256, and 1 by 3 gives 512 / 3 = 170.67, rounded to 171.
    /// </summary>
    [Theory]
    [InlineData(4f, 2f, 512, 256)]
    [InlineData(1f, 3f, 171, 512)]
    public void An_avatar_fills_its_picture(float width, float height, int pixelsWide, int pixelsHigh)
    {
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.IsOrthographic = true;
        camera.Transform.Position = new Vector3(0f, 0f, -10f);
        var avatar = new SceneObject("avatar").AddComponent<SpriteRenderer>();
        avatar.Sprite = new Sprite(new Texture(100, 100));
        avatar.Transform.LocalScale = new Vector3(width, height, 1f);
        // The avatar stands away from the camera, which has to move to 7 and 3 to take it, but
        // must keep its own depth of -10.
        avatar.Transform.Position = new Vector3(7f, 3f, 0f);

        var picture = camera.GetSkeletalAvatarFullBodySnapshot(avatar);

        Assert.Equal((pixelsWide, pixelsHigh), (picture.Width, picture.Height));
        Assert.Equal(new Vector3(7f, 3f, -10f), camera.Transform.Position);
    }

    /// <summary>
    /// Height and width together decide: 64 wide and four, three or one times as high gives three
    /// different shaders, while a square of 32 stays plain. In the world only the size 64 by 256
    /// has a colourable shader.
    /// </summary>
    [Theory]
    [InlineData(64, 256, "VYX/ColourableTexture", "VYX/ColourableUnlitTexture")]
    [InlineData(64, 192, "VYX/ColourableTextureOLD", Material.Plain)]
    [InlineData(64, 64, "VYX/GradientColourableTexture", Material.Plain)]
    [InlineData(32, 32, Material.Plain, Material.Plain)]
    public void The_shape_of_a_picture_says_how_it_is_coloured(int width, int height, string shader, string shaderInWorld)
    {
        var texture = new Texture(width, height);

        Assert.Equal((shader, shaderInWorld), (TextureUtilities.GetColourableMaterial(texture).Shader, TextureUtilities.GetColourableMaterial3D(texture).Shader));
    }

    [Fact]
    public void A_shared_picture_is_named_after_its_time()
    {
        ShareTexture.Share(new Texture(2, 2));
        ShareTexture.Share(null);

        var platform = (HeadlessPlatform)App.Platform;
        // Exactly one picture was shared, so the null added none and only wrote an error. The hour
        // may vary, but minutes and seconds must be zero.
        Assert.Matches(@"^Your-Look-From-20\d\d-\d\d-\d\d_\d\d-00-00\.png$", Assert.Single(platform.SharedPictures).Key);
        Assert.Equal(["You are trying to Share a null texture"], log.Errors);
    }

    private string[] Shown()
    {
        // One frame runs first, so the names are read after the visualizer has had a step to put
        // its changes into effect.
        App.Loop.Step(0.02);
        return [.. visualizer.GetRootTransform().Children.Select(child => child.Name)];
    }
}
