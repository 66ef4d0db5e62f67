namespace Vyx2.Quests;

/// <summary>An object in a room whose use can solve a puzzle.</summary>
public interface IPuzzleSolver
{
    event Action? Solved;

    /// <summary>Raised when one part of the puzzle is solved.</summary>
    event Action? Progressed;

    bool IsSolved { get; }
}
