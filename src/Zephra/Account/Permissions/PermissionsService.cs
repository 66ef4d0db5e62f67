/*
 * Fetches the trust level of the configured game.
 */
namespace Zephra.Account;

public sealed class PermissionsService : IPermissionsService
{
    public async Task<int> GetTrustLevel(CancellationToken ct)
    {
        var answer = await new GetTrustLevelRequest(GameConfig.Instance.EnvironmentConfig.GameId).TrySend(ct);
        // A missing answer becomes an exception and not a level of 0, which a caller could take
        // for a real threshold.
        return answer?.Level ?? throw new ServiceException("The trust level is not known");
    }
}
