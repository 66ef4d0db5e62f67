/*
 * Binds the general on-demand manager interface to the sources in VYX2LocalizationSource.
 */
using Zephra.Assets;

namespace Vyx2.Assets;

public interface IVYX2OnDemandLocalizationManager : IOnDemandLocalizationManager<VYX2LocalizationSource>;
