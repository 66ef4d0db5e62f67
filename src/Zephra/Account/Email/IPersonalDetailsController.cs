namespace Zephra.Account;

/// <summary>Reads the personal data that the backend stores about a player.</summary>
public interface IPersonalDetailsController
{
    /// <exception cref="ServiceException">The service did not answer.</exception>
    Task<GetProfileDetailsEdgeResponse> GetProfileDetails(CancellationToken ct);
}
