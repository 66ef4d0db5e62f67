/*
 * Requests the marketing texts, with the language as a folder in the path.
 */
namespace Vyx2.Assets;

public sealed class GetMarketingLocalizationDataRequest(string language)
    : LocalizationDataRequest($"/Marketing/{language}/localization_data.locale?v=2");
