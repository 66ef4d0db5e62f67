namespace Engine.Tweens;

/// <summary>Plays tweens, pauses and calls at set times. An ease on the sequence changes how fast its time passes.</summary>
public sealed class Sequence : Tween
{
    private readonly List<Entry> entries = [];
    private float duration;
    private float lastStart;
    private float head;

    public override float Duration => duration;

    protected override Ease DefaultEase => Ease.Linear;

    /// <summary>Plays a tween after everything added so far. The tween's own delay and loops must be set before this call.</summary>
    public Sequence Append(Tween tween) => Insert(duration, tween);

    /// <summary>Plays a tween together with the one added last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    public Sequence Insert(float at, Tween tween)
    {
        if (tween == this || tween.IsNested)
            throw new ArgumentException("A tween belongs to one sequence.");

        tween.IsNested = true;
        Add(new Entry(at, (float)tween.Length, tween, null));
        return this;
    }

    public Sequence AppendInterval(float seconds)
    {
        lastStart = duration;
        duration += Math.Max(0f, seconds);
        return this;
    }

    public Sequence AppendCallback(Action action) => InsertCallback(duration, action);

    public Sequence InsertCallback(float at, Action action)
    {
        Add(new Entry(at, 0f, null, action));
        return this;
    }

    internal override void Rearm()
    {
        base.Rearm();
        foreach (var entry in entries)
            entry.Rearm();
    }

    internal override void End()
    {
        if (!IsActive)
            return;

        foreach (var entry in entries)
            entry.Tween?.End();
        base.End();
    }

    internal override void EndSilently()
    {
        base.EndSilently();
        foreach (var entry in entries)
            entry.Tween?.EndSilently();
    }

    protected override void Begin()
    {
    }

    protected override void Apply(float progress, bool callbacks) => MoveHead(Maths.Clamp01(progress) * duration, callbacks);

    protected override void EndLoop(bool wasBackward, bool willBeBackward, bool callbacks)
    {
        MoveHead(wasBackward ? 0f : duration, callbacks);
        MoveHead(willBeBackward ? duration : 0f, callbacks: false);
        foreach (var entry in entries)
            entry.Rearm();
    }

    /// <summary>Moves to another time, forwards or backwards, and plays everything in between in the order in which it is reached.</summary>
    private void MoveHead(float to, bool callbacks)
    {
        var from = head;
        head = to;
        if (to >= from)
        {
            for (var i = 0; i < entries.Count && entries[i].Start <= to && IsActive; i++)
            {
                if (entries[i].End >= from)
                    entries[i].MoveTo(to, callbacks);
            }
        }
        else
        {
            for (var i = entries.Count - 1; i >= 0 && IsActive; i--)
            {
                if (entries[i].Start <= from && entries[i].End >= to)
                    entries[i].MoveTo(to, callbacks);
            }
        }
    }

    private void Add(Entry entry)
    {
        var index = entries.FindIndex(other => other.Start > entry.Start);
        entries.Insert(index < 0 ? entries.Count : index, entry);
        lastStart = entry.Start;
        duration = Math.Max(duration, entry.End);
    }

    private sealed class Entry(float start, float length, Tween? tween, Action? callback)
    {
        private bool wasCalled;

        public float Start => start;

        public float End => start + length;

        public Tween? Tween => tween;

        public void MoveTo(float time, bool callbacks)
        {
            if (tween is null)
            {
                // Some eases move the time back and forth, so the same moment may be passed more than once.
                if (callbacks && !wasCalled)
                {
                    wasCalled = true;
                    Raise(callback);
                }
            }
            else if (tween.IsTargetDead())
            {
                tween.EndSilently();
            }
            else
            {
                // At its end, the tween gets its exact length, free of rounding errors.
                tween.MoveTo(time >= End ? tween.Length : Math.Max(0f, time - start), callbacks);
            }
        }

        public void Rearm()
        {
            wasCalled = false;
            tween?.Rearm();
        }
    }
}
