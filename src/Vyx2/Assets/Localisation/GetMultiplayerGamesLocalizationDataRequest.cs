/*
 * Requests the texts for multiplayer games, with the language as a folder in the path.
 */
namespace Vyx2.Assets;

public sealed class GetMultiplayerGamesLocalizationDataRequest(string language)
    : LocalizationDataRequest($"/MultiplayerGames/{language}/localization_data.locale");
