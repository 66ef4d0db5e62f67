using Vyx2.Account;

namespace Vyx2.Avatars;

/// <summary>The avatar of a hosted clothes shop. The shop's binder changes the displayed model directly, not a copy.</summary>
public sealed class VYX2AvatarPreview : RenderedAvatarPreview
{
    private bool isRepairing;

    /// <summary>Whether to show the player's own avatar at the start. If false, nothing is shown until a model is set.</summary>
    public bool AutoLoadLoggedInAvatar { get; set; } = true;

    /// <summary>Whether items can be tried on. False until the first model has loaded, and while it is being repaired and saved.</summary>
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

    /// <summary>Loads the player's avatar. On failure he is told, and <see cref="AvatarPreview.LoadFailed"/> is raised.</summary>
    public async Task<VyxAvatarModel> GetLoggedInAvatarModel(CancellationToken token)
    {
        if (string.IsNullOrEmpty(Current.Profile?.Id))
            return GetDefaultModel();

        var model = await LoadStoredAvatar(token);
        await CheckAndFixAvatar(model, token);
        return model;
    }

    public Task CheckAndFixAvatar(VyxAvatarModel avatarModel, CancellationToken token)
    {
        FixGender(avatarModel);
        return FixSkinColor(avatarModel, token);
    }

    /// <summary>Repairs a skin colour that the player does not own. The avatar is then shown too, because saving uses the shown one.</summary>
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
