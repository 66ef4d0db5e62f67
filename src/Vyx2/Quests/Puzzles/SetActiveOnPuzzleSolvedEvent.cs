/*
 * Waits for a PuzzleSolvedEvent whose name equals its own, and then shows the object that it hid
 * on creation.
 */
namespace Vyx2.Quests;

/// <summary>Hides its object until a certain puzzle is solved.</summary>
public sealed class SetActiveOnPuzzleSolvedEvent : Component
{
    [Authored]
    private string PuzzleName { get; set; } = "";

    protected override void OnCreated()
    {
        // The subscription has to outlast the hiding below, because the event arrives while the
        // object is inactive.
        this.Listen<PuzzleSolvedEvent>(OnSolved);
        SceneObject.SetActive(false);
    }

    private void OnSolved(PuzzleSolvedEvent e)
    {
        if (e.PuzzleName == PuzzleName)
            SceneObject.SetActive(true);
    }
}
