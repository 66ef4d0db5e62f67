using Vyx2.Account;

namespace Vyx2.Avatars;

/// <summary>The avatar of a hosted clothes shop, whose binder dresses the very model that is shown.</summary>
public sealed class VYX2AvatarPreview : RenderedAvatarPreview
{
    private bool isRepairing;

    /// <summary>Without it nothing is shown until a model is set.</summary>
    public bool AutoLoadLoggedInAvatar { get; set; } = true;

    /// <summary>False while the first model is being repaired and saved; nothing may be tried on it then.</summary>
    public bool IsReady => Model is not null && !isRepairing;

    [NotAuthored]
    public VyxAvatarModel? AvatarModel
    {
        get => Model;
        set
        {
            if (value is not null && value != Model)
                SetAvatarModel(value);
        }
    }

    public static VyxAvatarModel GetDefaultModel() => new();

    public static void FixGender(VyxAvatarModel avatarModel) => avatarModel.Gender = AvatarGender.GetGender() ?? avatarModel.Gender;

    /// <summary>Where the stored avatar cannot be loaded, the player is told, <see cref="AvatarPreview.LoadFailed"/> is raised and the task is cancelled.</summary>
    public async Task<VyxAvatarModel> GetLoggedInAvatarModel(CancellationToken token)
    {
        if (string.IsNullOrEmpty(Current.Profile?.Id))
            return GetDefaultModel();

        var model = await LoadStoredAvatar(completeInventoryData: true, token);
        await CheckAndFixAvatar(model, token);
        return model;
    }

    public Task CheckAndFixAvatar(VyxAvatarModel avatarModel, CancellationToken token)
    {
        FixGender(avatarModel);
        return FixSkinColor(avatarModel, token);
    }

    /// <summary>A repaired avatar is shown, since it is the preview that gets saved.</summary>
    public async Task FixSkinColor(VyxAvatarModel avatarModel, CancellationToken token)
    {
        if (!await SkinColorFixer.FixSkinColor(avatarModel, token))
            return;

        token.ThrowIfCancellationRequested();
        try
        {
            (isRepairing, AvatarModel) = (true, avatarModel);
            await Controllers.Get<AvatarSavingController>().SaveAvatarFromPreview(this);
        }
        finally
        {
            isRepairing = false;
        }

        token.ThrowIfCancellationRequested();
        ResumeAnimations();
    }

    protected override Task<VyxAvatarModel> GetCurrentUserLook(CancellationToken token) => GetLoggedInAvatarModel(token);

    protected override void OnStart()
    {
        if (AutoLoadLoggedInAvatar)
            base.OnStart();
    }
}
