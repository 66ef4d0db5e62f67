/*
 * Checks how a RewardCenterViewModel claims its rows, with the test class itself as the
 * ICollectsController behind it. The constructor supplies the config, builds the view model and
 * runs frames until the rows stand in the order first, second, bonus, item. A test sets the answer
 * delegate, claims through a row's command or the claim-all command, and reads the outcome from
 * States, ClaimedReward and the requests log. Both claiming methods await that one delegate, so it
 * decides whether the service pays, refuses, throws or keeps the caller waiting.
 */
using Vyx2.Rewards;
using Zephra.Rewards;
using static Vyx2.Rewards.CollectState;

namespace Vyx2.Tests.Rewards;

/// <summary>The rows are two greetings of one group, a bonus, and an item of the bonus's type.</summary>
public sealed class RewardCenterTests : FlowFixture, ICollectsController
{
    private readonly RewardCenterViewModel centre;
    private readonly List<string> requests = [];
    private readonly Queue<IItemCollect> laterItems = [];
    /// <summary>
    /// Gives the types the service pays out. A delegate can also throw or stay pending, which a
    /// plain list could not. The "paid" case relies on this default naming both types.
    /// </summary>
    private Func<Task<string[]>> answer = () => Task.FromResult<string[]>(["autograph", "bonus"]);

    public RewardCenterTests()
    {
        // ExpandChildren gives each greeting of the autograph group a row of its own, so the two
        // groups and the item make four rows.
        Assets.Assets[RewardCenterViewModel.ConfigAddress] = new RewardCenterConfig { ItemElements = [new() { Type = "autograph", ExpandChildren = true }, new() { Type = "bonus" }] };
        centre = new RewardCenterViewModel(this, EventBus.Instance);
        // GetItemCollects answers a frame late, so the rows are not complete before some frames
        // have run.
        RunFrames(3);
    }

    private IEnumerable<CollectState> States => centre.RendererViewModels.Select(row => row.ClaimState);

    [Theory]
    [InlineData(0, "paid", Claimed)]
    [InlineData(0, "unpaid", Claimable)]
    [InlineData(0, "gone", Claimed)]
    [InlineData(0, "down", Claimable)]
    [InlineData(2, "paid", Claimed)]
    [InlineData(2, "unpaid", Claimable)]
    [InlineData(2, "gone", Claimed)]
    [InlineData(2, "down", Claimable)]
    public void A_row_is_claimed_only_when_nothing_is_left_of_it_at_the_service(int row, string outcome, CollectState expected)
    {
        // "gone" and "down" throw inside the async claiming methods, so the exception reaches the
        // view model through the returned task. A reward that is gone must still end as Claimed,
        // while a service that is down leaves the row open for another try.
        answer = outcome switch
        {
            "unpaid" => () => Task.FromResult<string[]>([]),
            "gone" => () => throw new NotFoundException(),
            "down" => () => throw new ServiceException("down"),
            _ => answer,
        };

        Claim(row);

        // Row 3 has the type of row 2, so this also checks that claiming the bonus by its row
        // leaves the item Claimable.
        Assert.Equal(Enumerable.Range(0, 4).Select(index => index == row ? expected : Claimable), States);
        // A row that proves to be gone is Claimed without a reward, so the state alone does not
        // tell whether anything was paid.
        Assert.Equal(outcome == "paid", centre.ClaimedReward != default);
        Assert.False(centre.IsClaimingAll);
    }

    [Fact]
    public void Claiming_all_only_holds_the_items_leaves_out_earlier_claims_and_frees_what_the_answer_lacks()
    {
        Claim(0);
        // The unfinished task holds the request open, so the states in between can be seen.
        var late = new TaskCompletionSource<string[]>();
        answer = () => late.Task;

        centre.ClaimAllProgressionCollectsCommand.Execute();
        // This second call and the claim of row 2 come while the first is pending; neither may add
        // an entry to requests.
        centre.ClaimAllProgressionCollectsCommand.Execute();
        Claim(2);
        Assert.Equal([Claimed, Claiming, Claiming, Claiming], States);

        // The answer names autograph alone: row 1 becomes Claimed, while rows 2 and 3, both of
        // type bonus, return to Claimable. Row 0 was claimed earlier, so its 10 fame is left out
        // and 20 remains.
        late.SetResult(["autograph"]);
        RunFrames(2);
        Assert.Equal([Claimed, Claimed, Claimable, Claimable], States);
        Assert.Equal(new ClaimedReward(Fame: 20, 0, 0), centre.ClaimedReward);
        Assert.Equal(["first", "autograph bonus"], requests);
    }

    [Fact]
    public void The_window_closes_by_itself_only_after_the_last_page()
    {
        var isClosed = false;
        centre.Closed += () => isClosed = true;
        // This guid is already on show from GetItemCollects, so the two queued items add one row:
        // 4 + 1 = 5 in both passes.
        laterItems.Enqueue(new ItemCollect { CollectType = "bonus", Guid = "item" });
        laterItems.Enqueue(new ItemCollect { CollectType = "bonus", Guid = "older item" });

        foreach (var isLastPage in (bool[])[false, true])
        {
            centre.RendererViewModels.ForEach(row => row.ClaimState = Claimed);
            _ = centre.CloseUnlessMoreWaits();
            RunFrames(5);
            Assert.Equal((5, isLastPage), (States.Count(), isClosed));
        }
    }

    async Task<List<IItemCollect>> ICollectsController.GetItemCollects(bool forceFetch, CancellationToken token)
    {
        await App.Loop.NextFrame(token);
        return [new ItemCollect { CollectType = "bonus", Guid = "item" }];
    }

    Task<List<IProgressionCollect>> ICollectsController.GetProgressionCollects(bool forceFetch, CancellationToken token) => Task.FromResult<List<IProgressionCollect>>(
    [
        new ProgressionCollect { CollectType = "autograph", Children = [Greeting("first", 10), Greeting("second", 20)] },
        new ProgressionCollect { CollectType = "bonus", SoftCurrencyReward = 50 },
    ]);

    async Task<List<IProgressionCollect>> ICollectsController.Claim(string[] types, CancellationToken token)
    {
        // Logged before the answer is awaited, so a request counts even if it fails or is still
        // pending.
        requests.Add(string.Join(' ', types));
        // Pays the types that are both asked for and answered. The collects carry no amounts, so
        // the fame in ClaimedReward has to come from the rows' own data.
        return [.. types.Intersect(await answer()).Select(type => new ProgressionCollect { CollectType = type })];
    }

    async Task<bool> ICollectsController.ClaimSingleCollectFromGroup(string? groupId, string? childId, CancellationToken token)
    {
        requests.Add(childId!);
        return (await answer()).Contains(groupId);
    }

    Task<List<IItemCollect>> ICollectsController.GetMoreItemCollects(CancellationToken token) =>
        Task.FromResult<List<IItemCollect>>(laterItems.TryDequeue(out var item) ? [item] : []);

    Task<List<IItemCollect>> ICollectsController.GetMoreItemCollectsByType(string? type, CancellationToken token) => throw new NotSupportedException();

    Task<List<IItemCollect>> ICollectsController.GetItemCollectsByType(string? type, bool force, CancellationToken token) => throw new NotSupportedException();

    Task<List<IProgressionChildren>> ICollectsController.GetMoreChildrenProgressionCollects(string? groupId, CancellationToken token) =>
        throw new NotSupportedException();

    Task<List<IProgressionChildren>?> ICollectsController.GetMoreChildrenProgressionCollects(IReadOnlyCollection<string?> groupIds, CancellationToken token) =>
        Task.FromResult<List<IProgressionChildren>?>(null);

    Task<bool> ICollectsController.HasAnyCollects(CancellationToken token) => throw new NotSupportedException();

    private static ProgressionChildren Greeting(string guid, int fame) => new() { CollectType = "autograph", GroupId = "autograph", Guid = guid, XpReward = fame };

    /// <summary>
    /// A row whose command cannot run is skipped without an error, so a test has to look at
    /// requests or States to learn whether a claim went out.
    /// </summary>
    private void Claim(int index)
    {
        var row = centre.RendererViewModels[index];
        if (row.ClaimRewardCommand.CanExecute(row))
            row.ClaimRewardCommand.Execute(row);
        RunFrames(2);
    }
}
