namespace LocalBackend.Account;

/// <summary>The law of a country about children, and the age from which players decide for themselves.</summary>
internal sealed record LegalPolicy(string Scheme, int MinimumAge)
{
    /// <summary>The law under which children may use only permitted words until they are of age.</summary>
    public const string Coppa = "COPPA";

    public static LegalPolicy Of(string region) => region switch
    {
        "US" => new(Coppa, 13),
        "GB" or "SE" or "NO" or "FI" => new("GDPR", 13),
        "ES" => new("GDPR", 14),
        "FR" or "DK" => new("GDPR", 15),
        "DE" or "NL" or "IE" or "PL" => new("GDPR", 16),
        _ => new("UNRESTRICTED", 13),
    };
}
