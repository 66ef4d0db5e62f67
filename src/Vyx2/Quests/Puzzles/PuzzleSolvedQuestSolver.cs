namespace Vyx2.Quests;

/// <summary>Completes a quest when the puzzle is solved. If only a part is solved, adds a step to the quest's progress.</summary>
public sealed class PuzzleSolvedQuestSolver : PuzzleSolvedListener
{
    [Authored]
    private string QuestName { get; set; } = "";

    /// <summary>Objects that appear in place of a solved part.</summary>
    [Authored]
    private List<SceneObject> ObjectAppearAfterSolved { get; set; } = [];

    protected override void HandlePuzzleSolved() => QuestTarget.Complete(QuestName);

    protected override void HandlePuzzleProgressed() => _ = ProgressQuest();

    private async Task ProgressQuest()
    {
        try
        {
            if (await QuestManager.TryGetQuest(QuestName) is not { } quest)
            {
                FlowEvents.Raise(VYXEvents.QuestProgressFailed, QuestName);
                return;
            }

            if (quest.IsFullyProgressed || quest.Completed || !await QuestManager.SetQuestPartAsCompletedOnServer(quest) || !this.IsAlive())
                return;

            foreach (var template in ObjectAppearAfterSolved)
            {
                var appeared = template.Instantiate(Transform.Parent);
                appeared.Transform.LocalPosition = Transform.LocalPosition;
                appeared.SetActive(true);
            }
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "Error progressing quest: " + QuestName);
            FlowEvents.Raise(VYXEvents.QuestProgressFailed, QuestName);
        }
    }
}
