using System.Diagnostics.CodeAnalysis;

namespace Zephra.Account;

/// <summary>Replaces missing ids in requests with those of this game and the signed-in player.</summary>
public static class ServiceHelper
{
    public static string CurrentGameId => GameConfig.Instance.EnvironmentConfig.GameId ?? "";

    public static string? CurrentProfileId => DataModels.Get<UserSession>()?.Profile?.Id;

    public static void EnsureValidGameId([NotNull] ref string? gameId)
    {
        if (string.IsNullOrEmpty(gameId))
            gameId = CurrentGameId;
    }

    public static void EnsureValidProfileId(ref string? profileId)
    {
        if (string.IsNullOrEmpty(profileId))
            profileId = CurrentProfileId;
    }
}
