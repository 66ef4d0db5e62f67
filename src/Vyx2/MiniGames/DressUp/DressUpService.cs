/*
 * Offers a retry when the connection fails, passing the popup the refusal code and the feature to
 * open again.
 */
using Vyx2.Startup;

namespace Vyx2.MiniGames;

/// <summary>The client of the dress-up contest.</summary>
public sealed class DressUpService : MiniGameService
{
    private const int RefusalCode = 3112;

    protected override void RegisterGameEvents()
    {
    }

    protected override void FailureToConnect() => MiniGamePopups.OfferRetry(RefusalCode, OpenFeatureEventType.DressUp);
}
