using System.Collections;

namespace Zephra.UI;

/// <summary>The loaded items of one tab. Disposing the handle discards them, so that the next request loads them again.</summary>
public interface IBrowserDataHandle : IDisposable
{
    /// <summary>Always the same list, which grows with each page. Only the handle may change it.</summary>
    IList Data { get; }

    /// <summary>Loads the first page, or returns the items that are loaded already.</summary>
    Task<IReadOnlyList<object>?> RequestData(CancellationToken ct);

    /// <summary>Loads the next page; null when there is none.</summary>
    Task<IReadOnlyList<object>?> RequestMoreData(CancellationToken ct);
}
