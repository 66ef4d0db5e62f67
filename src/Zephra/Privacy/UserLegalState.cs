/*
 * Holds one LegalPolicy, which starts as a new object, not null.
 */
namespace Zephra.Privacy;

public sealed class UserLegalState
{
    public LegalPolicy Policy { get; set; } = new();
}
