using Newtonsoft.Json;

namespace Zephra.Creations;

/// <summary>Which of a player's avatars a query wants.</summary>
public sealed record GetAvatarInput(
    [property: JsonProperty("preferredGameId")] string? PreferredGameId,
    [property: JsonProperty("mustMatchGame")] bool MustMatchGame)
{
    public static GetAvatarInput PreferThisGame => new(GameConfig.Instance.EnvironmentConfig.GameId, false);
}
