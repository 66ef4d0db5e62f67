/*
 * Supplies the marketing texts as bytes by sending a new request on each call, without keeping the
 * result.
 */
using Zephra.Assets;

namespace Vyx2.Assets;

public sealed class MarketingLocalizattionDataProvider : ILocalizationDataProvider
{
    public Task<byte[]?> GetData(string language, CancellationToken cancellationToken) =>
        new GetMarketingLocalizationDataRequest(language).TrySend(cancellationToken);
}
