namespace Zephra.Account;

/// <summary>What the law and the parents say about a player. All readers share one, and see it change.</summary>
public sealed class UserPrivacyState
{
    public const string PrivacyStateCacheKey = "PrivacyState";

    public UserLegalState LegalState { get; set; } = new();

    public Dictionary<string, PermissionState> Permissions { get; init; } = [];

    public PermissionState GetPermissionForFeature(string featureName) => Permissions.GetValueOrDefault(featureName, PermissionState.No);
}
