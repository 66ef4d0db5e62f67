/*
 * Checks how a shop grid loads its listings page by page, and how the listing cache cuts server
 * pages into smaller ones. The grid tests hand a Pages provider to ShopRendererModelProvider, read
 * models near the end to make it fetch more, and run frames until the result is there. The cache
 * test puts a ShopOf in the place of the shop service and looks at the page numbers that it was
 * asked for. Pages are numbered from 1 throughout.
 */
using Zephra.Net;
using Zephra.Shops;

namespace Zephra.Tests;

public sealed class ShopPagingTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly ShopRendererModelProvider grid = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void The_late_page_of_a_tab_that_was_left_changes_nothing()
    {
        // Completed by hand, so the page of the first tab is still on its way when the second
        // provider takes over.
        var late = new TaskCompletionSource<IReadOnlyList<object>?>();
        var left = grid.SetDataProvider(new Pages(_ => late.Task));
        Finish(grid.SetDataProvider(Pages.Of(["shoe"])));

        late.SetResult(["hat"]);
        // The first load has to run to its end before the check, or the grid would be right merely
        // because the hat had not been handled yet.
        Finish(left);

        Assert.Equal(["shoe"], grid.GetModels());
    }

    [Fact]
    public void Reading_near_the_end_fetches_each_further_page_once()
    {
        Finish(grid.SetDataProvider(Pages.Of(["a", "b"], ["c", "d"], ["e"])));

        // Twelve frames are more than three pages need, so a page fetched twice would show up as
        // repeated letters. Each frame also reads one index past the end, which must not throw.
        for (var frame = 0; frame < 12; frame++)
        {
            grid.GetModelAt(grid.Count - 1);
            grid.GetModelAt(grid.Count);
            RunFrames(1);
        }

        Assert.Equal(["a", "b", "c", "d", "e"], grid.GetModels());
    }

    [Fact]
    public void Pages_that_did_not_come_are_asked_for_again()
    {
        RecordingLog.Install();
        HashSet<int> asked = [];
        IReadOnlyList<object>[] pages = [["a", "b"], ["c"]];
        // Add returns true the first time a page number is seen, so each page fails once and comes
        // at the second request. Page 1 throws and then gives a and b; page 2 throws and then
        // gives c.
        Finish(grid.SetDataProvider(new Pages(page => asked.Add(page) ? throw new ServiceException("lost") : Task.FromResult(pages.ElementAtOrDefault(page - 1)))));
        Assert.True(grid.HasFailed);

        // Nothing here asks for a retry: the grid has to repeat the request by itself while the
        // loop runs.
        Finish(App.Loop.Until(() => grid.Count == 2 && !grid.HasFailed));
        grid.GetModelAt(1);
        Finish(App.Loop.Until(() => grid.Count == 3 && !grid.HasFailed));
    }

    [Fact]
    public void After_a_purchase_as_much_is_there_as_before_and_nothing_was_gone_in_the_meantime()
    {
        List<string> sold = ["a", "b", "c", "d", "e", "f"];
        var answer = Task.CompletedTask;
        // The lambda reads both variables at each request. A later change of answer therefore
        // holds back the requests that follow, and a later change of sold shifts what the pages
        // contain.
        Finish(grid.SetDataProvider(new Pages(async page =>
        {
            await answer;
            return sold.Chunk(2).ElementAtOrDefault(page - 1);
        })));
        grid.GetModelAt(1);
        Finish(App.Loop.Until(() => grid.Count == 4));

        sold.Remove("b");
        var late = new TaskCompletionSource();
        answer = late.Task;
        var refreshing = grid.Refresh();
        // The refresh is stuck on its first answer during these frames, and the old four models
        // have to stay readable.
        RunFrames(3);
        Assert.Equal(["a", "b", "c", "d"], grid.GetModels());

        late.SetResult();
        Finish(refreshing);
        // Without b the pages are a and c, d and e, then f. Two pages were loaded before, so two
        // are loaded again.
        Assert.Equal(["a", "c", "d", "e"], grid.GetModels());
        // Index 3 is the last model, and reading it brings the third page with f.
        grid.GetModelAt(3);
        Finish(App.Loop.Until(() => grid.Count == 5));
    }

    [Fact]
    public void A_shop_of_exactly_one_server_page_shows_its_last_listings_and_a_failure_is_not_remembered()
    {
        var shop = new ShopOf(listings: 100) { Failures = 1 };
        _ = new EventBus();
        ManagedContentFactoryContainer.Factory = new ManagedContentFactory();
        Services.Instance.Add(shop, typeof(IShopService));
        Services.Instance.Add(new ManagedTagService(), typeof(IManagedTagService));
        Services.Instance.Add(new ManagedItemDescriptionService(), typeof(IManagedItemDescriptionService));
        ServiceLocator.GetInstance<IInjector>().Register<ICacheProvider>(new CacheProvider(new TimeService()));
        var cache = new ManagedListingService();
        // Finish gives the result of the task or throws its exception, so a failed load surfaces
        // in the caller.
        int Count(int page) => Finish(cache.GetShopListingsAsync("1", null, page, 30, default)).Count;

        // The first answer of the shop is null, which the cache turns into an exception. The next
        // request for page 1 has to reach the shop again.
        Assert.Throws<ServiceException>(() => Count(1));

        // Pages of 30 cut from 100 listings give 30, 30, 30, 10 and nothing. Select is lazy, so
        // the five calls run in order inside this assertion, before shop.Asked is read below.
        Assert.Equal([30, 30, 30, 10, 0], Enumerable.Range(1, 5).Select(Count));
        // Page 1 was asked for twice because of the failure. Page 2 is asked for once, as a full
        // first page does not tell whether more listings follow.
        Assert.Equal([1, 1, 2], shop.Asked);
    }

    /// <summary>
    /// The page size of 2 has to match the test data: a page with two models is full, one with
    /// fewer is short.
    /// </summary>
    private sealed class Pages(Func<int, Task<IReadOnlyList<object>?>> fetch) : PagedDataProvider(new PagedProviderSettings { PageSizeOverride = 2 }, new ShopModel())
    {
        // A page number past the last one gives null and not an empty list.
        public static Pages Of(params IReadOnlyList<object>[] pages) => new(page => Task.FromResult(pages.ElementAtOrDefault(page - 1)));

        public override Task<bool> HasData(CancellationToken ct) => Task.FromResult(true);

        protected override Task<IReadOnlyList<object>?> RequestPage(int page, CancellationToken ct) => fetch(page);
    }

    private sealed class ShopOf(int listings) : IShopService
    {
        public int Failures { get; set; }

        public List<int> Asked { get; } = [];

        public Task<IReadOnlyList<ShopListing>?> GetShopListingsAsync(string shopId, IEnumerable<string>? tagIds, string? orderBy, int page, int pageSize, CancellationToken ct)
        {
            Asked.Add(page);
            // Failures drops by one with each call, so a value of 1 makes the first call give null
            // and later ones a list. Past the end the list is empty: page 2 of 100 skips all 100
            // listings.
            return Task.FromResult<IReadOnlyList<ShopListing>?>(Failures-- > 0 ? null :
                [.. Enumerable.Range(0, listings).Skip((page - 1) * pageSize).Take(pageSize).Select(n => new ShopListing { Id = $"{n}", Item = new ShopItem { ObjectId = $"{n}" } })]);
        }

        /// <summary>
        /// The members from here on throw, so a test fails if the cache takes a way to the shop
        /// that it was not meant to take.
        /// </summary>
        public Task<IReadOnlyList<ShopItem>?> GetItemsAsync(IEnumerable<string> itemIds, CancellationToken ct) => throw new NotSupportedException();

        public Task<IReadOnlyList<ShopItem>?> GetItemsAsync(IEnumerable<string> itemIds, string shopId, CancellationToken ct) => throw new NotSupportedException();

        public Task<IReadOnlyList<ItemTag>?> GetShopTagsAsync(string shopId, CancellationToken ct) => throw new NotSupportedException();

        public Task<IReadOnlyList<ShopListing>?> GetListingsAsync(IEnumerable<string> listingIds, CancellationToken ct) => throw new NotSupportedException();

        public Task<IReadOnlyList<Shop>?> GetGameShopsAsync(string gameId, int page, int pageSize, CancellationToken ct) => throw new NotSupportedException();

        public Task<IReadOnlyList<Shop>?> GetShopsFromLookUpAsync(string gameId, IEnumerable<string> ids, CancellationToken ct) => throw new NotSupportedException();

        public Task<IReadOnlyList<InventoryRelation?>> PurchaseItemsAsync(string gameId, string profileId, IReadOnlyList<ItemPurchaseData> items, CancellationToken ct) =>
            throw new NotSupportedException();
    }
}
