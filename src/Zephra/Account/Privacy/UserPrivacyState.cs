namespace Zephra.Account;

/// <summary>A player's legal state and permissions. All readers share one object, so they see every change.</summary>
public sealed class UserPrivacyState
{
    public const string PrivacyStateCacheKey = "PrivacyState";

    public UserLegalState LegalState { get; set; } = new();

    public Dictionary<string, PermissionState> Permissions { get; init; } = [];

    /// <summary>Parents can forbid the chat alone, and a permission comes a moment after the terms are accepted.</summary>
    public bool MayChat => GetPermissionForFeature(UserPermission.Chat) is PermissionState.Yes or PermissionState.Everyone;

    public PermissionState GetPermissionForFeature(string featureName) => Permissions.GetValueOrDefault(featureName, PermissionState.No);
}
