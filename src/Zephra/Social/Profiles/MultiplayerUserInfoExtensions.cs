using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

public static class MultiplayerUserInfoExtensions
{
    /// <summary>Notes which pictures a player in a room has now. When he dresses differently, nobody but his friends hears of it in another way.</summary>
    public static void NotePictures(this MultiplayerUserInfo user)
    {
        if (user.ProfileData is not { } data || user.ProfileId == DataModels.Get<UserSession>().Profile?.Id
            || Managers.ProfileManager.GetOrCreateProfile(user.ProfileId) is not { } profile)
            return;

        profile.SetAvatarSnapshotResourcePath(data.AvatarBasePath + data.AvatarFull, AvatarSnapshotType.Body);
        profile.SetAvatarSnapshotResourcePath(data.AvatarBasePath + data.AvatarFace, AvatarSnapshotType.Face);
    }

    /// <summary>Gives the shared profile of a player in a room, updated with the data that the room's server has sent.</summary>
    public static Profile? ToProfile(this MultiplayerUserInfo user)
    {
        if (user.ProfileData is not { } data)
            return null;

        if (DataModels.Get<UserSession>().Profile is { } own && own.Id == user.ProfileId)
            return own;

        if (Managers.ProfileManager.GetOrCreateProfile(user.ProfileId) is not { } profile)
            return null;

        profile.SetName(data.Name);
        profile.SnapshotFullResourcePath = data.AvatarBasePath + data.AvatarFull;
        profile.SnapshotFaceResourcePath = data.AvatarBasePath + data.AvatarFace;
        profile.ModelResourcePathRaw = data.AvatarBasePath + data.AvatarRaw;
        profile.ModelResourcePathJson = data.AvatarBasePath + data.AvatarJson;
        profile.Membership = new Membership { LastTierExpiry = data.IsVip ? DateTimeOffset.MaxValue : DateTimeOffset.MinValue };
        return profile;
    }
}
