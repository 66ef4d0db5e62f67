namespace Vyx2.Quests;

/// <summary>The player has solved a puzzle of the room.</summary>
public sealed class PuzzleSolvedEvent(string puzzleName) : EventBase
{
    public string PuzzleName { get; } = puzzleName;
}
