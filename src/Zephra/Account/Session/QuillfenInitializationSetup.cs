/*
 * Links three context generators to all analytics events. Initialize hands them over as methods
 * without calling them, so each one reads the session or the device only when it is invoked. The
 * login and profile generators give null while the session lacks that data; the device generator
 * always builds a context.
 */
using Zephra.Analytics;
using Zephra.Social;

namespace Zephra.Account;

/// <summary>Adds the player's login and profile and the device to every analytics event.</summary>
public static class QuillfenInitializationSetup
{
    public static void Initialize()
    {
        ContextToEventLinker.AddLink(ContextToEventLinker.AllEvents, GenerateLoginContext);
        ContextToEventLinker.AddLink(ContextToEventLinker.AllEvents, GenerateProfileContext);
        ContextToEventLinker.AddLink(ContextToEventLinker.AllEvents, GenerateMobileContext);
    }

    /// <summary>
    /// Created keeps its default value until the identity service has sent it, as after reading the
    /// stored record, so the timestamp may come from that default date. A missing id becomes an
    /// empty string.
    /// </summary>
    public static ContextZephraLogin? GenerateLoginContext() => DataModels.Get<UserSession>().Login is not { } login ? null : new ContextZephraLogin
    {
        LoginId = login.Id ?? "",
        LoginName = login.LoginName,
        LoginCreationTimestamp = DateString.ConvertDateTimeToDateString(login.Created),
        IsGuest = login.IsGuest,
    };

    public static ContextZephraProfile? GenerateProfileContext()
    {
        if (DataModels.Get<UserSession>().Profile is not { } profile)
            return null;

        // Asked for only once a profile exists. A null list counts as no friends, giving 0 and 0;
        // three friends with one online give 3 and 1.
        var friends = Managers.RelationshipManager.GetFriendsList();
        return new ContextZephraProfile
        {
            ProfileId = profile.Id,
            ProfileName = profile.Name,
            HashedId = profile.HashedId,
            ProfileDomain = profile.Country,
            ProfileCreationTimestamp = DateString.ConvertDateTimeToDateString(profile.Created),
            MembershipExpiryTimestamp = profile.Membership is { } membership
                ? DateString.ConvertDateTimeToDateString(membership.LastTierExpiry.UtcDateTime)
                : null,
            FriendCount = friends?.Count ?? 0,
            FriendsOnline = friends?.Count(friend => friend.IsOnline) ?? 0,
        };
    }

    public static MobileContext GenerateMobileContext()
    {
        var device = ServiceLocator.GetInstance<IDeviceInfo>();
        return new MobileContext
        {
            OsType = device.HardwareOsName,
            OsVersion = device.HardwareOsName,
            DeviceManufacturer = device.HardwareOsName,
            DeviceModel = device.HardwareModelName,
        };
    }
}
