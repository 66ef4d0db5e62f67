namespace Zephra.Net;

/// <summary>A list that is fetched page by page until no page is left.</summary>
public abstract class BasePagingHandler<T> : IAsyncEnumerable<T?>
{
    /// <summary>Starts again at the first page. Lists whose first page has number 1 override this with a <see cref="OneBasedEnumerator"/>.</summary>
    public virtual Enumerator GetEnumerator() => new(RequestPage);

    IAsyncEnumerator<T?> IAsyncEnumerable<T?>.GetAsyncEnumerator(CancellationToken cancellationToken) => GetEnumerator();

    /// <summary>Fetches a page; gives null after the last one.</summary>
    protected abstract Task<T?> RequestPage(int page, CancellationToken ct);

    /// <summary>Goes through the pages once. Each call of <see cref="MoveNext"/> must have ended before the next one begins.</summary>
    public class Enumerator(Func<int, CancellationToken, Task<T?>> requestMethod, int firstPage = 0) : IAsyncEnumerator<T?>
    {
        private int pagesSeen;
        private bool overflow;

        public T? Current { get; private set; }

        public ValueTask<bool> MoveNextAsync() => new(MoveNext(CancellationToken.None));

        /// <summary>Fetches the next page. If this throws, the next call requests the same page again.</summary>
        public async Task<bool> MoveNext(CancellationToken ct)
        {
            if (overflow)
                return false;

            Current = await requestMethod(firstPage + pagesSeen, ct);
            pagesSeen++;
            overflow = EqualityComparer<T?>.Default.Equals(Current, default);
            return !overflow;
        }

        public void Reset()
        {
            pagesSeen = 0;
            overflow = false;
            Current = default;
        }

        public ValueTask DisposeAsync()
        {
            Reset();
            GC.SuppressFinalize(this);
            return ValueTask.CompletedTask;
        }
    }

    public sealed class OneBasedEnumerator(Func<int, CancellationToken, Task<T?>> requestMethod) : Enumerator(requestMethod, firstPage: 1);
}
