using Engine.Drawing;
using Vyx2.Assets;
using Zephra.Creations;

namespace Vyx2.Avatars;

/// <summary>A preview whose avatar moves, and stands still for its pictures.</summary>
public abstract class RenderedAvatarPreview : AvatarPreview
{
    private static readonly StaticState<bool> SaveHasFailed = new(() => false);

    /// <summary>A picture is taken without a garment that needs longer than this to come.</summary>
    private const double LongestWaitSeconds = 10;

    public SkeletalAvatarRenderer AvatarRenderer { get; set; } = null!;

    /// <summary>
    /// The backend may have stored that outfit all the same, so even the one that the player came in has to be saved then, if need
    /// be from the next screen.
    /// </summary>
    [NotAuthored]
    public bool HasFailedToSave
    {
        get => SaveHasFailed.Value;
        set => SaveHasFailed.Value = value;
    }

    protected override IUgcModelView View => AvatarRenderer;

    /// <summary>The avatar stands still afterwards.</summary>
    public override async Task<Texture?> GetFullBodySnapshot() =>
        await PoseFor(SnapshotCamera) is { } camera ? camera.GetSkeletalAvatarFullBodySnapshot(AvatarRenderer) : null;

    /// <summary>The avatar stands still afterwards.</summary>
    public override async Task<Texture?> GetFaceSnapshot() => await PoseFor(ThumbnailCamera) is null ? null : await base.GetFaceSnapshot();

    /// <summary>For a screen that stays open after the pictures were taken.</summary>
    public void ResumeAnimations() => AvatarRenderer.Get<SkeletalAnimationController>()!.Play(SkeletalAvatarConstants.AnimationIdle, loop: true);

    protected override async Task<VyxAvatarModel> GetDefaultLook()
    {
        if (Configuration.GetDefaultAvatarAssetKeys() is not [var key, ..])
            return new VyxAvatarModel();

        using var loader = Managers.AssetManager.LoadAssetAsync<TextAsset>(key);
        var file = await loader ?? throw new InvalidOperationException($"The default avatar '{key}' could not be loaded. {loader.ErrorMessage}");
        return UGCDeserializer.DeserializeModel(file.Text) is SkeletalAvatarModel old ? AvatarModelHelper.ConvertToNewModel(old) : new VyxAvatarModel();
    }

    /// <summary>Gives the camera once the avatar wears all that its model does and stands at rest.</summary>
    private async Task<Camera?> PoseFor(Camera? camera)
    {
        if (!camera.IsAlive())
            return null;

        var deadline = App.Clock.RealTime + LongestWaitSeconds;
        await App.Loop.Until(() => (AvatarRenderer.CountToLoad == 0 && !AvatarRenderer.IsDirty()) || App.Clock.RealTime > deadline, Lifetime);
        AvatarRenderer.Get<SkeletalAnimationController>()!.StopAllAnimations();
        await App.Loop.EndOfFrame(Lifetime);
        camera.SceneObject.SetActive(true);
        return camera;
    }
}
