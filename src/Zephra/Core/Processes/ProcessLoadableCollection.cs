namespace Zephra.Core;

/// <summary>A step that loads several things at once. It ends when all have loaded, or when the first one fails.</summary>
public class ProcessLoadableCollection : ProcessEnqueueable
{
    private readonly List<ILoadable> entries = [];
    private int loaded;

    public void Append(ILoadable loadable)
    {
        if (!entries.Contains(loadable))
            entries.Add(loadable);
    }

    public override string GetDescription() => "ProcessLoadeableCollection";

    public override float GetPercent() => entries.Count == 0 ? 0f : (float)loaded / entries.Count;

    protected override void OnExecute()
    {
        if (entries.Count == 0)
        {
            Done();
            return;
        }

        // If an entry fails at once, the owner of the queue may dispose this step, which clears the list during the loop.
        foreach (var entry in entries.ToArray())
            entry.Load(EntryLoaded, EntryFailed);
    }

    protected override void OnDispose() => entries.Clear();

    private void EntryLoaded(ILoadable entry)
    {
        if (!entries.Contains(entry))
            return;

        loaded++;
        Updated();
        if (loaded == entries.Count)
            Done();
    }

    private void EntryFailed(ILoadable entry) => Failed();
}
