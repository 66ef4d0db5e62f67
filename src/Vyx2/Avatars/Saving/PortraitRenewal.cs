using Vyx2.Account;
using Vyx2.Hud;
using Vyx2.Rooms;
using Zephra.Avatars;
using Zephra.Account;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Social;

namespace Vyx2.Avatars;

/// <summary>
/// Takes the player's portrait anew if it has another size than those of today. So all players get the same kind of portrait after
/// its size has been changed, and not only those who dress differently.
/// </summary>
public static class PortraitRenewal
{
    private const string PhotoBooth = "templates/wardrobe/photo_booth";

    /// <summary>From now on, looks after the portrait of everybody who signs in, once he has been greeted.</summary>
    public static void Follow() => InitialPopupsProcess.InitialPopupDoneEvent += static (_, _) =>
        RenewIfOutdated(DataModels.Get<UserSession>().CancellationToken).Detach("The player keeps his old portrait");

    private static async Task RenewIfOutdated(CancellationToken token)
    {
        if (!await IsOutdated())
            return;

        await App.Loop.Until(static () => Notices.IsCalm, token);
        if (await AvatarModelHelper.LoadModelFromProfileId(Current.Profile!.Id!, token) is not { } model || model.GetItemCount() == 0)
            return;

        var booth = App.Resources.Load<SceneObject>(PhotoBooth).Instantiate().Get<VYX2AvatarPreview>()!;
        try
        {
            var isDressed = false;
            booth.AvatarRenderer.SkinReady += _ => isDressed = true;
            booth.SetAvatarModel(model);
            await App.Loop.Until(() => isDressed, token);
            if (await booth.GetFaceSnapshot() is { } face)
                await Controllers.Get<AvatarSavingController>().SavePortrait(face);
        }
        finally
        {
            booth.OrNull()?.SceneObject.Destroy();
        }
    }

    private static async Task<bool> IsOutdated()
    {
        if (Current.Profile?.SnapshotFaceResourcePath is not { Length: > 0 } path || path == AvatarSnapshot.SNAPSHOT_NOT_AVAILABLE)
            return false;

        using var loader = Managers.AssetManager.LoadUgcSnapshot(path);
        return await loader is { } portrait && portrait.Width != GameConfig.Instance.AvatarConfiguration?.GetFaceSnapshotResolution().Width;
    }
}
