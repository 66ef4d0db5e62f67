/*
 * Connects each VYX2LocalizationSource with the provider that downloads its texts, so a new source
 * also needs a registration in the constructor.
 */
using Zephra.Assets;

namespace Vyx2.Assets;

public sealed class VYX2OnDemandLocalizationManager : OnDemandLocalizationManager<VYX2LocalizationSource>, IVYX2OnDemandLocalizationManager
{
    public VYX2OnDemandLocalizationManager()
    {
        RegisterProvider(VYX2LocalizationSource.MultiplayerGames, new MultiplayerGamesLocalizationDataProvider());
        RegisterProvider(VYX2LocalizationSource.Marketing, new MarketingLocalizattionDataProvider());
    }
}
