namespace Engine.Tweens;

/// <summary>A change of some value over time. A tween starts when it is created and cannot be restarted after its end.</summary>
public abstract class Tween
{
    private int loop;
    private double time;
    private bool hasBegun;
    private bool hasCompleted;

    protected Tween() => App.Tweens.Add(this);

    /// <summary>The length of one loop in seconds, without the delay.</summary>
    public abstract float Duration { get; }

    public float Delay { get; internal set; }

    /// <summary>The object that the tween changes. All tweens of one target can be stopped together, and they end when it is destroyed.</summary>
    public object? Target { get; internal set; }

    /// <summary>Whether the tween has neither ended nor been killed.</summary>
    public bool IsActive { get; private set; } = true;

    public bool IsPaused { get; private set; }

    public bool IsPlaying => IsActive && !IsPaused;

    internal Ease Ease { get; set; }

    internal Curve? Curve { get; set; }

    internal float? Overshoot { get; set; }

    /// <summary>How often the tween plays; -1 repeats it forever.</summary>
    internal int Loops { get; set; } = 1;

    /// <summary>Whether every second loop plays backwards.</summary>
    internal bool IsYoyo { get; set; }

    internal Action? Completed { get; set; }

    internal Action? Updated { get; set; }

    internal Action? Killed { get; set; }

    /// <summary>Whether the tween is part of a sequence, which then advances it.</summary>
    internal bool IsNested { get; set; }

    /// <summary>Seconds from the start of the delay to the end of the last loop. In a sequence, an endless tween plays only once.</summary>
    internal double Length => Delay + Duration * (double)Math.Max(1, Loops);

    protected virtual Ease DefaultEase => Ease.OutQuad;

    private bool IsEndless => Loops < 0 && !IsNested && Duration > 0f;

    public void Play() => IsPaused = false;

    public void Pause() => IsPaused = true;

    /// <summary>Stops the tween where it is. With <paramref name="complete"/>, it first jumps to its end, with all effects of that.</summary>
    public void Kill(bool complete = false)
    {
        if (complete)
            Complete();
        End();
    }

    /// <summary>Jumps to the end and stops. An endless tween has no end, so it stops where it is.</summary>
    public void Complete(bool callbacks = true)
    {
        if (!IsActive)
            return;

        if (!IsEndless && !IsTargetDead())
            MoveTo(Length, callbacks);
        End();
    }

    internal void Advance(double seconds)
    {
        if (IsTargetDead())
            EndSilently();
        if (!IsPlaying)
            return;

        MoveTo(time + seconds, callbacks: true);
        if (hasCompleted)
            End();
    }

    /// <summary>Moves to a time counted from the start of the delay. A sequence may also move its tweens backwards.</summary>
    internal void MoveTo(double newTime, bool callbacks)
    {
        time = newTime;
        var position = newTime - Delay;
        if (!IsActive || (position < 0 && !hasBegun))
            return;

        try
        {
            if (!hasBegun)
            {
                hasBegun = true;
                Begin();
            }

            var duration = Duration;
            var passed = duration > 0f ? Math.Max(0, position) / duration : 0;
            var isOver = !IsEndless && newTime >= Length;
            var newLoop = isOver ? Math.Max(1, Loops) - 1 : (int)passed;
            for (; loop < newLoop && IsActive; loop++)
                EndLoop(IsBackward(loop), IsBackward(loop + 1), callbacks);
            loop = newLoop;
            if (!IsActive)
                return;

            var part = isOver ? 1f : (float)(passed - newLoop);
            Apply(Eased(IsBackward(loop) ? 1f - part : part), callbacks);
            if (callbacks && IsActive)
                Raise(Updated);
            if (isOver && !hasCompleted && IsActive)
            {
                hasCompleted = true;
                if (callbacks)
                    Raise(Completed);
            }
        }
        catch (ObjectDisposedException)
        {
            EndSilently();
        }
        catch (Exception e)
        {
            // Code that waits for the end of the tween must not wait forever.
            Log.Exception(e, $"A tween of {Target ?? "nothing"} failed and was stopped");
            if (callbacks && !hasCompleted)
                Raise(Completed);
            End();
        }
    }

    /// <summary>Resets the tween for the next loop of its sequence, so that it can complete once more.</summary>
    internal virtual void Rearm()
    {
        hasCompleted = false;
        loop = 0;
    }

    /// <summary>
    /// Ends the tween and tells the code that waits for its end. If the target was destroyed,
    /// <see cref="EndSilently"/> is used instead.
    /// </summary>
    internal virtual void End()
    {
        if (!IsActive)
            return;

        IsActive = false;
        Raise(Killed);
    }

    internal bool IsTargetDead() => Target is EngineObject { IsDestroyed: true };

    internal virtual void EndSilently() => IsActive = false;

    /// <summary>Called once, when the delay is over.</summary>
    protected abstract void Begin();

    /// <summary>Shows the state at a fraction of the way. Some eases go below 0 or above 1.</summary>
    protected abstract void Apply(float progress, bool callbacks);

    /// <summary>Called between two loops.</summary>
    protected virtual void EndLoop(bool wasBackward, bool willBeBackward, bool callbacks)
    {
    }

    protected static void Raise(Action? callback)
    {
        try
        {
            callback?.Invoke();
        }
        catch (Exception e)
        {
            Log.Exception(e, "A callback of a tween failed");
        }
    }

    private bool IsBackward(int index) => IsYoyo && index % 2 == 1;

    private float Eased(float part) => Curve is not null
        ? Curve.Evaluate(part * (Curve.Duration > 0f ? Curve.Duration : 1f))
        : Easing.Evaluate(Ease == Ease.Unset ? DefaultEase : Ease, part, Overshoot);
}
