namespace Zephra.Account;

/// <summary>What the player may do, by his age and by what his parents allow.</summary>
public interface IPrivacyController
{
    Task<UserPrivacyState> GetPrivacyState(CancellationToken ct);

    /// <summary>Asks the backend, even where the state is known.</summary>
    Task<UserPrivacyState> UpdatePrivacyState(CancellationToken ct);

    /// <summary>The names stand in <see cref="UserPermission"/>. What is only for friends is not allowed.</summary>
    Task<bool> UserIsAllowedToOpenFeature(string featureName, CancellationToken ct);

    Task<bool> UserCompletedRegistration(CancellationToken ct);

    Task<bool> UserIsUnderage(CancellationToken ct);

    /// <summary>Tells the backend the year, for good.</summary>
    Task<bool> GetUnderageForYearOfBirth(int year, CancellationToken ct);

    /// <summary>Tells the backend the month, for good. January is 1.</summary>
    Task<bool> GetUnderageForMonthOfBirth(int month, CancellationToken ct);

    Task<bool> SetUserParentEmail(string parentEmail, CancellationToken ct);

    Task<bool> SetUserAcceptedTerms(CancellationToken ct);
}
