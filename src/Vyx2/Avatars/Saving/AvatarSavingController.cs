using Vyx2.Account;
using Vyx2.UI;
using Zephra.Avatars;
using Zephra.Creations;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Saves the player's avatar.</summary>
public sealed class AvatarSavingController : BaseController
{
    /// <summary>Without a connection nobody is kept in a screen that he wants to leave.</summary>
    private const double LongestFarewellSeconds = 3;

    /// <summary>False where nothing was saved, or nothing that the backend takes for his avatar.</summary>
    public async Task<bool> SaveAvatarFromPreview(AvatarPreview? preview)
    {
        if (preview?.Model?.Clone() is not { } model)
        {
            Report.Error("There is no avatar to save");
            return false;
        }

        // It is a copy, so that nothing is saved that is tried on while the pictures are taken.
        var profile = Current.Profile!;
        var looks = Controllers.Get<LookController>();
        var look = await looks.GetLookFromPreview(preview);
        EventBus.Instance.Publish(new SkeletalAvatarPreviewEvent(SkeletalAvatarPreviewEventType.PreviewsGenerated));
        if (await looks.SaveLookData(look, model) is not { Id: { } avatarId } creation)
        {
            Report.Error("Could not save the avatar as a creation of " + profile.Id);
            return false;
        }

        DataModels.Get<LookDataModel>().StoredUgcId = avatarId;
        var request = new SetProfileAttributesRequest(profile.Id!, avatarId);
        await request.TrySend(CancellationToken.None);
        if (!request.Completed)
        {
            Report.Error("The profile did not take the avatar that was saved");
            return false;
        }

        AvatarModelHelper.SetCache(profile.Id!, model);
        UpdateSnapshots(creation);
        EventBus.Instance.Publish(new SkeletalAvatarPreviewEvent(SkeletalAvatarPreviewEventType.Saved));
        return true;
    }

    /// <summary>For a screen that stays open after a failure: the player is told, and his avatar moves again.</summary>
    public async Task<bool> SaveOrApologize(RenderedAvatarPreview preview)
    {
        preview.HasFailedToSave = !await TrySave(preview);
        if (!preview.HasFailedToSave)
            return true;

        preview.OrNull()?.ResumeAnimations();
        EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "VYX2_WARDROBE_NOT_SAVED" });
        return false;
    }

    /// <summary>For a screen that is left without saving. A save that has failed may be stored all the same, so what the player came in is saved again.</summary>
    public async Task UndoFailedSave(RenderedAvatarPreview preview, Action showWhatHeCameIn)
    {
        if (!preview.HasFailedToSave)
            return;

        preview.HasFailedToSave = false;
        showWhatHeCameIn();
        ClickBlocker.Show();
        await Task.WhenAny(SaveOrWarn(preview), App.Loop.RealSeconds(LongestFarewellSeconds));
        ClickBlocker.Hide();
    }

    /// <summary>Lets everyone see the player as he was saved.</summary>
    public void UpdateSnapshots(UgcItem creation)
    {
        foreach (var resource in creation.Resources ?? [])
        {
            if (resource.Type == "face")
                Current.Profile!.SetAvatarSnapshotResourcePath(resource.Id, AvatarSnapshotType.Face);
            else if (resource.Type == "full")
                Current.Profile!.SetAvatarSnapshotResourcePath(resource.Id, AvatarSnapshotType.Body);
            else if (resource.Type == AvatarModelHelper.RAW_IDENTIFIER)
                Current.Profile!.ModelResourcePathRaw = resource.Id;
        }
    }

    private async Task SaveOrWarn(RenderedAvatarPreview preview)
    {
        if (await TrySave(preview))
            return;

        preview.HasFailedToSave = true;
        EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "VYX2_WARDROBE_NOT_UNDONE" });
    }

    private async Task<bool> TrySave(AvatarPreview preview)
    {
        try
        {
            if (await SaveAvatarFromPreview(preview))
                return true;
            Report.Error("Could not save the avatar");
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "Could not save the avatar");
        }

        return false;
    }
}
