/*
 * Fetches memberships for the signed-in player, for one profile or for several at once.
 */
using Zephra.Social;

namespace Zephra.Shops;

public interface IMembershipController
{
    Task<Membership?> UpdateCurrentUserMembership(CancellationToken ct);

    Task<Membership?> GetMembership(string profileId, CancellationToken ct);

    Task<Membership[]> GetMembership(string[] profileIds, CancellationToken ct);
}
