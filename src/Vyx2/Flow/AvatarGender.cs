using Zephra.Session;

namespace Vyx2.Flow;

/// <summary>The gender that the player has chosen for his avatar.</summary>
public static class AvatarGender
{
    /// <summary>"Boy" or "Girl", or null until it is known.</summary>
    public static string? GetGender() =>
        DataModels.Get<UserSession>().Profile?.Attributes?.AdditionalData.GetString("Gender") is { Length: > 0 } gender ? gender : null;
}
