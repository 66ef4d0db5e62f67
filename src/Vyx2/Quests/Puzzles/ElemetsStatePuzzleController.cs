namespace Vyx2.Quests;

/// <summary>Completes a quest when the right switches are on and all others are off.</summary>
public sealed class ElemetsStatePuzzleController : QuestTarget
{
    private readonly HashSet<int> currentlyOn = [];

    [Authored]
    private int[] Solution { get; set; } = [];

    protected override void OnCreated() => this.Listen<PuzzleElementStateChangedEvent>(OnSwitched);

    private void OnSwitched(PuzzleElementStateChangedEvent e)
    {
        if (e.On)
            currentlyOn.Add(e.ElementIndex);
        else
            currentlyOn.Remove(e.ElementIndex);
        if (currentlyOn.SetEquals(Solution))
            CompleteQuest();
    }
}
