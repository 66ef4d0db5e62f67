/*
 * Turns the solving of its puzzle object into a PuzzleSolvedEvent on the bus, which listeners
 * match by name.
 */
namespace Vyx2.Quests;

public sealed class PuzzleSolvedEventDispatcher : PuzzleSolvedListener
{
    [Authored]
    private string PuzzleName { get; set; } = "";

    protected override void HandlePuzzleSolved() => EventBus.Instance.Publish(new PuzzleSolvedEvent(PuzzleName));
}
