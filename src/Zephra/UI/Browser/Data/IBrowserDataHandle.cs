using System.Collections;

namespace Zephra.UI;

/// <summary>The items of one tab. Disposing it forgets them, so that whoever asks next loads them anew.</summary>
public interface IBrowserDataHandle : IDisposable
{
    /// <summary>Always the same list, which grows with each page. It belongs to the handle: nobody else changes it.</summary>
    IList Data { get; }

    /// <summary>Loads the first page, also again, unless there are items already.</summary>
    Task<IReadOnlyList<object>?> RequestData(CancellationToken ct);

    /// <summary>Loads the next page; null when there is none.</summary>
    Task<IReadOnlyList<object>?> RequestMoreData(CancellationToken ct);
}
