namespace Zephra.Account;

/// <summary>Knows what the law and the player's parents allow. What the backend refuses raises a <see cref="ServiceException"/>.</summary>
public interface IPrivacyService
{
    /// <summary>Called when the player may do something else than before.</summary>
    Action? PermissionsUpdated { get; set; }

    Task<UserPrivacyState> GetPrivacyState(bool refresh, CancellationToken ct);

    Task<bool> UserCompletedRegistration(CancellationToken ct);

    Task<bool> UserIsUnderage(CancellationToken ct);

    Task<PermissionState> GetPermissionStateForFeature(string featureName, CancellationToken ct);

    Task SetYearOfBirth(int year, CancellationToken ct);

    /// <summary>January is 1.</summary>
    Task SetMonthOfBirth(int month, CancellationToken ct);

    Task<bool> SetUserParentEmail(string parentEmail, CancellationToken ct);

    Task<bool> SetUserAcceptedTerms(CancellationToken ct);
}
