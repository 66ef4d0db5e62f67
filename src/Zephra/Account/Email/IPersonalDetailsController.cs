namespace Zephra.Account;

/// <summary>What the backend keeps of the person behind a player.</summary>
public interface IPersonalDetailsController
{
    /// <exception cref="ServiceException">The service did not answer.</exception>
    Task<GetProfileDetailsEdgeResponse> GetProfileDetails(CancellationToken ct);
}
