/*
 * Holds a snapshot of the player's account; texts default to empty, so a blank account contains no
 * nulls.
 */
namespace Zephra.Account;

public sealed record Account : IAccount
{
    public string Id { get; init; } = "";

    public string Name { get; init; } = "";

    public string Region { get; init; } = "";

    public DateTime Created { get; init; }

    public bool IsVip { get; init; }

    public bool IsRegistered { get; init; }

    public string ProfileId { get; init; } = "";
}
