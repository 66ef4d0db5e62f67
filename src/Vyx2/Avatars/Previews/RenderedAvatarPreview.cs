using Engine.Drawing;
using Vyx2.Assets;
using Zephra.Creations;

namespace Vyx2.Avatars;

/// <summary>A preview with an animated avatar. The animations stop while its pictures are taken.</summary>
public abstract class RenderedAvatarPreview : AvatarPreview
{
    private static readonly StaticState<bool> SaveHasFailed = new(() => false);

    /// <summary>The longest time in seconds to wait for the avatar's items before a picture is taken.</summary>
    private const double LongestWaitSeconds = 10;

    public SkeletalAvatarRenderer AvatarRenderer { get; set; } = null!;

    /// <summary>
    /// Whether the last save failed. The server may have stored the outfit anyway, so the player's original outfit has to be saved
    /// again, if necessary from the next screen.
    /// </summary>
    [NotAuthored]
    public bool HasFailedToSave
    {
        get => SaveHasFailed.Value;
        set => SaveHasFailed.Value = value;
    }

    protected override IUgcModelView View => AvatarRenderer;

    /// <summary>Takes a picture of the whole avatar. Its animations stay stopped afterwards.</summary>
    public override async Task<Texture?> GetFullBodySnapshot() =>
        await PoseFor(SnapshotCamera) is { } camera ? camera.GetSkeletalAvatarFullBodySnapshot(AvatarRenderer) : null;

    /// <summary>Takes a picture of the face. The avatar's animations stay stopped afterwards.</summary>
    public override async Task<Texture?> GetFaceSnapshot() =>
        await PoseFor(ThumbnailCamera) is { } camera ? camera.GetSkeletalAvatarFaceSnapshot(Configuration.GetFaceSnapshotResolution()) : null;

    /// <summary>Starts the avatar's animations again. For screens that stay open after the pictures were taken.</summary>
    public void ResumeAnimations() => AvatarRenderer.Get<SkeletalAnimationController>()!.Play(SkeletalAvatarConstants.AnimationIdle, loop: true);

    protected override async Task<VyxAvatarModel> GetDefaultLook()
    {
        if (Configuration.GetDefaultAvatarAssetKeys() is not [var key, ..])
            return new VyxAvatarModel();

        using var loader = Managers.AssetManager.LoadAssetAsync<TextAsset>(key);
        var file = await loader ?? throw new InvalidOperationException($"The default avatar '{key}' could not be loaded. {loader.ErrorMessage}");
        return UGCDeserializer.DeserializeModel(file.Text) is SkeletalAvatarModel old ? AvatarModelHelper.ConvertToNewModel(old) : new VyxAvatarModel();
    }

    /// <summary>Stops the animations and returns the camera, once all items have loaded.</summary>
    /// <exception cref="TimeoutException">That takes too long.</exception>
    private async Task<Camera?> PoseFor(Camera? camera)
    {
        if (!camera.IsAlive())
            return null;

        // Everybody sees the picture until he saves another outfit, so nothing may be missing on it.
        AvatarRenderer.WearMissing();
        var deadline = App.Clock.RealTime + LongestWaitSeconds;
        await App.Loop.Until(() => (AvatarRenderer.CountToLoad == 0 && !AvatarRenderer.IsDirty()) || App.Clock.RealTime > deadline, Lifetime);
        if (AvatarRenderer.CountToLoad > 0)
            throw new TimeoutException("There is no picture, because the avatar's clothes are still on their way.");
        AvatarRenderer.Get<SkeletalAnimationController>()!.StopAllAnimations();
        await App.Loop.EndOfFrame(Lifetime);
        camera.SceneObject.SetActive(true);
        return camera;
    }
}
