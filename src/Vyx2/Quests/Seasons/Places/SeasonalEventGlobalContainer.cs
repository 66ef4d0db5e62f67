using System.Globalization;
using Vyx2.Account;
using Vyx2.Hud;
using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>Shows the parts of the season's story that do not belong to a place in a room. Exists from signing in to signing out.</summary>
public sealed class SeasonalEventGlobalContainer : SeasonalEventContainer
{
    private const string DayFormat = "yyyy-MM-dd";

    /// <summary>A month, and a day more, because the day at the player's place may be behind.</summary>
    private static readonly TimeSpan LongestSeason = TimeSpan.FromDays(33);

    private static readonly StaticState<SeasonalEventGlobalContainer?> Last = new(() => null);

    /// <summary>Records that were already shown in the present phase of their quest.</summary>
    private readonly HashSet<ISeasonalEventModel> told = [];

    /// <summary>
    /// The speakers by record. They are kept after their conversation, because the host may announce something when the quest continues.
    /// </summary>
    private readonly Dictionary<ISeasonalEventModel, SeasonalEventItemHandler> speakers = [];

    /// <summary>Watches the progress of the tasks whose end the host announces.</summary>
    private readonly Dictionary<IQuest, Binder> counts = [];

    /// <summary>Whether the first pass is finished. Phases that were already reached before it are not announced as news.</summary>
    private bool isUnderWay;

    private static string Today => CurrentServerTime.LocalNow.ToString(DayFormat, CultureInfo.InvariantCulture);

    /// <summary>Creates the container. The one of the previous season is removed.</summary>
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

    /// <summary>
    /// The records that apply now. New players are not told the beginning of the story in their first session, but who has begun it by himself hears that
    /// it ends. Whether the session is the first is known only when they are in a room.
    /// </summary>
    protected override IReadOnlyList<ISeasonalEventModel> GetRecords() =>
        [.. Story.GetGlobalSeasonalEvents().Where(static record => !record.BeginsSeason || !InitialPopupsProcess.IsFirstSession)];

    /// <summary>Quests that have not been started do not hold others back here, because the player should still hear what they are about.</summary>
    protected override bool ComesFirst(IQuest quest) => quest.Phase != QuestPhase.Inactive && base.ComesFirst(quest);

    protected override async Task HandleSeasonalEventItem(ISeasonalEventModel record, IQuest quest, bool isHeldBack)
    {
        if (record is { Phase: QuestPhase.FullyProgressed, ConversationModel: null, HostLocale.Length: > 0 })
            AnnounceProgress(record, quest);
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

    protected override void OnRemoved()
    {
        foreach (var count in counts.Values)
            count.Dispose();
        base.OnRemoved();
    }

    /// <summary>Whether a day lies in the season that is running. A story may also have been told when it ran before, some months ago.</summary>
    private static bool IsOfThisSeason(string day) =>
        DateTime.TryParseExact(day, DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var told) && RunningSeason.End - told < LongestSeason;

    private static bool IsInPlace(ISeasonalEventModel record) =>
        CurrentMultiplayerChatRoom.Value is { IsActive: true } room && (string.IsNullOrEmpty(record.Scene) || room.CurrentRoomType == record.Scene);

    /// <summary>From now on, the host says after each step of the task how many are done. The last step has an announcement of its own.</summary>
    private void AnnounceProgress(ISeasonalEventModel record, IQuest quest)
    {
        if (!counts.TryAdd(quest, new Binder(quest)))
            return;

        var last = quest.Progress;
        counts[quest].Bind(nameof(IQuest.Progress)).To(() =>
        {
            var progress = quest.Progress;
            if (progress > last && quest.Phase == QuestPhase.Active)
            {
                Controllers.Get<HostNotificationPopupHandler>().Open(new HostNotificationData
                {
                    Kind = NoticeKind.Banner,
                    IsWanted = () => quest.Progress == progress,
                    Locale = "VYX2_SEASON_COUNT{0}{1}",
                    FormatItems = [progress, quest.Target],
                    HostImage = record.HostImage,
                });
            }

            last = progress;
        });
    }

    /// <summary>
    /// Starts a conversation when the player is in the right place. It is shown once a day at most, until the player listens or the season ends.
    /// </summary>
    private async Task Tell(ISeasonalEventModel record, IQuest quest)
    {
        var (season, lastTold) = (Lifetime, $"SeasonTold{record.QuestId}{record.Phase}{Current.Profile?.Id}");
        while (quest.Phase == record.Phase)
        {
            // The beginning of the story is shown early, but only the first time in this season.
            var kind = !record.BeginsSeason || IsOfThisSeason(App.Settings.GetText(lastTold)) ? NoticeKind.Hint : NoticeKind.Story;
            var day = CurrentServerTime.LocalNow.Date;
            do
            {
                await App.Loop.Until(() => IsInPlace(record), season);
            }
            while (!await ServiceLocator.GetInstance<INotices>().Show(kind, IsWanted, Show) && !IsInPlace(record));

            await App.Loop.Until(() => CurrentServerTime.LocalNow.Date != day || quest.Phase != record.Phase, season);
        }

        async Task<bool> IsWanted(CancellationToken token) =>
            !season.IsCancellationRequested && !RunningSeason.IsOver && IsInPlace(record) && quest.Phase == record.Phase && App.Settings.GetText(lastTold) != Today
            && !await HasAnyPrioritizedQuests(record);

        async Task Show(CancellationToken token)
        {
            await Speak(record, quest, token);
            App.Settings.Set(lastTold, Today);
        }
    }

    /// <summary>Starts a conversation and waits for its end.</summary>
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

    /// <summary>
    /// Whoever is new is told the beginning of the story now. The quests are loaded again, because a new chapter may have started; changed ones then update
    /// all containers.
    /// </summary>
    private void OnNewDay(NewDayEvent e)
    {
        if (RunningSeason.Name.Length == 0)
            return;

        GoOn().Detach("The story does not begin on the second day");
        ServiceLocator.GetInstance<IQuestController>().GetQuests(Lifetime).Detach("The season does not go on with the day");
    }

    private void OnLogout(LogoutEvent e)
    {
        if (e.Type == LogoutEventType.LOGGED_OUT)
            SceneObject.Destroy();
    }
}
