/*
 * Builds the requests for the version file and the maintenance status; the caller sends them.
 */
namespace Zephra.Net;

public sealed class GameConfigurationService : ServiceBase
{
    public GetGameConfigurationRequest GetGameConfigurationRequest(string platformName) => new(platformName);

    public GetGameMaintenanceStatusRequest GetGameMaintenenceStatusRequest() => new();
}
