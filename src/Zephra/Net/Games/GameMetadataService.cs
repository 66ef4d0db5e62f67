/*
 * Creates the request whose answer fills GamesMetadata.
 */
namespace Zephra.Net;

public sealed class GameMetadataService : ServiceBase
{
    public GetAllGamesMetadataRequest GetAllGamesMetadata() => new();
}
