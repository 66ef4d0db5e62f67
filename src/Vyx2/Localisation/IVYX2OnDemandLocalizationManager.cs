/*
 * Binds the general on-demand text manager to this game's own sources.
 */
using Zephra.Localisation;

namespace Vyx2.Localisation;

public interface IVYX2OnDemandLocalizationManager : IOnDemandLocalizationManager<VYX2LocalizationSource>;
