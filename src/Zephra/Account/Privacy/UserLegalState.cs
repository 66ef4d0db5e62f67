namespace Zephra.Account;

public sealed class UserLegalState
{
    public bool IsUnderage { get; set; }

    public LegalProcessState State { get; set; }

    public LegalPolicy Policy { get; set; } = new();
}
