namespace Zephra.Account;

/// <summary>Reads and changes what the law and the player's parents allow. Throws a <see cref="ServiceException"/> if the backend refuses.</summary>
public interface IPrivacyService
{
    /// <summary>Called whenever the player's permissions may have changed.</summary>
    Action? PermissionsUpdated { get; set; }

    /// <summary>What is known of the player without asking; null until the backend has told it after the sign-in.</summary>
    UserPrivacyState? Known { get; }

    Task<UserPrivacyState> GetPrivacyState(bool refresh, CancellationToken ct);

    Task<bool> UserCompletedRegistration(CancellationToken ct);

    Task<bool> UserIsUnderage(CancellationToken ct);

    Task<PermissionState> GetPermissionStateForFeature(string featureName, CancellationToken ct);

    Task SetYearOfBirth(int year, CancellationToken ct);

    /// <param name="month">1 is January.</param>
    Task SetMonthOfBirth(int month, CancellationToken ct);

    Task<bool> SetUserParentEmail(string parentEmail, CancellationToken ct);

    Task<bool> SetUserAcceptedTerms(CancellationToken ct);
}
