using Engine.Drawing;
using Vyx2.Account;
using Vyx2.Quests;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Avatars;
using Zephra.Creations;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Saves the player's avatar together with its pictures.</summary>
public sealed class AvatarSavingController : BaseController
{
    /// <summary>The longest time in seconds that a player must wait for a save when he leaves a screen, for example without a connection.</summary>
    private const double LongestFarewellSeconds = 3;

    private readonly SimpleLock storing = new();

    /// <summary>Returns false if the avatar was not saved, or if the server did not accept it as the player's avatar.</summary>
    public async Task<bool> SaveAvatarFromPreview(AvatarPreview? preview)
    {
        if (preview?.Model?.Clone() is not { } model)
        {
            Report.Error("There is no avatar to save");
            return false;
        }

        // The model is a copy, so that items that are tried on while the pictures are taken are not saved.
        var profile = Current.Profile!;
        var looks = Controllers.Get<LookController>();
        var look = await looks.GetLookFromPreview(preview);
        EventBus.Instance.Publish(new SkeletalAvatarPreviewEvent(SkeletalAvatarPreviewEventType.PreviewsGenerated));
        using var turn = await storing.Hold();
        if (await looks.SaveLookData(look, model) is not { Id: { } avatarId } creation)
        {
            Report.Error("Could not save the avatar as a creation of " + profile.Id);
            return false;
        }

        DataModels.Get<LookDataModel>().StoredUgcId = avatarId;
        var request = new SetProfileAttributesRequest(profile.Id!, avatarId);
        await request.TrySend(DataModels.Get<UserSession>().CancellationToken);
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

    /// <summary>Gives the stored avatar another picture of its face.</summary>
    public async Task SavePortrait(Texture face)
    {
        using var turn = await storing.Hold();
        if (await AvatarModelHelper.SavePortrait(face) is not { } creation)
            return;

        UpdateSnapshots(creation);
        EventBus.Instance.Publish(new SkeletalAvatarPreviewEvent(SkeletalAvatarPreviewEventType.Saved));
    }

    /// <summary>Saves the avatar for a screen that may stay open. The avatar moves again, and the player is told of a failure.</summary>
    public async Task<bool> SaveOrApologize(RenderedAvatarPreview preview)
    {
        preview.HasFailedToSave = !await TrySave(preview);
        preview.OrNull()?.ResumeAnimations();
        if (!preview.HasFailedToSave)
            return true;

        EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "VYX2_WARDROBE_NOT_SAVED" });
        return false;
    }

    /// <summary>Like <see cref="SaveOrApologize"/>. If the player has dressed differently, this also counts for his daily goal.</summary>
    /// <param name="preview">Shows the outfit.</param>
    /// <param name="hasChanged">Whether the outfit differs from the one that was saved last.</param>
    /// <param name="rememberAsSaved">Called after the outfit has been saved.</param>
    public async Task<bool> SaveOutfit(RenderedAvatarPreview preview, bool hasChanged, Action rememberAsSaved)
    {
        if (!await SaveOrApologize(preview))
            return false;

        if (hasChanged)
            EventBus.Instance.Publish(new DailyQuestClientProgressEvent(DailyQuestId.RandomDailyChangeOutfit));
        rememberAsSaved();
        return true;
    }

    /// <summary>Saves the original outfit again if an earlier save failed, because the server may have stored that one anyway.</summary>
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

    /// <summary>Updates the pictures and the model in the player's profile, so that others see the saved avatar.</summary>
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
