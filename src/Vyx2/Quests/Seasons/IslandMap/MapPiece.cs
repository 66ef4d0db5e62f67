using Engine.UI;

namespace Vyx2.Quests;

/// <summary>
/// An island on the map. One quest determines whether it is visible, another whether the player can go there. If a quest is missing, the answer is
/// no.
/// </summary>
[Authored]
public sealed class MapPiece : IDisposable
{
    private bool isDisposed;

    public Button Button { get; set; } = null!;

    /// <summary>Name of the room on the island.</summary>
    public string SceneName { get; set; } = "";

    public string VisibilityQuestId { get; set; } = "";

    public QuestState VisibilityQuestState { get; set; }

    public string InteractableQuestId { get; set; } = "";

    public QuestState InteractableQuestState { get; set; }

    public void SetupMap(TheStarGulfViewModel viewModel)
    {
        Button.Clicked.Add(() => viewModel.OnIslandButtonClicked(SceneName));
        FollowQuests().Detach("An island of the map does not know its quests");
    }

    public void Dispose()
    {
        isDisposed = true;
        Button.Clicked.RemoveAll();
    }

    private static async Task<bool> Matches(string questId, QuestState state) =>
        questId.Length > 0 && await QuestManager.TryGetQuest(questId) is { } quest && quest.IsIn(state);

    private async Task FollowQuests()
    {
        var isVisible = await Matches(VisibilityQuestId, VisibilityQuestState);
        if (isDisposed)
            return;

        Button.SceneObject.SetActive(isVisible);
        var isInteractable = await Matches(InteractableQuestId, InteractableQuestState);
        if (!isDisposed)
            Button.IsInteractable = isInteractable;
    }
}
