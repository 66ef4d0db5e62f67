using Vyx2.Quests;
using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Opens the first conversation of a map that matches the state of the player's quests.</summary>
public sealed class OpenConversationWithQuestHandler : ActionHandler<OpenConversationWithQuestStatusAction>
{
    private static readonly IntroQuestId[] Chapters =
    [
        IntroQuestId.intro_quest_2022_explore_offline, IntroQuestId.intro_quest_2022_dressup_offline, IntroQuestId.intro_quest_2022_create_offline,
        IntroQuestId.intro_quest_2022_play_offline, IntroQuestId.intro_quest_2022_myhome_offline,
    ];

    private static readonly string[] PopupLayers = [nameof(UIConfig.FixedLayers.Back), nameof(UIConfig.FixedLayers.Front)];

    private readonly CancellationTokenSource stopped = new();

    public override void Stop()
    {
        stopped.Cancel();
        base.Stop();
    }

    protected override void Act() => Open().Detach($"{action.map} has opened no conversation");

    private async Task Open()
    {
        var map = new AssetLoaderHandler<QuestConversationMap>();
        try
        {
            await map.Load(action.map ?? "", stopped.Token, throwIfLoadFailed: true);
            var quests = await QuestsDatabase.GetPersonalQuests();
            stopped.Token.ThrowIfCancellationRequested();
            if (IsPopupThere())
                return;

            var found = map.Result!.Rows.Find(row =>
                quests.GetValueOrDefault(row.QuestId) is { IsAvailable: true, AllRequirementsFulfilled: true } quest && Matches(row, quest, quests));
            if (found is not null)
                ConversationPopup.ShowConversation(found.ConversationName);
        }
        finally
        {
            map.Destroy();
            Finish();
        }
    }

    /// <summary>
    /// Whether a popup is open or loading. Then no conversation opens: after two quick clicks the player sees only the first result.
    /// </summary>
    private static bool IsPopupThere() => PopupLayers
        .SelectMany(layer => Managers.UIManager.GetLayer(layer)?.Children ?? [])
        .Any(child => child.SceneObject.Get<UILoadable>() is { } screen && (!screen.IsLoaded() || screen.Get<OverlaySettings>() is not null));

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
        QuestState.WaitsForRegistration => IsLeft(quest) && AccountGate.StandingFor(Wish.Friends) is (Standing.Guest or Standing.Unfinished),
        QuestState.WaitsForParents => IsLeft(quest) && AccountGate.StandingFor(Wish.Friends) is (Standing.NotAsked or Standing.Waiting),
        QuestState.OpensLate => IsLeft(quest) && quest.Parent is { Completed: true } && IntroQuestInfo.IsOpen(quest.IntroQuestId),
        _ => false,
    };

    private static bool IsLeft(Quest chapter) => chapter is { Completed: false, Parent: { IsActive: true } or { Completed: true } };
}
