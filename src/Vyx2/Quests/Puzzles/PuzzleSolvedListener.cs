namespace Vyx2.Quests;

/// <summary>Base class for components that react when the puzzle object they are attached to is solved.</summary>
public abstract class PuzzleSolvedListener : Component
{
    private IPuzzleSolver? solver;

    protected override void OnStarted()
    {
        solver = SceneObject.Get<IPuzzleSolver>();
        if (solver is { IsSolved: true })
        {
            HandlePuzzleSolved();
            return;
        }

        solver?.Solved += HandlePuzzleSolved;
        solver?.Progressed += HandlePuzzleProgressed;
    }

    protected override void OnRemoved()
    {
        solver?.Solved -= HandlePuzzleSolved;
        solver?.Progressed -= HandlePuzzleProgressed;
    }

    protected abstract void HandlePuzzleSolved();

    protected virtual void HandlePuzzleProgressed()
    {
    }
}
