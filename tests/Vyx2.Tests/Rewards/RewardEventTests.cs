/*
 * Follows reward events from their handlers to what the player gets to see, with the test class
 * playing the collects service, the badge and the popups. These roles write to the shown list, as
 * does the activity listener in Greet, so the order of entries is the order of effects. The items
 * list and the claim delegate set what the service holds and how a claim ends. Handlers start work
 * that goes on over frames, so frames must run before shown is read.
 */
using Vyx2.Rewards;
using Vyx2.Social;
using Zephra.Account;
using Zephra.Rewards;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Tests.Rewards;

public sealed class RewardEventTests : FlowFixture, ICollectsController, IRewardCenterNotifications, IGenericRewardPopups
{
    private readonly List<string?> shown = [];
    private readonly List<IItemCollect> items = [];
    private Func<bool> claim = () => true;

    public RewardEventTests()
    {
        Register<RewardController>();
        Register<Vyx2.Rewards.CollectsController>();
        var injector = ServiceLocator.GetInstance<IInjector>();
        // With these three roles taken by the test object, calls to the service, the badge and the
        // popups end in the explicit interface methods below.
        injector.Register<ICollectsController>(this);
        injector.Register<IRewardCenterNotifications>(this);
        injector.Register<IGenericRewardPopups>(this);
        // "hug" has an effect here and "wave" has none; that difference decides between claiming
        // at once and the badge.
        Assets.Assets["greetings_effects_config"] = new SpecialGreetingsEffectsConfig { Entries = { ["hug"] = new GreetingEffectDefinition() } };
    }

    [Fact]
    public void A_greeting_is_claimed_at_once_and_otherwise_waits_in_the_reward_centre()
    {
        Greet("hug");
        Assert.Equal(["GreetingReceived", "claimed"], shown);

        Greet("wave");
        // The list grows over the whole test by two entries a greeting, so each check skips what
        // the earlier ones left: 2 here, 4 further down.
        Assert.Equal(["GreetingReceived", "badge"], shown[2..]);

        // The greeting has its effect again, but now the claim throws, so it must fall back to the
        // badge and no "claimed" may appear.
        claim = () => throw new ServiceException("down");
        Greet("hug");
        Assert.Equal(["GreetingReceived", "badge"], shown[4..]);
    }

    [Fact]
    public void What_was_bought_and_what_was_redeemed_have_popups_of_their_own()
    {
        // The bundle event must leave this item out. It brings bundle_item and redeem_item, and
        // Competition shows once it is asked for by name.
        items.Add(new ItemCollect { CollectType = "Competition" });
        new CollectsEventHandler().Execute(new CollectsEvent(CollectsEventType.SHOW_ITEM_BUNDLE));
        RunFrames(3);
        Assert.Equal(["bundle_item", "redeem_item"], shown);

        new CollectsEventHandler().Execute(new CollectsEvent(CollectsEventType.SHOW_COLLECTS, "Competition"));
        RunFrames(3);
        Assert.Equal(["Competition"], shown[2..]);
    }

    [Fact]
    public void What_waits_for_a_player_who_signs_out_is_not_shown_to_the_next()
    {
        items.Add(new ItemCollect { CollectType = CollectTypeConstants.CompetitionCollectKey });
        // No frame runs between this request and the sign-out, so an answer that
        // GetItemCollectsByType gives a frame later comes after the session has ended. Running
        // frames in between would give the popup time to appear.
        new CompetitionCollectsHandler().GetCollects(forceUpdate: false);
        DataModels.Get<UserSession>().ClearIsLoggedIn();
        RunFrames(3);
        Assert.Empty(shown);
    }

    /// <summary>
    /// Hands out the list itself and not a copy, so a caller that changed it would change what
    /// later calls return.
    /// </summary>
    Task<List<IItemCollect>> ICollectsController.GetItemCollects(bool forceFetch, CancellationToken token) => Task.FromResult(items);

    Task<List<IProgressionCollect>> ICollectsController.GetProgressionCollects(bool forceFetch, CancellationToken token) =>
        Task.FromResult(new List<IProgressionCollect>());

    Task<bool> ICollectsController.ClaimSingleCollectFromGroup(string? groupId, string? childId, CancellationToken token)
    {
        // Runs before the entry is added, so a claim that throws leaves no "claimed". As this
        // method is not async, the exception leaves it directly and not through a task.
        var isClaimed = claim();
        shown.Add("claimed");
        return Task.FromResult(isClaimed);
    }

    Task<List<IItemCollect>> ICollectsController.GetMoreItemCollects(CancellationToken token) => throw new NotSupportedException();

    Task<List<IItemCollect>> ICollectsController.GetMoreItemCollectsByType(string? type, CancellationToken token) => throw new NotSupportedException();

    async Task<List<IItemCollect>> ICollectsController.GetItemCollectsByType(string? type, bool force, CancellationToken token)
    {
        await App.Loop.NextFrame(token);
        // An unknown type gives an empty list, not null.
        return items.FindAll(item => item.CollectType == type);
    }

    Task<List<IProgressionCollect>> ICollectsController.Claim(string[] types, CancellationToken token) => throw new NotSupportedException();

    Task<List<IProgressionChildren>> ICollectsController.GetMoreChildrenProgressionCollects(string? groupId, CancellationToken token) =>
        throw new NotSupportedException();

    Task<List<IProgressionChildren>?> ICollectsController.GetMoreChildrenProgressionCollects(IReadOnlyCollection<string?> groupIds, CancellationToken token) =>
        throw new NotSupportedException();

    Task<bool> ICollectsController.HasAnyCollects(CancellationToken token) => throw new NotSupportedException();

    /// <summary>
    /// Logs whatever doShow says, so a call that hides the badge would be counted as well.
    /// </summary>
    void IRewardCenterNotifications.ShowNotifications(bool doShow) => shown.Add("badge");

    Task IGenericRewardPopups.Announce(PopupReward reward, NoticeKind kind) => throw new NotSupportedException();

    Task IGenericRewardPopups.Announce(string? collectsKey, string headerLocale)
    {
        // Keeps the key and ignores the header. The completed task tells the caller that the
        // announcement is over, so a second one can follow at once.
        shown.Add(collectsKey);
        return Task.CompletedTask;
    }

    UILoadable? IGenericRewardPopups.Open(IReadOnlyList<IItemCollect> items, string headerLocale, string? collectsKey, ICollectsHandler handler) =>
        throw new NotSupportedException();

    void IGenericRewardPopups.ShowUnseenAchievements() => throw new NotSupportedException();

    /// <summary>
    /// Sends one greeting as a passive reward and lets its effects happen. The listener is bound
    /// for this call alone; left bound, it would log the next greeting's activity twice.
    /// </summary>
    private void Greet(string greeting)
    {
        void OnActivity(ActivityBarEvent e) => shown.Add(((IActivityPayload)e.Payload!).GetActivityType());
        EventBus.Instance.BindToEvent<ActivityBarEvent>(OnActivity);
        new RewardEventHandlerOverride().Execute(new RewardEvent(RewardEventType.PASSIVE_REWARD_RECEIVED, new RewardPayload(
            "passiveRewardEarnedEvent",
            new PresenceNotificationRewardEarnedPayload { RewardId = "Autograph", SubType = greeting, Collect = new ChildCollectData(), SourceProfileId = "friend" })));
        // Frames run before the listener is unbound, so an activity event raised late is still
        // logged.
        RunFrames(3);
        EventBus.Instance.UnbindFromEvent<ActivityBarEvent>(OnActivity);
    }
}
