namespace Zephra.Account;

/// <summary>Tells what the player may do, depending on his age and his parents' decisions.</summary>
public interface IPrivacyController
{
    Task<UserPrivacyState> GetPrivacyState(CancellationToken ct);

    /// <summary>Fetches the state from the backend, even if it is cached.</summary>
    Task<UserPrivacyState> UpdatePrivacyState(CancellationToken ct);

    /// <summary>Whether the feature is allowed without limits; false if it is allowed only with friends.</summary>
    /// <param name="featureName">One of the names in <see cref="UserPermission"/>.</param>
    Task<bool> UserIsAllowedToOpenFeature(string featureName, CancellationToken ct);

    Task<bool> UserCompletedRegistration(CancellationToken ct);

    Task<bool> UserIsUnderage(CancellationToken ct);

    /// <summary>Saves the player's year of birth for good, and tells whether he is underage.</summary>
    Task<bool> GetUnderageForYearOfBirth(int year, CancellationToken ct);

    /// <summary>Saves the player's month of birth (1 to 12) for good, and tells whether he is underage.</summary>
    Task<bool> GetUnderageForMonthOfBirth(int month, CancellationToken ct);

    Task<bool> SetUserParentEmail(string parentEmail, CancellationToken ct);

    Task<bool> SetUserAcceptedTerms(CancellationToken ct);
}
