namespace Zephra.Core;

/// <summary>A step that loads several things at once and ends with the last of them, or with the first failure.</summary>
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

        // An entry may fail at once, and the owner of the queue then throws everything away.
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
