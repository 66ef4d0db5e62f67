namespace Zephra.Account;

/// <summary>What the player may do, by his age and by what his parents allow.</summary>
public interface IPrivacyController
{
    Task<UserPrivacyState> GetPrivacyState(CancellationToken ct);

    Task<bool> UserIsAllowedToOpenFeature(string featureName, CancellationToken ct);

    Task<bool> UserCompletedRegistration(CancellationToken ct);

    Task<bool> UserIsUnderage(CancellationToken ct);
}
