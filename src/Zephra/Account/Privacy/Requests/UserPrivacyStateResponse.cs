/*
 * Builds the UserPrivacyState that PrivacyService caches from the fetched legal state and
 * permission list.
 */
namespace Zephra.Account;

public sealed record UserPrivacyStateResponse(UserLegalStateResponse? LegalState, UserFeaturePermissionResponse[]? Permissions)
{
    public UserPrivacyState ReadPrivacyState()
    {
        // Without a legal state the player counts as underage, with the step Undefined.
        var state = new UserPrivacyState { LegalState = LegalState?.ReadLegalState() ?? new UserLegalState { IsUnderage = true } };
        // If a name comes twice, the last value wins; a missing list leaves no permissions, and
        // each feature then reads as No.
        foreach (var (name, value) in Permissions ?? [])
            state.Permissions[name] = UserFeaturePermissionResponse.ReadPermissionState(value);
        return state;
    }
}
