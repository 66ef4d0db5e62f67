namespace Zephra.Account;

public interface IPersonalDetailsService
{
    /// <exception cref="ServiceException">The service did not answer.</exception>
    Task<GetProfileDetailsEdgeResponse> GetProfileDetails(CancellationToken ct);
}
