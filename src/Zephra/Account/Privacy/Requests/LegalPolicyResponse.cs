/*
 * Translates the backend's privacy policy into a LegalPolicy. Scheme texts must match exactly:
 * "GDPR" gives GDPR, while "gdpr" or null gives General.
 */
namespace Zephra.Account;

public sealed record LegalPolicyResponse(int MinAge, string? Scheme)
{
    public LegalPolicy ReadPolicy() => new()
    {
        MinAge = MinAge,
        Scheme = Scheme switch
        {
            "COPPA" => LegalScheme.Coppa,
            "GDPR" => LegalScheme.GDPR,
            _ => LegalScheme.General,
        },
    };
}
