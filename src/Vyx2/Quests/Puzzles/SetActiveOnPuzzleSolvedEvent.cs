namespace Vyx2.Quests;

/// <summary>Hides its object until a puzzle is solved.</summary>
public sealed class SetActiveOnPuzzleSolvedEvent : Component
{
    [Authored]
    private string PuzzleName { get; set; } = "";

    protected override void OnCreated()
    {
        EventBus.Instance.BindToEvent<PuzzleSolvedEvent>(OnSolved);
        SceneObject.SetActive(false);
    }

    protected override void OnRemoved() => EventBus.Instance.UnbindFromEvent<PuzzleSolvedEvent>(OnSolved);

    private void OnSolved(PuzzleSolvedEvent e)
    {
        if (e.PuzzleName == PuzzleName)
            SceneObject.SetActive(true);
    }
}
