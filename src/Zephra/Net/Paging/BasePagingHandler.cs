namespace Zephra.Net;

/// <summary>A list that is fetched page by page, until there is none.</summary>
public abstract class BasePagingHandler<T> : IAsyncEnumerable<T?>
{
    /// <summary>A new walk from the first page. A source whose first page is 1 gives a <see cref="OneBasedEnumerator"/>.</summary>
    public virtual Enumerator GetEnumerator() => new(RequestPage);

    IAsyncEnumerator<T?> IAsyncEnumerable<T?>.GetAsyncEnumerator(CancellationToken cancellationToken) => GetEnumerator();

    /// <summary>Gives null after the last page.</summary>
    protected abstract Task<T?> RequestPage(int page, CancellationToken ct);

    /// <summary>One walk through the pages. Each step must have ended before the next begins.</summary>
    public class Enumerator(Func<int, CancellationToken, Task<T?>> requestMethod, int firstPage = 0) : IAsyncEnumerator<T?>
    {
        private int pagesSeen;
        private bool overflow;

        public T? Current { get; private set; }

        public ValueTask<bool> MoveNextAsync() => new(MoveNext(CancellationToken.None));

        /// <summary>After a failure the next call asks for the same page again.</summary>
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
