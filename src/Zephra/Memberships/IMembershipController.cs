/*
 * Looks up memberships by profile id or for the current user; a single lookup can give null.
 */
using Zephra.Profiles;

namespace Zephra.Memberships;

public interface IMembershipController
{
    Task<Membership?> UpdateCurrentUserMembership(CancellationToken ct);

    Task<Membership?> GetMembership(string profileId, CancellationToken ct);

    Task<Membership[]> GetMembership(string[] profileIds, CancellationToken ct);
}
