namespace Vyx2.Quests;

/// <summary>Reports that the player has solved a puzzle in the room.</summary>
public sealed class PuzzleSolvedEvent(string puzzleName) : EventBase
{
    public string PuzzleName { get; } = puzzleName;
}
