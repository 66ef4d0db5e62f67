/*
 * Reads and changes season quests through the quest controller, with results written to the info
 * text once the awaited work is done. The three changing actions differ only in the operation and
 * the word they hand to Change, which looks up the quest first. All actions return before their
 * work ends, and failures go to Detach.
 */
using Engine.Text;
using Vyx2.Quests.Seasons;

namespace Vyx2.Hud;

/// <summary>Changes the quests of the current season.</summary>
public sealed class CheatMenu_QuestControllerSeasonal : ICheatMenu_QuestController
{
    /// <summary>
    /// Both services are looked up when this object is made, so they must be registered before the
    /// quest page starts.
    /// </summary>
    private readonly IQuestController _questController = ServiceLocator.GetInstance<IQuestController>();
    private readonly ICache _cacheProvider = ServiceLocator.GetInstance<ICacheProvider>().SessionCache;

    public void AcceptQuest(string questId, TextGraphic infoText) =>
        Change(questId, quest => _questController.ChangeQuestState(quest, QuestState.Active, CancellationToken.None), infoText, "accepted");

    public void ProgressQuest(string questId, TextGraphic infoText) =>
        Change(questId, quest => _questController.ProgressQuest(quest, CancellationToken.None), infoText, "progressed");

    public void CompleteQuest(string questId, TextGraphic infoText) =>
        Change(questId, quest => _questController.ChangeQuestState(quest, QuestState.Complete, CancellationToken.None), infoText, "completed");

    public void StateOfQuest(string questId, TextGraphic infoText)
    {
        Tell().Detach("The state of the quest could not be told");

        // A quest counts as fully progressed when progress equals target, for example 5 of 5,
        // whatever its state is.
        async Task Tell() => infoText.Text = await _questController.GetQuest(questId, CancellationToken.None) is not { } quest
            ? $"Quest {questId} not found"
            : $"{questId} State: {quest.State}. Fully progressed: {quest.Progress == quest.Target}\nCurrent progress: {quest.Progress}. Target:{quest.Target}";
    }

    public void ForceFetchQuests(TextGraphic infoText)
    {
        Fetch().Detach("The quests could not be read again");

        async Task Fetch()
        {
            infoText.Text = "Force fetching online quest progress";
            // The region is cleared before the quests are requested, so that the request cannot be
            // answered from entries cached there.
            _cacheProvider.ClearRegion(QuestRepository.QUESTS_REGION);
            await _questController.GetQuests(CancellationToken.None);
            infoText.Text = "Force fetched online quest progress complete";
        }
    }

    public async Task<List<string>> GetQuests() => [.. (await _questController.GetQuests(CancellationToken.None)).Keys];

    /// <summary>
    /// The success text is written only after the change has ended without an exception. An unknown
    /// id throws before the change is started.
    /// </summary>
    private void Change(string questId, Func<IQuest, Task> change, TextGraphic infoText, string done)
    {
        ChangeAndTell().Detach("The quest could not be changed");

        async Task ChangeAndTell()
        {
            await change(await _questController.GetQuest(questId, CancellationToken.None) ?? throw new InvalidOperationException("There is no quest " + questId));
            infoText.Text = $"Quest {questId} {done}";
        }
    }
}
