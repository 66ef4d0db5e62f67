/*
 * Tracks one load and lets code wait for it through the Completed event, with await, or by
 * stepping it as an enumerator. A subclass supplies the result and then calls End, which sets the
 * status and calls the waiting handlers. Handlers added later are called at once.
 */
namespace Zephra.Assets;

/// <summary>The base of all loaders: keeps the status and calls those who wait when the load has ended.</summary>
public abstract class AAssetLoader<TAsset, TKey>(TKey? key, string callerPath) : IAssetLoader<TAsset>
{
    private readonly List<Action<IAssetLoader<TAsset>>> loadCompleted = [];

    public event Action<IAssetLoader<TAsset>> Completed
    {
        add
        {
            if (IsDone)
                value(this);
            else
                loadCompleted.Add(value);
        }

        remove => loadCompleted.Remove(value);
    }

    event Action<IAssetLoader> IAssetLoader.Completed
    {
        add => Completed += value;
        remove => Completed -= value;
    }

    public string? Key { get; } = KeyToString(key);

    public bool IsDone { get; private set; }

    public AssetLoaderStatus Status { get; private set; }

    public string ErrorMessage { get; private set; } = "";

    public abstract TAsset? Result { get; }

    object? System.Collections.IEnumerator.Current => Result;

    /// <summary>The loader's kind, as log messages name it.</summary>
    protected abstract string MyType { get; }

    public AssetLoaderAwaiter<TAsset> GetAwaiter() => new(this);

    public abstract void Dispose();

    /// <summary>
    /// True means still loading, so code that steps the enumerator goes on once End has run.
    /// </summary>
    bool System.Collections.IEnumerator.MoveNext() => !IsDone;

    void System.Collections.IEnumerator.Reset()
    {
    }

    public override string ToString() => $"{MyType} (Owner: {CallerPath.FileName(callerPath)})";

    protected void End(AssetLoaderStatus status, string errorMessage = "")
    {
        Status = status;
        ErrorMessage = errorMessage;
        // Set after the status and message, because waiting code may read those as soon as this is
        // true.
        IsDone = true;
        // The list is copied and emptied before the calls, so a handler may add or remove others
        // without disturbing the loop.
        var waiting = loadCompleted.ToArray();
        loadCompleted.Clear();
        foreach (var receiver in waiting)
            Receivers.Tell(receiver, call => call(this));
    }

    /// <summary>
    /// The keys "a" and "b" give "a,b"; a single string is no sequence of strings and stays whole.
    /// </summary>
    private static string? KeyToString(TKey? key) => key is IEnumerable<string> keys ? string.Join(',', keys) : key?.ToString();
}
