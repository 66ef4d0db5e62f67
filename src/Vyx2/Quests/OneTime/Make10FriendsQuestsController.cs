using Vyx2.Account;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>
/// Starts the quest to make ten friends, as soon as the player has finished the tour's chapter about friends, has a new friend or has played for a
/// few minutes.
/// </summary>
public sealed class Make10FriendsQuestsController : ZephraBehaviour
{
    public const string QUEST_ID = "first_five_2024_10_friends";

    private const string TRIGGER_QUEST_ID = "intro_quest_2024_be_social";
    private const string EXPLANATION = "first_five_make_10_friends";
    private const string IsExplained = "friends_quest_explained";
    private const int WAIT_TIME_S = 300;

    /// <summary>When the player began to play in this session. Stored here because the time continues in other rooms.</summary>
    private static readonly StaticState<(CancellationToken Session, double Time)> Arrival = new(() => default);

    private readonly List<SocketMessageHandler> handlers = [];
    private IEventBus eventBus = null!;
    private Quest? quest;
    private Quest? triggerQuest;
    private bool isActivating;
    private bool isCardHidden;

    private bool IsWaiting => handlers.Count > 0;

    protected override void OnAwake()
    {
        base.OnAwake();
        eventBus = ServiceLocator.GetInstance<IEventBus>();
        this.Listen<StandingEvent>(_ => LookAgain().Detach("The quest for ten friends waits for the next sign-in"));
        if (Current.IsSignedIn)
            Initialize();
        else
            this.Listen<LoginEvent>(OnLogin);
    }

    protected override void OnDestroyed()
    {
        StopWaiting();
        base.OnDestroyed();
    }

    private void OnLogin(LoginEvent e)
    {
        if (e.Type == LoginEventType.LOGIN_SUCCESSFUL)
            Initialize();
    }

    private void Initialize() => FindQuest().Detach("The quest for ten friends was not found");

    private async Task FindQuest()
    {
        quest = await QuestManager.TryGetQuest(QUEST_ID);
        Lifetime.ThrowIfCancellationRequested();
        if (quest is { IsActive: true })
            ShowCard();
        else if (quest is { IsOnline: true, Completed: false } && !IsWaiting)
            Wait();
    }

    /// <summary>Only who may have friends has the quest. That may change while he plays, since he can register, and his parents can change their answer.</summary>
    private async Task LookAgain()
    {
        if (quest is { IsActive: true } && isCardHidden == AccountGate.IsOpen(Wish.Friends))
            ShowCard();
        if (!Current.IsSignedIn || quest is not { IsOnline: false } || !AccountGate.IsOpen(Wish.Friends))
            return;

        await QuestsDatabase.LoadMore(Lifetime);
        await FindQuest();
    }

    private void Wait()
    {
        foreach (var kind in (string[])[PresenceMessageType.NotificationFromFriends, PresenceMessageType.NotificationFromFriend, PresenceMessageType.NotificationFromNonFriend])
        {
            handlers.Add(PresenceConnection.Instance.RegisterToNotification<PresenceNotificationRelationshipChangePayload>(
                kind, NotificationName.RelationshipCreated, _ => Activate()));
        }

        triggerQuest = QuestManager.GetQuestOrNullIfNotFound(TRIGGER_QUEST_ID);
        triggerQuest?.StateUpdated += OnTriggerQuestUpdated;
        OnTriggerQuestUpdated();
        WaitForTime().Detach("The quest for friends waits for something else");
    }

    private async Task WaitForTime()
    {
        var session = DataModels.Get<UserSession>().CancellationToken;
        if (Arrival.Value.Session != session)
            Arrival.Value = (session, App.Clock.Time);
        await App.Loop.Seconds(Math.Max(0, Arrival.Value.Time + WAIT_TIME_S - App.Clock.Time), Lifetime);
        Activate();
    }

    private void OnTriggerQuestUpdated()
    {
        if (triggerQuest is { Completed: true } || quest!.Progress > 0)
            Activate();
    }

    private void StopWaiting()
    {
        triggerQuest?.StateUpdated -= OnTriggerQuestUpdated;
        triggerQuest = null;
        handlers.ForEach(PresenceConnection.Instance.UnregisterHandler);
        handlers.Clear();
    }

    private void Activate()
    {
        if (IsWaiting && !isActivating && AccountGate.IsOpen(Wish.Friends))
            ActivateQuest().Detach("The quest for ten friends did not begin");
    }

    /// <summary>Starts the quest and shows its counter. If the server refuses, the next occasion tries again.</summary>
    private async Task ActivateQuest()
    {
        isActivating = true;
        try
        {
            await QuestManager.SetQuestActiveState(quest!, active: true);
        }
        finally
        {
            isActivating = false;
        }

        Lifetime.ThrowIfCancellationRequested();
        if (!quest!.IsActive || !IsWaiting)
            return;

        StopWaiting();
        ShowCard();
    }

    /// <summary>Lets the host say once what the counter is about. If the player leaves the game without having heard him, he hears him next time.</summary>
    private static async Task Explain(Quest quest)
    {
        var storage = ServiceLocator.GetInstance<IStorageService>();
        if (UnaskedPopups.AreWanted && IsWanted())
            await ServiceLocator.GetInstance<INotices>().Show(NoticeKind.Tour, _ => Task.FromResult(IsWanted()), Talk);

        bool IsWanted() => quest is { IsActive: true, Completed: false } && AccountGate.IsOpen(Wish.Friends) && !storage.TryLoad(IsExplained, out int _);

        async Task Talk(CancellationToken token)
        {
            ConversationPopup.ShowConversation(EXPLANATION);
            await ConversationPopup.UntilSilence(token);
            storage.Save(IsExplained, 1);
        }
    }

    private void ShowCard()
    {
        isCardHidden = !AccountGate.IsOpen(Wish.Friends);
        if (isCardHidden)
        {
            Managers.ViewManager.CloseAll<QuestSliderCounterView>(force: false);
            return;
        }

        eventBus.Publish(new OpenQuestSliderCounterEvent(QUEST_ID, "img_anchor_rado_portrait", "VYX2_INTRO_FIRST_FRIENDS"));
        Explain(quest!).Detach("The player does not hear what the quest for ten friends is about");
    }
}
