using Newtonsoft.Json;

namespace Zephra.Creations;

/// <summary>Selects one of a player's avatars in a query.</summary>
public sealed record GetAvatarInput(
    [property: JsonProperty("preferredGameId")] string? PreferredGameId,
    [property: JsonProperty("mustMatchGame")] bool MustMatchGame)
{
    public static GetAvatarInput PreferThisGame => new(GameConfig.Instance.EnvironmentConfig.GameId, false);
}
