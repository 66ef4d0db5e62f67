namespace Engine.UI;

internal enum EditKind
{
    Typing,
    Deleting,
    Other,
}

/// <summary>A text with its selection at some point in time.</summary>
internal readonly record struct EditState(string Text, int Anchor, int Caret);

/// <summary>Remembers the states of a text for undo and redo.</summary>
internal sealed class EditHistory
{
    private const int MostSteps = 200;

    private readonly List<EditState> past = [];
    private readonly List<EditState> future = [];
    private EditKind? running;

    /// <summary>Stores the state before an edit. Successive single letters, or successive deletions, are undone together.</summary>
    public void Remember(EditState before, EditKind kind)
    {
        future.Clear();
        if (kind != running || kind == EditKind.Other)
            past.Add(before);
        if (past.Count > MostSteps)
            past.RemoveAt(0);
        running = kind;
    }

    public void EndRun() => running = null;

    public bool TryUndo(EditState present, out EditState target) => TryTravel(past, future, present, out target);

    public bool TryRedo(EditState present, out EditState target) => TryTravel(future, past, present, out target);

    public void Clear()
    {
        past.Clear();
        future.Clear();
        running = null;
    }

    private bool TryTravel(List<EditState> from, List<EditState> to, EditState present, out EditState target)
    {
        running = null;
        target = present;
        if (from.Count == 0)
            return false;

        to.Add(present);
        target = from[^1];
        from.RemoveAt(from.Count - 1);
        return true;
    }
}
