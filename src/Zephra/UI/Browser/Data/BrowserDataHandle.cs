using System.Collections;

namespace Zephra.UI;

/// <summary>Collects the pages of one provider in the order in which they arrive.</summary>
internal sealed class BrowserDataHandle(IBrowserDataProvider dataProvider, Action<BrowserDataHandle> forget) : IBrowserDataHandle
{
    private readonly List<object> data = [];

    public IList Data => data;

    public async Task<IReadOnlyList<object>?> RequestData(CancellationToken ct)
    {
        if (data.Count > 0)
            return data;

        // A list that was empty before may have items by now.
        dataProvider.Reset();
        return await RequestMoreData(ct);
    }

    public async Task<IReadOnlyList<object>?> RequestMoreData(CancellationToken ct)
    {
        var page = await dataProvider.RequestPage(ct);
        if (page is null)
            return null;

        // New items on the server can push an already loaded one onto the next page.
        var added = page.Except(data).ToList();
        data.AddRange(added);
        return added;
    }

    public void Dispose() => forget(this);
}
