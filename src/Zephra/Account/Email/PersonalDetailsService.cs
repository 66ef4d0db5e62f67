/*
 * Fetches the personal details with a new request for each call.
 */
namespace Zephra.Account;

public sealed class PersonalDetailsService : IPersonalDetailsService
{
    public Task<GetProfileDetailsEdgeResponse> GetProfileDetails(CancellationToken ct) => new GetProfileDetailsEdgeRequest().Send(ct);
}
