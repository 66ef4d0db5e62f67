/*
 * Sets up what avatar tests share and gives them helpers to build outfits, spawn avatars, wait for
 * them and look at them. The constructor prepares assets, managers and flags in a fixed order,
 * after the player has signed in. A test then usually goes from Outfit and Item through Spawn to
 * Settled, and on to Playing or Seen.
 */
using System.Numerics;
using EndToEnd.Net;
using Engine;
using Engine.Drawing;
using Engine.Skeletons;
using Vyx2.Avatars;
using Zephra.Assets;
using Zephra.Core;

namespace EndToEnd.Avatars;

/// <summary>A signed-in player whose avatars come from the real asset service.</summary>
public abstract class Dressing : IDisposable
{
    /// <summary>
    /// Stays in reach after registration, so LoadsByName can still switch the flag in the middle of
    /// a test.
    /// </summary>
    private readonly ConfigRepository flags = new();

    protected Dressing()
    {
        _ = new EventBus();
        new SceneObject("behaviours").AddComponent<BehaviourManager>();
        Managers.AssetManager = AssetManagerFactory.CreateDefault();
        // Finished before Managers.Initialize is called, so the managers start with an asset
        // manager that is ready.
        Finish(Managers.AssetManager.InitializeAsync(GameConfig.Instance.AssetManager!, CancellationToken.None));
        Managers.Initialize();
        ServiceLocator.GetInstance<IInjector>().Register<IConfigProvider>(new ConfigProvider(flags));
        LoadsByName(true);
        AvatarSetup.Initialize();
    }

    /// <summary>
    /// Property initialisers run before the constructor body, so the player is signed in before any
    /// of the setup there.
    /// </summary>
    private protected SignedInPlayer Player { get; } = new("Anna");

    public void Dispose()
    {
        Player.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Parsed anew on each call, so a test may change its model without affecting another avatar in
    /// the same outfit.
    /// </summary>
    protected static VyxAvatarModel Outfit(string name = "girl_1") => AvatarModelHelper.ParseRaw(App.Resources.Load<TextAsset>("outfits/" + name).Bytes);

    protected static SimpleVyxAvatarItemModel Item(string asset, string type, params Color[] colors) => new() { Asset = asset, Types = [type], Colors = colors };

    protected static SkeletalAvatarRenderer Spawn(VyxAvatarModel model, bool baked = false)
    {
        var renderer = App.Resources.Load<Template>("templates/" + AvatarModelHelper.TEMPLATE_NAME).Instantiate().Get<SkeletalAvatarRenderer>()!;
        // Set before the model, because SetModel is what sets off the dressing.
        renderer.BakeSkin = baked;
        renderer.SetModel(model);
        return renderer;
    }

    protected static SkeletalAvatarRenderer Show(VyxAvatarModel model, bool baked = false) => Settled(Spawn(model, baked));

    protected static SkeletalAvatarRenderer Settled(SkeletalAvatarRenderer avatar)
    {
        // Lets a change just made to the model be noticed; otherwise the condition could still
        // hold from before and the wait would end at once.
        RunFrames(2);
        Until(() => avatar is { AvatarHasUpdatedSkinOnce: true, CountToLoad: 0 } && avatar.Get<SkeletalAnimationController>()!.IsReady());
        return avatar;
    }

    protected static void Until(Func<bool> condition) => Finish(App.Loop.Until(condition));

    /// <summary>
    /// Gives null while the track has no entry.
    /// </summary>
    protected static string? Playing(Component avatar, TrackType track = TrackType.Default) =>
        avatar.Get<SkeletonAnimator>()!.Tracks.GetCurrent((int)track)?.Animation.Name;

    /// <summary>How many pixels of a picture of the figure have the colour.</summary>
    protected static int Seen(Component figure, Color color)
    {
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.Transform.Position = figure.Transform.Position + new Vector3(0f, 1f, -10f);
        camera.IsOrthographic = true;
        // Shows 2.2 units of height and, at 120 by 300 pixels, 0.88 of width, so a neighbour five
        // units away stays out of the picture.
        camera.OrthographicSize = 1.1f;
        camera.Clear = CameraClear.Color;
        camera.Background = Color.Clear;
        var pixels = camera.TakePicture(120, 300).GetPixels();
        camera.SceneObject.DestroyNow();
        // The distance covers all four channels, so the transparent background does not count as
        // an opaque colour, and blended edges mostly drop out.
        return pixels.Count(pixel => Vector4.Distance(pixel.ToVector(), color.ToVector()) < 0.03f);
    }

    protected void LoadsByName(bool does) => flags.Set("animation_v2_flag", does);
}
