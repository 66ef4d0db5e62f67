using System.Collections;
using Vyx2.Account;
using Vyx2.Quests;
using Vyx2.Rooms;
using Zephra.UI;
using static Vyx2.Rewards.DailyPickupIntroductionType;

namespace Vyx2.Rewards;

/// <summary>
/// Explains the daily gifts to a new player: after the first gift of a day, after the last one, and if he finds none for a long time.
/// </summary>
public sealed class DailyPickupIntroductionViewController : Component
{
    private const int INTRODUCTION_PHASE_DAYS = 5;
    private const string NUM_DISTINCT_DAYS_GIFT_PICKED = "num_distinct_days_gift_picked";
    private const string GiftsAreExplained = "daily_gifts_explained";
    private const string LastHintKey = "daily_gifts_last_hint";
    private const string INTRODUCTION_CONTROLLER_RESOURCES_PATH = "templates/DailyGiftIntroduction/vyx2_daily_gift_introduction_controller";
    private const string ASSET_VYX2_DAILY_GIFT_PICKUP_INTRODUCTION = "vyx2_daily_gift_pickup_introduction";
    private const string NotIntroduced = "The player was not told of the daily gifts";

    private static readonly DateTime MIN_REGISTRATION_DATE_FOR_FEATURE = new(2024, 9, 19);
    private static readonly StaticState<DailyPickupIntroductionViewController?> Instance = new(() => null);

    private readonly CancellationTokenSource end = new();
    private IEventBus eventBus = null!;
    private Routine? tooLongNotPicked;

    /// <summary>Seconds without a gift after which the player gets a hint. The hint waits until he stands still.</summary>
    public float FirstGiftTimeout { get; set; } = 300f;

    public float PanelOpenDelay { get; set; } = 2f;

    public float FinalPanelOpenDelay { get; set; } = 4f;

    public float InactiveIdleTime { get; set; } = 2f;

    private static (int Progress, int Target)? Today => PickupManager.Instance.GetDailyPickupProgress();

    /// <summary>In a home there is nothing to find.</summary>
    private static bool IsInTown => CurrentMultiplayerChatRoom.Value is { CurrentLoadMode: LoadMode.Asset };

    private static int DaysWithGifts
    {
        get => ServiceLocator.GetInstance<IStorageService>().TryLoad(NUM_DISTINCT_DAYS_GIFT_PICKED, out int days) ? days : 0;
        set => ServiceLocator.GetInstance<IStorageService>().Save(NUM_DISTINCT_DAYS_GIFT_PICKED, value);
    }

    /// <summary>Whether the player has closed a panel that explains the gifts which he finds. Until then, each find is an occasion for it.</summary>
    private static bool AreGiftsExplained
    {
        get => ServiceLocator.GetInstance<IStorageService>().TryLoad(GiftsAreExplained, out int explained) && explained == 1;
        set => ServiceLocator.GetInstance<IStorageService>().Save(GiftsAreExplained, value ? 1 : 0);
    }

    /// <summary>The last day on which the player has closed a hint. One a day is enough, however often he signs in.</summary>
    private static DateTime LastHint
    {
        get => ServiceLocator.GetInstance<IStorageService>().TryLoad(LastHintKey, out DateTime day) ? day : default;
        set => ServiceLocator.GetInstance<IStorageService>().Save(LastHintKey, value);
    }

    public static void OnLogin()
    {
        OnLogout();
        if (!UnaskedPopups.AreWanted || !(Current.Profile?.Created.Date >= MIN_REGISTRATION_DATE_FOR_FEATURE) || DaysWithGifts >= INTRODUCTION_PHASE_DAYS)
            return;

        var holder = App.Resources.Load<Template>(INTRODUCTION_CONTROLLER_RESOURCES_PATH).Instantiate();
        App.Scenes.Keep(holder);
        (Instance.Value = holder.Get<DailyPickupIntroductionViewController>()!).Initialize();
    }

    public static void OnLogout() => Instance.Value?.CleanupAndDestroyInstance();

    /// <summary>
    /// Whether this is the player's first day with gifts. <see cref="DaysWithGifts"/> rises after a day's first gift: on the first
    /// day from 0 to 1.
    /// </summary>
    private static bool IsFirstDay(int currentProgress) => DaysWithGifts == (currentProgress > 1 ? 1 : 0);

    private void Initialize()
    {
        eventBus = ServiceLocator.GetInstance<IEventBus>();
        if (PickupManager.Instance.IsInitialized)
            OnPickupManagerInitialized(null);
        else
            eventBus.BindToEvent<PickupManagerInitializedEvent>(OnPickupManagerInitialized);
    }

    private void OnPickupManagerInitialized(PickupManagerInitializedEvent? e)
    {
        if (Today is not var (progress, target) || progress == target)
        {
            CleanupAndDestroyInstance();
            return;
        }

        CheckIntroQuestStatusAndBeginLongTimer(null);
        eventBus.BindToEvent<IntroQuestEvent>(CheckIntroQuestStatusAndBeginLongTimer);
        eventBus.UnbindFromEvent<PickupManagerInitializedEvent>(OnPickupManagerInitialized);
        eventBus.BindToEvent<DailyQuestClientProgressEvent>(OnDailyProgress);
    }

    /// <summary>Starts the timer for the hint, and starts it anew whenever a chapter of the tour begins or ends.</summary>
    private void CheckIntroQuestStatusAndBeginLongTimer(IntroQuestEvent? e)
    {
        if (e is not null && !IntroQuest.IsBaseIntroQuest(e.QuestId))
            return;

        StopIdleWatch();
        if (Today is (0, _))
            tooLongNotPicked = StartRoutine(ObserveTooLongNotPicked());
        else
            eventBus.UnbindFromEvent<IntroQuestEvent>(CheckIntroQuestStatusAndBeginLongTimer);
    }

    private void StopIdleWatch()
    {
        tooLongNotPicked?.Stop();
        tooLongNotPicked = null;
    }

    private IEnumerator ObserveTooLongNotPicked()
    {
        for (var began = App.Clock.Time; App.Clock.Time - began < FirstGiftTimeout;)
            yield return null;

        var watchedSince = App.Clock.Time;
        for (var idleSince = watchedSince; App.Clock.Time - idleSince < InactiveIdleTime;)
        {
            yield return null;
            if (!IsInTown || CurrentMultiplayerChatRoom.Value?.GetMyAvatarController() is not { IsIdle: true } || TourGuide.Current is { IsResting: false })
                idleSince = App.Clock.Time;
        }

        if (Today is not ( > 0, _))
        {
            var hint = IsFirstDay(0) ? DayOneDidNotPickForLongTime : FollowingDaysDidNotPickForLongTime;
            ShowIntroductionViewDelayed(hint, PanelOpenDelay - (App.Clock.Time - watchedSince)).Detach(NotIntroduced);
        }
    }

    private void OnDailyProgress(DailyQuestClientProgressEvent e)
    {
        if (e.Type == DailyQuestId.DailyOpenGiftNormal)
            TryShowIntroductionOnGiftPicked().Detach(NotIntroduced);
    }

    /// <summary>Explains the gifts after the player's first one and after the last of a day. The explanation waits until no other screen is open.</summary>
    private async Task TryShowIntroductionOnGiftPicked()
    {
        StopIdleWatch();
        if (Today is not var (progress, target))
            return;

        var isFirstDay = IsFirstDay(progress);
        if (progress == 1)
            DaysWithGifts++;
        if (progress == target)
            await ShowIntroductionViewDelayed(isFirstDay || !AreGiftsExplained ? DayOnePickedAll : FollowingDaysPickedAll, FinalPanelOpenDelay);
        else if (!AreGiftsExplained)
            await ShowIntroductionViewDelayed(DayOnePickedFirstTime, PanelOpenDelay);
    }

    private async Task ShowIntroductionViewDelayed(DailyPickupIntroductionType type, double delay)
    {
        if (delay > 0)
            await App.Loop.Seconds(delay, end.Token);
        var isHint = type is DayOneDidNotPickForLongTime or FollowingDaysDidNotPickForLongTime;
        await ServiceLocator.GetInstance<INotices>().Show(isHint ? NoticeKind.Hint : NoticeKind.Find, IsWanted, Show);
        if (type is DayOnePickedAll or FollowingDaysPickedAll)
            CleanupAndDestroyInstance();

        // A player who has found a gift meanwhile needs no hint, and one who has found all of them is told of the last one only.
        Task<bool> IsWanted(CancellationToken token) => Task.FromResult(!end.IsCancellationRequested && type switch
        {
            DayOneDidNotPickForLongTime or FollowingDaysDidNotPickForLongTime => IsInTown && Today is not ( > 0, _) && LastHint != CurrentServerTime.UtcNow.Date,
            DayOnePickedFirstTime => !AreGiftsExplained && Today is var (progress, target) && progress < target,
            _ => true,
        });

        async Task Show(CancellationToken token)
        {
            var view = await Managers.ViewManager.OpenTemplateAsync<DailyPickupIntroductionView>(ASSET_VYX2_DAILY_GIFT_PICKUP_INTRODUCTION, "Back", token);
            view?.Show(type);
            await view.UntilClosed(token);
            if (isHint)
                LastHint = CurrentServerTime.UtcNow.Date;
            else
                AreGiftsExplained = true;
        }
    }

    private void CleanupAndDestroyInstance()
    {
        if (Instance.Value != this)
            return;

        Instance.Value = null;
        end.Cancel();
        StopIdleWatch();
        eventBus.UnbindFromEvent<PickupManagerInitializedEvent>(OnPickupManagerInitialized);
        eventBus.UnbindFromEvent<IntroQuestEvent>(CheckIntroQuestStatusAndBeginLongTimer);
        eventBus.UnbindFromEvent<DailyQuestClientProgressEvent>(OnDailyProgress);
        SceneObject.Destroy();
    }
}
