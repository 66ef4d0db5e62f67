/*
 * Sends the membership requests and returns their answers, leaving the badges to the caller.
 */
using Zephra.Net;
using Zephra.Social;

namespace Zephra.Shops;

public sealed class ProfileMembershipService : ServiceBase
{
    /// <summary>
    /// Null does not tell a player without a membership from a failed request.
    /// </summary>
    public Task<Membership?> GetMembershipSummary(string profileId, CancellationToken ct) => new GetMembershipSummaryRequest(profileId).TrySend(ct);

    /// <summary>Gives null if the service did not answer.</summary>
    public Task<Membership[]?> GetMembershipSummaries(IReadOnlyList<string> profileIds, CancellationToken ct) =>
        new GetMembershipSummariesRequest(profileIds).TrySend(ct);
}
