/*
 * Answers questions about age, registration and permissions by passing them to the
 * IPrivacyService, and keeps no state of its own. The two birth-date methods combine a change with
 * a question, and permissions are reduced to a plain yes or no. Exceptions of the service pass
 * through to the caller.
 */
namespace Zephra.Account;

public sealed class PrivacyController(IPrivacyService privacyService) : IPrivacyController
{
    public Task<UserPrivacyState> GetPrivacyState(CancellationToken ct) => privacyService.GetPrivacyState(refresh: false, ct);

    public Task<UserPrivacyState> UpdatePrivacyState(CancellationToken ct) => privacyService.GetPrivacyState(refresh: true, ct);

    /// <summary>
    /// OnlyFriends counts as false here, like No and NoOne. A feature that the backend did not list
    /// is read as No, so it is false too.
    /// </summary>
    public async Task<bool> UserIsAllowedToOpenFeature(string featureName, CancellationToken ct) =>
        await privacyService.GetPermissionStateForFeature(featureName, ct) is PermissionState.Yes or PermissionState.Everyone;

    public Task<bool> UserCompletedRegistration(CancellationToken ct) => privacyService.UserCompletedRegistration(ct);

    public Task<bool> UserIsUnderage(CancellationToken ct) => privacyService.UserIsUnderage(ct);

    public async Task<bool> GetUnderageForYearOfBirth(int year, CancellationToken ct)
    {
        // The order matters: the service puts the new legal state into the shared object before
        // this returns, so the next line reads the age result that includes the year.
        await privacyService.SetYearOfBirth(year, ct);
        return await UserIsUnderage(ct);
    }

    public async Task<bool> GetUnderageForMonthOfBirth(int month, CancellationToken ct)
    {
        await privacyService.SetMonthOfBirth(month, ct);
        return await UserIsUnderage(ct);
    }

    public Task<bool> SetUserParentEmail(string parentEmail, CancellationToken ct) => privacyService.SetUserParentEmail(parentEmail, ct);

    public Task<bool> SetUserAcceptedTerms(CancellationToken ct) => privacyService.SetUserAcceptedTerms(ct);
}
