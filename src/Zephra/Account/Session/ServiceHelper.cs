using System.Diagnostics.CodeAnalysis;

namespace Zephra.Account;

/// <summary>Fills in the ids that a caller has left out.</summary>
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
