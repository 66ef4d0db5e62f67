using Vyx2.Rooms;
using Zephra.Account;

namespace Vyx2.Quests.Seasons;

/// <summary>Lets characters begin to talk by themselves, wherever the player is. It lives from his sign-in to his logout.</summary>
public sealed class SeasonalEventGlobalContainer : SeasonalEventContainer
{
    /// <summary>Seconds of calm before somebody speaks; fewer than the popups want that greet the player, which then wait.</summary>
    private const double Calm = 5;

    /// <summary>Who has talked in the present phase of his quest.</summary>
    private readonly HashSet<ISeasonalEventModel> told = [];

    public static void Create()
    {
        var container = new SceneObject(nameof(SeasonalEventGlobalContainer));
        App.Scenes.Keep(container);
        container.AddComponent<SeasonalEventGlobalContainer>();
    }

    protected override void OnStarted()
    {
        EventBus.Instance.BindToEvent<LogoutEvent>(OnLogout);
        Begin().Detach("The season does not begin to talk");
    }

    protected override void OnRemoved()
    {
        EventBus.Instance?.UnbindFromEvent<LogoutEvent>(OnLogout);
        base.OnRemoved();
    }

    protected override IReadOnlyList<ISeasonalEventModel> GetRecords() => Story.GetGlobalSeasonalEvents();

    protected override async Task HandleSeasonalEventItem(ISeasonalEventModel record, IQuest quest, bool isHeldBack)
    {
        if (quest.Phase != record.Phase)
            told.Remove(record);
        else if (!isHeldBack && told.Add(record))
            await Tell(record, quest);
    }

    private async Task Tell(ISeasonalEventModel record, IQuest quest)
    {
        await Breather.CalmMoment(Lifetime, Calm);
        if (quest.Phase != record.Phase || await HasAnyPrioritizedQuests(record))
            return;

        Breather.Begin();
        var speaker = new SceneObject(record.QuestId + record.Phase, Transform);
        speaker.AddComponent<SeasonalEventItemHandler>().SetModel(record, quest);
        try
        {
            await speaker.Get<ConversationHandler>()!.LoadConversation();
        }
        finally
        {
            speaker.OrNull()?.Destroy();
        }
    }

    /// <summary>The greetings may last for many minutes, with pauses that are long enough for a talk.</summary>
    private async Task Begin()
    {
        await App.Loop.Until(() => InitialPopupsProcess.LeavesRoom, Lifetime);

        // Whoever is new has enough to look at.
        if (!InitialPopupsProcess.IsFirstSession)
            await HandleSeasonalEventFlow();
    }

    private void OnLogout(LogoutEvent e)
    {
        if (e.Type == LogoutEventType.LOGGED_OUT)
            SceneObject.Destroy();
    }
}
