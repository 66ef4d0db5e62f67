/*
 * Starts the loading of all appended entries and counts their callbacks in Loaded and Failed,
 * which settle the task that RunInternal awaits. Entries have to be appended before the step runs,
 * because it works on a copy.
 */
namespace Zephra.Startup;

/// <summary>A step that loads several things at once and ends with the last of them, or with the first failure.</summary>
public class LoadableCollectionStep(string name) : BootstrapStepBase(name), IDisposable
{
    private readonly List<ILoadable> entries = [];
    private readonly TaskCompletionSource<bool> completion = new();
    private int loaded;

    public void Append(ILoadable loadable)
    {
        // Appending the same entry again is ignored, so it is loaded and counted once.
        if (!entries.Contains(loadable))
            entries.Add(loadable);
    }

    public void Dispose()
    {
        entries.Clear();
        GC.SuppressFinalize(this);
    }

    protected override async Task RunInternal(CancellationToken token)
    {
        // With no entries no callback would ever complete the task, and the step would wait
        // forever.
        if (entries.Count == 0)
            return;

        var count = entries.Count;
        // The copy keeps the loop valid if a callback changes the list.
        foreach (var entry in entries.ToArray())
            entry.Load(_ => Loaded(count), Failed);
        // Cancelling ends only this wait; the token is not handed to the entries.
        await completion.Task.WaitAsync(token);
    }

    private void Loaded(int count)
    {
        loaded++;
        // With three entries, the third callback completes the task; TrySetResult does nothing if
        // a failure came first.
        if (loaded == count)
            completion.TrySetResult(true);
    }

    private void Failed(ILoadable entry) =>
        completion.TrySetException(new InvalidOperationException($"Entry failed to load {entry}"));
}
