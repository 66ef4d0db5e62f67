namespace Zephra.Account;

public sealed class UserLegalState
{
    public LegalPolicy Policy { get; set; } = new();
}
