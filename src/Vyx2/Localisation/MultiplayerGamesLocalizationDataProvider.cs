/*
 * Fetches the multiplayer games' texts for one language, which becomes part of the path: "en"
 * gives /MultiplayerGames/en/localization_data.locale.
 */
using Zephra.Localisation;

namespace Vyx2.Localisation;

public sealed class MultiplayerGamesLocalizationDataProvider : ILocalizationDataProvider
{
    public Task<byte[]?> GetData(string language, CancellationToken cancellationToken) =>
        new GetMultiplayerGamesLocalizationDataRequest(language).Send(cancellationToken);
}

public sealed class GetMultiplayerGamesLocalizationDataRequest(string language)
    : LocalizationDataRequest($"/MultiplayerGames/{language}/localization_data.locale");
