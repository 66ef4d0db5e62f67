/*
 * Holds the trust level answer that Json.NET fills; Level stays 0 if the JSON omits it.
 */
namespace Zephra.Account;

public sealed class GetTrustLevelResponse
{
    public int Level { get; set; }

    public string? GameId { get; set; }
}
