/*
 * Passes requests for personal details on to the service, adding nothing of its own.
 */
namespace Zephra.Account;

public sealed class PersonalDetailsController(IPersonalDetailsService service) : IPersonalDetailsController
{
    public Task<GetProfileDetailsEdgeResponse> GetProfileDetails(CancellationToken ct) => service.GetProfileDetails(ct);
}
