/*
 * Runs the collects service, code redemption and the login calendar against a signed-in player's
 * backend and checks what is listed, paid and announced. The constructor installs the asset
 * manager globally and runs the service setup step before it builds the service, and a listener on
 * the same bus fills the list of announcements. Tests put rewards into the backend through its
 * control object, read them through Groups and Items, then claim. Both properties read with
 * forceFetch off, so a test can see an old list until something makes the service load again.
 */
using EndToEnd.Net;
using Zephra.Assets;
using Zephra.Core;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Startup;

namespace EndToEnd.Rewards;

public sealed class CollectsTests : IDisposable
{
    private const string Greetings = "autograph";

    private readonly SignedInPlayer anna = new("Anna");
    private readonly EventBus bus = new();
    private readonly CacheProvider caches = new(new TimeService());
    private readonly CollectsService service;
    private readonly List<string?> announced = [];

    public CollectsTests()
    {
        Managers.AssetManager = AssetManagerFactory.CreateDefault();
        Finish(Managers.AssetManager.InitializeAsync(GameConfig.Instance.AssetManager!, CancellationToken.None));
        Finish(new SetupServicesStep().RunStep(CancellationToken.None));
        service = new CollectsService(caches, bus);
        // A reward with a guid is recorded by that guid and one without by its collect type, so
        // the tests can tell the two kinds of announcement apart.
        bus.BindToEvent<ClaimedRewardEvent>(e => announced.Add(e.Guid ?? e.CollectType));
    }

    private List<ProgressionCollect> Groups => Finish(service.GetProgressionCollects(forceFetch: false, default));

    private List<ItemCollect> Items => Finish(service.GetItemCollects(forceFetch: false, default));

    public void Dispose() => anna.Dispose();

    [Fact]
    public void Pages_of_items_follow_each_other_once_and_a_new_load_begins_with_the_first()
    {
        // The newest item comes first: the beret is added last, as number 15, yet heads the first
        // page of 10.
        anna.Backend.Control.AddItemCollects(anna.ProfileId, "bundle_item", [.. Enumerable.Repeat("top_sailor", 14), "headwear_beret"]);
        Assert.Equal((10, "headwear_beret_preview"), (Items.Count, Items[0].ItemSnapshot));

        caches.SessionCache.Clear();
        Assert.Equal("headwear_beret", Items[0].ItemTemplateLookupId);

        // Both calls start before either is awaited. The first gets the remaining 15 - 10 = 5
        // items and the second an empty page, so nothing is loaded twice.
        var pages = Finish(Task.WhenAll(service.GetMoreItemCollects(default), service.GetMoreItemCollects(default)));
        Assert.Equal([5, 0], pages.Select(page => page.Count));
        Assert.Equal(15, Items.DistinctBy(item => item.Guid).Count());

        Finish(service.ClaimItem("bundle_item", Items[0].Guid!, "{}", default));
        Assert.Equal(Enumerable.Repeat("top_sailor", 14), Items.Select(item => item.ItemTemplateLookupId));
    }

    [Fact]
    public void A_claimed_child_lowers_the_sums_is_not_found_again_and_shifts_no_page()
    {
        AddGreetings(12);
        var (group, controller) = (Assert.Single(Groups), new CollectsController(service));
        var child = group.Children[0].Guid;

        Assert.True(Finish(service.ClaimSingleCollectFromGroup(Greetings, child, default)));

        // 12 greetings hold 12 fame and 24 coins; less one greeting of 1 and 2 that is 11 and 22.
        // The group was read before the claim, so the claim has to update that same object.
        Assert.Equal((11, 11, 22, 22), (group.ChildCount, group.XpReward, group.SoftCurrencyReward, group.BaseCurrencyRewards[0].Amount));
        // The first page held 10 of 12 and one of them is claimed. Asking from position 10 of the
        // 11 left would bring just 1, but 2 must come, which makes 9 + 2 = 11 distinct children.
        Assert.Equal(2, Finish(controller.GetMoreChildrenProgressionCollects([Greetings], default))!.Count);
        Assert.Null(Finish(controller.GetMoreChildrenProgressionCollects([Greetings], default)));
        Assert.Equal(11, group.Children.DistinctBy(each => each.Guid).Count());

        Assert.Throws<NotFoundException>(() => Finish(service.ClaimSingleCollectFromGroup(Greetings, child, default)));
        Assert.Equal([child], announced);
    }

    [Fact]
    public void A_claimed_type_is_not_offered_again_although_more_had_come()
    {
        AddGreetings(1);
        var known = Assert.Single(Groups).Children[0].Guid;
        AddGreetings(1);

        // Both greetings are paid, 2 x 2 = 4 coins, although the loaded list knew one. The
        // announcement names just that known guid.
        Assert.Equal(4, Assert.Single(Finish(service.Claim([Greetings], default))).SoftCurrencyReward);

        Assert.Empty(Groups);
        Assert.Equal([known], announced);
    }

    [Fact]
    public void A_claim_that_was_paid_succeeds_without_any_list()
    {
        AddGreetings(1);
        anna.Backend.Control.FailOnce("/collects/claim", 400);
        Assert.Throws<ServiceException>(() => Finish(service.Claim([Greetings], default)));

        Finish(service.Claim([Greetings], default));

        // With no list loaded there is no guid to announce, so the type is recorded, and once: the
        // refused first attempt announces nothing.
        Assert.Equal([Greetings], announced);
    }

    [Fact]
    public void What_was_paid_without_an_answer_is_not_offered_again()
    {
        AddGreetings(1);
        Assert.Single(Groups);
        anna.Backend.Control.LoseAnswers("/collects/claim");
        Assert.Throws<ServiceUnreachableException>(() => Finish(service.Claim([Greetings], default)));

        Assert.Throws<NotFoundException>(() => Finish(service.Claim([Greetings], default)));

        // The group was loaded before the claim, so it has to leave the cache although neither
        // claim returned normally.
        Assert.Empty(Groups);
    }

    [Fact]
    public void A_notice_of_a_reward_makes_the_lists_old()
    {
        Assert.Empty(Groups);
        AddGreetings(1);
        // The empty list is still cached, so the new greeting stays unseen until the event below
        // is published.
        Assert.Empty(Groups);

        bus.Publish(new RewardEvent(RewardEventType.PASSIVE_REWARD_RECEIVED, new RewardPayload("", new PresenceNotificationRewardEarnedPayload())));

        Assert.Single(Groups);
    }

    [Fact]
    public void A_code_brings_the_clothes_of_the_gender_that_was_chosen()
    {
        Assert.True(Finish(new HasVoucherItem("denim-2026").TrySend(default)));
        // A missing gender is refused without using up the code, since the next request with the
        // same code succeeds.
        Assert.Equal("invalidInput", Finish(new RedeemCodeRequest(anna.ProfileId, "DENIM-2026", null).TrySend(default))!.Error);

        Assert.True(Finish(new RedeemCodeRequest(anna.ProfileId, "DENIM-2026", "boy").TrySend(default))!.Success);

        Assert.Equal(("redeem_item", "boy_jacket_denim"), Items.Select(item => (item.CollectType, item.ItemTemplateLookupId)).Single());
    }

    [Fact]
    public void Days_whose_answer_is_lost_are_bought_once_and_those_that_are_refused_not_at_all()
    {
        var calendars = new LoginCalendarService();
        anna.Backend.Control.AllowChat(anna.ProfileId);
        var calendar = Finish(calendars.GetLoginCalendar(default));
        var goal = calendar.Goals[1];

        anna.Backend.Control.Fail("/skip/");
        // Assert.Throws accepts the exact type alone, so the two refusals must surface as
        // different exceptions.
        Assert.Throws<ServiceException>(() => Finish(calendars.BuyDays(4, default)));
        Assert.Throws<ServicePaymentRequiredException>(() => Finish(calendars.BuyDays(12, default)));
        Assert.Equal(1, calendar.Progress);

        anna.Backend.Control.LoseAnswerOnce("/skip/");
        // The argument acts as the day to reach: progress goes from 1 to 4, not to 5. The lost
        // answer raises nothing here, and the calendar and goal read earlier show the outcome.
        Finish(calendars.BuyDays(4, default));

        Assert.Equal((4, LoginCalendarGoalState.Completed), (calendar.Progress, goal.Status));
    }

    private void AddGreetings(int count)
    {
        for (var i = 0; i < count; i++)
            anna.Backend.Control.AddCollect(anna.ProfileId, Greetings, fame: 1, coins: 2);
    }
}
