namespace Vyx2.Quests;

/// <summary>
/// An animated stepping stone, which appears and disappears without fading. Can also be one of several objects that the player must find.
/// </summary>
public sealed class AppearingChainPuzzleSkeletal : AppearingChainPuzzleElement
{
    private bool hasProgressed;

    [Authored]
    private bool ProgressesThePuzzle { get; set; }

    [Authored]
    private bool HideWhenProgressed { get; set; }

    [Authored]
    private string QuestId { get; set; } = "";

    private bool IsTaken => HideWhenProgressed && hasProgressed;

    protected override void OnEnabled()
    {
        if (!ProgressesThePuzzle || QuestsDatabase.GetQuestOrNullIfNotFound(QuestId) is not { } quest)
            return;

        hasProgressed = quest.Completed || quest.IsFullyProgressed;
        if (IsTaken)
            SceneObject.SetActive(false);
    }

    protected override void Solve()
    {
        if (!ProgressesThePuzzle)
        {
            base.Solve();
            return;
        }

        Progress();
        hasProgressed = true;
        if (IsTaken)
            SceneObject.SetActive(false);
    }

    protected override void Appear()
    {
        if (!IsTaken)
            base.Appear();
    }

    protected override bool Disappear() => false;
}
