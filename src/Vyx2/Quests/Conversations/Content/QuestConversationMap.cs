/*
 * Picks the conversation for a character from an ordered list of rows, each pairing a quest and a
 * state with a conversation name. Choose loads the list, fetches the player's quests once and
 * takes the first row whose quest is available with its requirements fulfilled and whose state
 * Matches confirms. Row order is therefore priority: a narrow state such as
 * FullyProgressedButNotCompleted must stand above a broad one such as FullyProgressed, or it is
 * never reached.
 */
using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Assigns conversations of a character to states of quests. The first row that matches is used.</summary>
public sealed class QuestConversationMap : ConfigAsset
{
    /// <summary>
    /// The member names serve as quest ids in Matches, so renaming one stops its chapter from being
    /// found, without any error.
    /// </summary>
    private static readonly IntroQuestId[] Chapters =
    [
        IntroQuestId.intro_quest_2022_explore_offline, IntroQuestId.intro_quest_2022_dressup_offline, IntroQuestId.intro_quest_2022_create_offline,
        IntroQuestId.intro_quest_2022_play_offline, IntroQuestId.intro_quest_2022_myhome_offline,
    ];

    [Authored]
    public List<QuestMap> Rows { get; set; } = [];

    /// <summary>Loads a map and returns the conversation that fits the player's quests now, or null.</summary>
    public static async Task<string?> Choose(string map, CancellationToken token)
    {
        var loader = new AssetLoaderHandler<QuestConversationMap>();
        try
        {
            await loader.Load(map, token, throwIfLoadFailed: true);
            var quests = await QuestsDatabase.GetPersonalQuests();
            // GetPersonalQuests takes no token, so a cancellation during that wait is noticed only
            // here.
            token.ThrowIfCancellationRequested();
            return loader.Result!.Rows.Find(row =>
                quests.GetValueOrDefault(row.QuestId) is { IsAvailable: true, AllRequirementsFulfilled: true } quest && Matches(row, quest, quests))?.ConversationName;
        }
        finally
        {
            loader.Destroy();
        }
    }

    /// <summary>
    /// Runs only for quests that Choose has found available, so Available accepts whatever gets
    /// here and suits a last, catch-all row. A row marked Parent fails for Active and Complete,
    /// which lets the search go on to the rows of the parts.
    /// </summary>
    private static bool Matches(QuestMap row, Quest quest, IReadOnlyDictionary<string, Quest> quests) => row.QuestState switch
    {
        QuestState.IsDoingIntroQuest => Chapters.Any(chapter => quests.GetValueOrDefault(chapter.ToString()) is { IsActive: true, Completed: false }),
        QuestState.FullyProgressedButNotCompleted => !quest.Completed && quest.IsFullyProgressed,
        QuestState.FullyProgressed => quest.IsFullyProgressed,
        QuestState.Active => quest is { IsActive: true, Completed: false } && !row.Parent,
        QuestState.Awarded => quest.Awarded,
        QuestState.Inactive => quest is { IsActive: false, Completed: false },
        QuestState.Complete => quest.Completed && !row.Parent,
        QuestState.Available => quest.IsAvailable,
        QuestState.HasOpenChapter => quest is { IsActive: true, Completed: false } && quest.Parts.Exists(static part => IsLeft(part) && IntroQuestInfo.IsOpen(part.IntroQuestId)),
        QuestState.WaitsForLevel => IsLeft(quest) && !IntroQuestInfo.HasLevelFor(quest.IntroQuestId),
        QuestState.WaitsForRegistration => IsLeft(quest) && AccountGate.StandingFor(Wish.Friends) == Standing.Guest,
        QuestState.WaitsForTerms => IsLeft(quest) && AccountGate.StandingFor(Wish.Friends) == Standing.Unfinished,
        QuestState.WaitsForParents => IsLeft(quest) && AccountGate.StandingFor(Wish.Friends) is (Standing.NotAsked or Standing.Waiting),
        QuestState.OpensLate => IsLeft(quest) && quest.Parent is { Completed: true } && IntroQuestInfo.IsOpen(quest.IntroQuestId),
        _ => false,
    };

    /// <summary>
    /// False for a quest without a parent, since neither pattern matches null. An uncompleted
    /// chapter still counts once its parent is completed.
    /// </summary>
    private static bool IsLeft(Quest chapter) => chapter is { Completed: false, Parent: { IsActive: true } or { Completed: true } };
}
