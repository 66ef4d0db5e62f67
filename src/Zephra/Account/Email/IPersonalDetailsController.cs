namespace Zephra.Account;

/// <summary>What the backend keeps of the person behind a player.</summary>
public interface IPersonalDetailsController
{
    /// <exception cref="ServiceException">The service did not answer.</exception>
    Task<GetProfileDetailsEdgeResponse> GetProfileDetails(CancellationToken ct);
}

/// <param name="Email">Empty where he has given none.</param>
public sealed record GetProfileDetailsEdgeResponse(string? Email);
