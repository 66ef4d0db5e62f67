using System.Diagnostics.CodeAnalysis;

namespace Vyx2.MiniGames;

public static class GameStates
{
    /// <summary>Reads a state as servers write it: by its exact name, or by its number.</summary>
    public static bool TryParse([NotNullWhen(true)] string? text, out GameState state) => Enum.TryParse(text, out state) && Enum.IsDefined(state);
}
