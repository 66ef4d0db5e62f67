using Zephra.Account;
using Zephra.Social;

namespace Zephra.Net;

/// <summary>A player in a room.</summary>
public record MultiplayerUserInfo : SocketPayload
{
    /// <summary>Holds for this visit only.</summary>
    public int SessionId { get; init; }

    public string? ProfileId { get; init; }

    public MultiplayerProfileData? ProfileData { get; init; }

    /// <summary>The shared profile of this player, with what the room knows of him.</summary>
    public Profile? ToProfile()
    {
        if (ProfileData is not { } data)
            return null;

        if (DataModels.Get<UserSession>().Profile is { } own && own.Id == ProfileId)
            return own;

        if (Managers.ProfileManager.GetOrCreateProfile(ProfileId) is not { } profile)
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
