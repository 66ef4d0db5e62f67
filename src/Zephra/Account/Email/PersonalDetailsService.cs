namespace Zephra.Account;

public sealed class PersonalDetailsService : IPersonalDetailsService
{
    public async Task<GetProfileDetailsEdgeResponse> GetProfileDetails(CancellationToken ct) =>
        await new GetProfileDetailsEdgeRequest().TrySend(ct) ?? throw new ServiceException("GetProfileDetailsRequest failed");
}
