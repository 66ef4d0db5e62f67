/*
 * Translates permission texts by exact match, spaces included: "Only Friends" gives OnlyFriends.
 * Null or unknown text gives No, so it does not allow the feature.
 */
namespace Zephra.Account;

public sealed record UserFeaturePermissionResponse(string Name, string? Value)
{
    public static PermissionState ReadPermissionState(string? text) => text switch
    {
        "Yes" => PermissionState.Yes,
        "No one" => PermissionState.NoOne,
        "Everyone" => PermissionState.Everyone,
        "Only Friends" => PermissionState.OnlyFriends,
        _ => PermissionState.No,
    };
}
