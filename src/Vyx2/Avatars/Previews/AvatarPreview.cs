using Engine.Drawing;
using Vyx2.Account;
using Zephra.Avatars;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Shows an avatar that is being dressed, and takes the pictures of it that other players see.</summary>
public abstract class AvatarPreview : ZephraBehaviour
{
    private const int BlankSize = 4;

    /// <summary>Raised when the player's avatar could not be loaded. The player is told, and the screen must close.</summary>
    public event Action? LoadFailed;

    /// <summary>The camera that shows the avatar on the screen.</summary>
    public Camera? PreviewCamera { get; set; }

    /// <summary>The camera for pictures of the whole avatar.</summary>
    public Camera? SnapshotCamera { get; set; }

    /// <summary>The camera for pictures of the face.</summary>
    public Camera? ThumbnailCamera { get; set; }

    public VyxAvatarModel? Model { get; private set; }

    protected abstract IUgcModelView View { get; }

    protected static AvatarConfiguration Configuration => GameConfig.Instance.AvatarConfiguration ?? new AvatarConfiguration();

    public static AvatarPreview? FindAndSetup(RectTransform area)
    {
        var preview = App.Scenes.Find<AvatarPreview>();
        preview?.SetupPreviewCamera(area);
        return preview;
    }

    public void SetAvatarModel(VyxAvatarModel model)
    {
        Model = model;
        View.SetModel(model);
    }

    public async Task<LookDataModel> GenerateLookAsync()
    {
        var look = DataModels.Get<LookDataModel>();
        look.CachedTexture = look.CachedFullBodyTexture = await GetFullBodySnapshot() ?? new Texture(BlankSize, BlankSize);
        look.CachedFaceTexture = await GetFaceSnapshot() ?? new Texture(BlankSize, BlankSize);
        Managers.GlobalValuesManager.Set<LastEditedAvatar>(look);
        return look;
    }

    public virtual Task<Texture?> GetSnapshot() => GetFaceSnapshot();

    public virtual Task<Texture?> GetFullBodySnapshot() => Task.FromResult(
        Take(SnapshotCamera, Configuration.GetFullBodySnapshotResolution(), "Cannot create full body snapshot: Snapshot Camera hasn't been set."));

    public virtual Task<Texture?> GetFaceSnapshot() => Task.FromResult(
        Take(ThumbnailCamera, Configuration.GetFaceSnapshotResolution(), "Cannot create face snapshot: Thumbnail Camera hasn't been set."));

    /// <summary>Shows the avatar in the given area of the window, behind all screens.</summary>
    public virtual void SetupPreviewCamera(RectTransform area)
    {
        PreviewCamera!.Viewport = area.GetViewportRect(area.GetCanvasCamera()!);
        PreviewCamera.Depth = -1f;
    }

    protected abstract Task<VyxAvatarModel> GetCurrentUserLook(CancellationToken token);

    protected abstract Task<VyxAvatarModel> GetDefaultLook();

    protected override void OnStart() => ShowFirstLook().Detach("The avatar could not be shown");

    /// <summary>Loads the player's avatar, or fails. Never returns an empty replacement, which he might save over his own avatar.</summary>
    protected async Task<VyxAvatarModel> LoadStoredAvatar(CancellationToken token)
    {
        try
        {
            if (await AvatarModelHelper.LoadModelFromProfileId(Current.Profile!.Id!, token, completeInventoryData: true) is { } model && model.GetItemCount() > 0)
                return model;
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "The player's avatar could not be loaded");
        }

        LoadFailed?.Invoke();
        EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "VYX2_WARDROBE_NO_AVATAR" });
        throw new OperationCanceledException();
    }

    private static Texture? Take(Camera? camera, PixelSize size, string withoutCamera)
    {
        if (camera.IsAlive())
            return camera.TakePicture(size.Width, size.Height);

        Report.Error(withoutCamera);
        return null;
    }

    private async Task ShowFirstLook()
    {
        var lifetime = Lifetime;
        var model = string.IsNullOrEmpty(Current.Profile?.Id) ? await GetDefaultLook() : await GetCurrentUserLook(lifetime);
        lifetime.ThrowIfCancellationRequested();
        SetAvatarModel(model);
        Managers.GlobalValuesManager.Set<CurrentAvatarPreview>(this);
    }
}
