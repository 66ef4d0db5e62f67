using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

public static class MultiplayerUserInfoExtensions
{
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
