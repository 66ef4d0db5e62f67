namespace Zephra.Account;

/// <summary>What the law and the parents say about a player.</summary>
public sealed class UserPrivacyState
{
    public UserLegalState LegalState { get; set; } = new();
}
