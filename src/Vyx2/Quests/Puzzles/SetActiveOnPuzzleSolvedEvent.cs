namespace Vyx2.Quests;

/// <summary>Hides its object until a puzzle is solved.</summary>
public sealed class SetActiveOnPuzzleSolvedEvent : Component
{
    [Authored]
    private string PuzzleName { get; set; } = "";

    protected override void OnCreated()
    {
        ServiceLocator.GetInstance<IEventBus>().BindToEvent<PuzzleSolvedEvent>(OnSolved);
        SceneObject.SetActive(false);
    }

    protected override void OnRemoved() => ServiceLocator.GetInstance<IEventBus>().UnbindFromEvent<PuzzleSolvedEvent>(OnSolved);

    private void OnSolved(PuzzleSolvedEvent e)
    {
        if (e.PuzzleName == PuzzleName)
            SceneObject.SetActive(true);
    }
}
