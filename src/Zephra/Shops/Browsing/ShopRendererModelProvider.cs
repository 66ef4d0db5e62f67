using Zephra.Net;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>The models of a shop's grid. The next page is fetched when the player is still one page away from the end.</summary>
public sealed class ShopRendererModelProvider : ObservableObject, IRendererModelProvider
{
    private const double SecondsUntilNextAttempt = 4;

    private readonly List<object> models = [];
    private IDataProvider? dataProvider;
    private BasePagingHandler<IReadOnlyList<object>>.Enumerator? pages;

    /// <summary>Identifies the latest request; answers to older requests are ignored. Null if no request is running.</summary>
    private object? request;

    public int Count => models.Count;

    /// <summary>Whether the next page could not be loaded. It is requested again until it arrives; a property change then reports the end.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>Always gives the same list object, which changes with the pages.</summary>
    public IReadOnlyList<object> GetModels() => models;

    public object? GetModelAt(int index)
    {
        if (request is null && pages?.Current is not null && Count - index <= dataProvider!.PageSize)
            RequestNextPage(CancellationToken.None, whileGridReads: true).Detach("A shop has lost a page");
        return index >= 0 && index < Count ? models[index] : null;
    }

    /// <summary>Ends when the first page has arrived, has failed or is no longer needed.</summary>
    public async Task SetDataProvider(IDataProvider provider, CancellationToken token = default)
    {
        CancelPageRequest();
        dataProvider = provider;
        pages = provider.GetEnumerator();
        HasFailed = false;
        Clear();
        token.ThrowIfCancellationRequested();
        await RequestNextPage(token, whileGridReads: false);
    }

    /// <summary>Reloads all pages loaded so far and replaces them at once, so that the player keeps his place in the grid.</summary>
    public async Task Refresh()
    {
        // A purchase can finish before the shop has shown its first tab.
        if (dataProvider is null)
            return;

        var (own, wanted) = (request = new object(), Math.Max(1, Count));
        while (request == own)
        {
            try
            {
                var (walk, fresh) = (dataProvider.GetEnumerator(), new List<object>());
                while (fresh.Count < wanted && await walk.MoveNext(CancellationToken.None))
                    fresh.AddRange(walk.Current!);
                if (request != own)
                    return;

                (request, pages) = (null, walk);
                models.Clear();
                Add(fresh);
                return;
            }
            catch (Exception e)
            {
                Report.Exception(e);
                await App.Loop.RealSeconds(SecondsUntilNextAttempt);
            }
        }
    }

    public void CancelPageRequest() => request = null;

    private async Task RequestNextPage(CancellationToken token, bool whileGridReads)
    {
        var (own, walk) = (request = new object(), pages!);
        try
        {
            // A cached page arrives at once, and would change the list while the grid is still reading it.
            if (whileGridReads)
                await App.Loop.NextFrame(token);
            var hasPage = await walk.MoveNext(CancellationToken.None);
            if (request != own)
                return;

            token.ThrowIfCancellationRequested();
            request = null;
            Add(hasPage ? walk.Current! : []);
        }
        catch (OperationCanceledException)
        {
            if (request == own)
                Clear();
        }
        catch (Exception e)
        {
            Report.Exception(e);
            if (request != own)
                return;

            HasFailed = true;
            AskAgain(own).Detach("A shop has lost a page");
        }
    }

    private async Task AskAgain(object failed)
    {
        await App.Loop.RealSeconds(SecondsUntilNextAttempt);
        if (request == failed)
            await RequestNextPage(CancellationToken.None, whileGridReads: false);
    }

    private void Add(IReadOnlyList<object> page)
    {
        models.AddRange(page);
        OnPropertyChanged(nameof(Count));
        if (!HasFailed)
            return;

        HasFailed = false;
        OnPropertyChanged(nameof(HasFailed));
    }

    private void Clear()
    {
        request = null;
        models.Clear();
        OnPropertyChanged(nameof(Count));
    }
}
