using System.Globalization;
using Vyx2.Account;
using Vyx2.Hud;
using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>Lets characters begin to talk by themselves, wherever the player is. It lives from his sign-in to his logout.</summary>
public sealed class SeasonalEventGlobalContainer : SeasonalEventContainer
{
    private static readonly StaticState<SeasonalEventGlobalContainer?> Last = new(() => null);

    /// <summary>Who has talked in the present phase of his quest.</summary>
    private readonly HashSet<ISeasonalEventModel> told = [];

    /// <summary>They stay after their talks, since the host may have a word to add once the quest has moved on.</summary>
    private readonly Dictionary<ISeasonalEventModel, SeasonalEventItemHandler> speakers = [];

    /// <summary>What is so from the start is no news.</summary>
    private bool isUnderWay;

    private static string Today => CurrentServerTime.LocalNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>Takes the place of that of a season that is over.</summary>
    public static void Create()
    {
        Last.Value.OrNull()?.SceneObject.Destroy();
        var container = new SceneObject(nameof(SeasonalEventGlobalContainer));
        App.Scenes.Keep(container);
        Last.Value = container.AddComponent<SeasonalEventGlobalContainer>();
    }

    protected override void OnStarted()
    {
        this.Listen<LogoutEvent>(OnLogout);
        this.Listen<NewDayEvent>(OnNewDay);
        Begin().Detach("The season does not begin to talk");
    }

    /// <summary>Nobody begins to talk to who is new and has enough to look at. That he is new is known when he has come into his first room.</summary>
    protected override IReadOnlyList<ISeasonalEventModel> GetRecords() =>
        [.. Story.GetGlobalSeasonalEvents().Where(static record => record.ConversationModel is null || !InitialPopupsProcess.IsFirstSession)];

    /// <summary>Whoever could begin with a task still wants to hear what it is about, and whoever has begun does not.</summary>
    protected override bool ComesFirst(IQuest quest) => quest.Phase != QuestPhase.Inactive && base.ComesFirst(quest);

    protected override async Task HandleSeasonalEventItem(ISeasonalEventModel record, IQuest quest, bool isHeldBack)
    {
        if (quest.Phase != record.Phase)
            told.Remove(record);
        else if (!isHeldBack && told.Add(record))
        {
            if (record.ConversationModel is not null)
                Tell(record, quest).Detach("A character of the season has not begun to talk");
            else if (string.IsNullOrEmpty(record.HostLocale))
                await Speak(record, quest, Lifetime);
            else if (isUnderWay)
                SeasonalEventItemHandler.Announce(record, quest);
        }
    }

    protected override void OnFlowEnded() => isUnderWay = true;

    private static bool IsInPlace(ISeasonalEventModel record) =>
        CurrentMultiplayerChatRoom.Value is { IsActive: true } room && (string.IsNullOrEmpty(record.Scene) || room.CurrentRoomType == record.Scene);

    /// <summary>Who does not want to listen is left alone until tomorrow. The season may end before its turn comes.</summary>
    private async Task Tell(ISeasonalEventModel record, IQuest quest)
    {
        var (season, lastTold) = (Lifetime, $"SeasonTold{record.QuestId}{record.Phase}{Current.Profile?.Id}");

        // Who gives way to the first task tells how the story begins. That comes soon, but only once.
        var kind = string.IsNullOrEmpty(record.PrioritizedQuestId) || App.Settings.GetText(lastTold).Length > 0 ? NoticeKind.Greeting : NoticeKind.Story;
        do
        {
            await App.Loop.Until(() => IsInPlace(record), season);
        }
        while (!await ServiceLocator.GetInstance<INotices>().Show(kind, IsWanted, Show) && !IsInPlace(record));

        async Task<bool> IsWanted(CancellationToken token) =>
            !season.IsCancellationRequested && IsInPlace(record) && quest.Phase == record.Phase && App.Settings.GetText(lastTold) != Today && !await HasAnyPrioritizedQuests(record);

        async Task Show(CancellationToken token)
        {
            await Speak(record, quest, token);
            App.Settings.Set(lastTold, Today);
        }
    }

    /// <summary>Ends with the conversation.</summary>
    private async Task Speak(ISeasonalEventModel record, IQuest quest, CancellationToken token)
    {
        if (!speakers.TryGetValue(record, out var speaker))
            speakers[record] = speaker = new SceneObject(record.QuestId + record.Phase, Transform).AddComponent<SeasonalEventItemHandler>();
        speaker.SetModel(record, quest);
        await (await speaker.Get<ConversationHandler>()!.LoadConversation()).UntilClosed(token);
    }

    private async Task Begin()
    {
        await App.Loop.Until(static () => Notices.IsCalm, Lifetime);
        await HandleSeasonalEventFlow();
    }

    /// <summary>A chapter may begin. Its characters follow the quests wherever they stand.</summary>
    private void OnNewDay(NewDayEvent e)
    {
        if (RunningSeason.Name.Length > 0)
            ServiceLocator.GetInstance<IQuestController>().GetQuests(Lifetime).Detach("The season does not go on with the day");
    }

    private void OnLogout(LogoutEvent e)
    {
        if (e.Type == LogoutEventType.LOGGED_OUT)
            SceneObject.Destroy();
    }
}
