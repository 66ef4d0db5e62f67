namespace Vyx2.Quests;

/// <summary>A piece of a room whose use can solve a puzzle.</summary>
public interface IPuzzleSolver
{
    event Action? Solved;

    /// <summary>One part of the puzzle is done.</summary>
    event Action? Progressed;

    bool IsSolved { get; }
}
