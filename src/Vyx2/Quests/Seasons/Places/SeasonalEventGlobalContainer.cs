using Vyx2.Rooms;
using Vyx2.UI;
using Zephra.Account;

namespace Vyx2.Quests.Seasons;

/// <summary>Lets characters begin to talk by themselves, wherever the player is. It lives from his sign-in to his logout.</summary>
public sealed class SeasonalEventGlobalContainer : SeasonalEventContainer
{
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
        if (InitialPopupsProcess.IsDone)
            InitialPopupsDone(this, EventArgs.Empty);
        else
            InitialPopupsProcess.InitialPopupDoneEvent += InitialPopupsDone;
    }

    protected override void OnRemoved()
    {
        EventBus.Instance?.UnbindFromEvent<LogoutEvent>(OnLogout);
        InitialPopupsProcess.InitialPopupDoneEvent -= InitialPopupsDone;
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
        do
        {
            await QuietMoment.Come(Lifetime);
        }
        while (await Breather.End(Lifetime));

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

    private void InitialPopupsDone(object? sender, EventArgs args)
    {
        InitialPopupsProcess.InitialPopupDoneEvent -= InitialPopupsDone;

        // Whoever is new has enough to look at.
        if (!InitialPopupsProcess.IsFirstSession)
            HandleSeasonalEventFlow().Detach("The season does not begin to talk");
    }

    private void OnLogout(LogoutEvent e)
    {
        if (e.Type == LogoutEventType.LOGGED_OUT)
            SceneObject.Destroy();
    }
}
