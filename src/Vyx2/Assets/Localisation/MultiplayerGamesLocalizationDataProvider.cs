/*
 * Supplies the texts for multiplayer games as bytes by sending a new request on each call, without
 * keeping the result.
 */
using Zephra.Assets;

namespace Vyx2.Assets;

public sealed class MultiplayerGamesLocalizationDataProvider : ILocalizationDataProvider
{
    public Task<byte[]?> GetData(string language, CancellationToken cancellationToken) =>
        new GetMultiplayerGamesLocalizationDataRequest(language).TrySend(cancellationToken);
}
