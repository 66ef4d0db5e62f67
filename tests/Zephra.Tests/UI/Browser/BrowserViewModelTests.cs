/*
 * Checks how the browser's view model switches tabs, loads pages and searches when its data comes
 * late. The browser makes its own SlowProvider objects, which enter themselves in the static All
 * list, and a test answers the newest one with Deliver or Fail. Results reach the view model when
 * the loop takes a step, so a step follows an answer before the list is read. Context supplies two
 * categories, "looks" and "games", which both use SlowProvider.
 */
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class BrowserViewModelTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly List<string> visited = [];
    private readonly BrowserViewModelBase browser;

    public BrowserViewModelTests()
    {
        // The list is static and outlives a test, while xUnit makes a new object of this class for
        // each one.
        SlowProvider.All.Clear();
        RecordingLog.Install();
        var events = new EventBus();
        events.BindToEvent<BrowserCategoryChangeEvent>(change => visited.Add($"{change.PreviousCategory}>{change.CurrentCategory}"));
        var controller = new BrowserController(new CacheProvider(new TimeService()), new BrowserService());
        browser = new BrowserViewModelBase(controller, events);
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Each_tab_shows_its_own_list_and_keeps_it()
    {
        // With no category named, the first one is chosen, as the ">looks" entry shows.
        browser.WithContext(new Context(""));
        Deliver("a", "b");
        Assert.Equal(["a", "b"], Shown);

        browser.ChangeCategoryCommand.Execute("games");
        Assert.Null(browser.Data);
        Assert.Equal(1, browser.CategoriesViewModel!.SelectedIndex);
        Deliver("chess");
        browser.ChangeCategoryCommand.Execute("looks");
        runtime.Loop.Step(0.1);

        Assert.Equal(["a", "b"], Shown);
        Assert.Equal([">looks", "looks>games", "games>looks"], visited);
        // One provider per tab visited: going back to "looks" makes no third one and shows the
        // list without a new delivery.
        Assert.Equal(2, SlowProvider.All.Count);
    }

    [Fact]
    public void What_arrives_too_late_for_its_tab_does_not_show_in_another()
    {
        browser.WithContext(new Context("games"));
        // Taken before the switch, because the newest provider is a different one afterwards.
        var late = SlowProvider.All[^1];
        browser.ChangeCategoryCommand.Execute("looks");
        Deliver("a");

        late.Deliver("chess");
        runtime.Loop.Step(0.1);

        Assert.Equal(["a"], Shown);
    }

    [Fact]
    public void Pages_come_one_at_a_time()
    {
        browser.WithContext(new Context(""));
        Deliver("a");
        var changes = 0;
        // Subscribed after the first page, so that page is not counted.
        browser.PropertyChanged += (_, change) => changes += change.PropertyName == nameof(browser.Data) ? 1 : 0;

        browser.RequestPageCommand.Execute();
        browser.RequestPageCommand.Execute();
        Deliver("b");
        Assert.Equal(["a", "b"], Shown);
        Assert.Equal(1, changes);
        // One request for the first page and one for the two commands together: the second command
        // came while a page was still on its way.
        Assert.Equal(2, SlowProvider.All[^1].Requests);

        browser.RequestPageCommand.Execute();
        // Passes a null list, not a list with a null in it. It stands for no further page, and
        // Data is not announced as changed.
        Deliver(null);
        Assert.Equal(1, changes);
    }

    [Fact]
    public void A_search_never_passes_an_old_list_for_its_result()
    {
        browser.WithContext(new Context(""));
        Deliver("a");

        browser.SearchCommand.Execute("sun");
        Assert.Null(browser.Data);
        Assert.Equal("sun", SlowProvider.All[^1].ProviderData);
        SlowProvider.All[^1].Fail();
        runtime.Loop.Step(0.1);
        // After the failed search the list stays empty rather than falling back to "a", which
        // could pass for a result.
        Assert.Null(browser.Data);

        // A subcategory is picked by the name of its provider type. The list loaded before the
        // search is still kept, so no delivery is needed.
        browser.ChangeSubCategoryCommand.Execute(nameof(SlowProvider));
        runtime.Loop.Step(0.1);
        Assert.Equal(["a"], Shown);
    }

    /// <summary>
    /// Needs a loaded list; where none is expected, the tests look at Data itself.
    /// </summary>
    private string[] Shown => [.. browser.Data!.Cast<string>()];

    /// <summary>
    /// Reaches the newest provider, which need not be the one of the tab on show.
    /// </summary>
    private void Deliver(params string[]? page)
    {
        SlowProvider.All[^1].Deliver(page);
        runtime.Loop.Step(0.1);
    }

    private sealed class Context(string category) : IBrowserContext
    {
        public BrowserConfigBase Config { get; } = new() { Categories = [Category("looks"), Category("games")] };

        public string SelectedCategory => category;

        public string SelectedSubcategory => "";

        public object? ProviderData => null;

        public string BrowserType => "test";

        private static BrowserCategoryConfig Category(string type) => new()
        {
            ContentType = type,
            SearchConfig = new BrowserSearchConfig { DataProviderType = nameof(SlowProvider) },
            SubCategories = [new BrowserSubCategoryConfig { DataProviderType = nameof(SlowProvider) }],
        };
    }
}

/// <summary>Answers when the test says so.</summary>
public sealed class SlowProvider : IBrowserDataProvider
{
    private TaskCompletionSource<IReadOnlyList<object>?> answer = new();

    /// <summary>
    /// The browser creates the providers, so this is how a test gets hold of them.
    /// </summary>
    public SlowProvider() => All.Add(this);

    /// <summary>Those that the browser has asked for, in their order.</summary>
    public static List<SlowProvider> All { get; } = [];

    public int Requests { get; private set; }

    public string? ContentType { get; set; }

    public object? ProviderData { get; set; }

    /// <summary>
    /// Each request gets a fresh open task, and Deliver or Fail settles the latest. Settling the
    /// same one twice throws.
    /// </summary>
    public Task<IReadOnlyList<object>?> RequestPage(CancellationToken ct)
    {
        Requests++;
        answer = new TaskCompletionSource<IReadOnlyList<object>?>();
        return answer.Task;
    }

    public void Reset()
    {
    }

    public void Deliver(params string[]? page) => answer.SetResult(page);

    public void Fail() => answer.SetException(new IOException("The line is broken."));
}
