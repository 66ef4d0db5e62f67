using System.Numerics;

namespace Engine.Input;

/// <summary>Makes something of what the fingers, or the mouse in place of one, do. Works while it is part of <see cref="Gestures"/>.</summary>
public abstract class Gesture
{
    /// <summary>Raised when the gesture begins and ends, and in each frame in between.</summary>
    public event Action<Gesture>? Changed;

    public GestureState State { get; private set; }

    public bool IsExecuting => State is GestureState.Began or GestureState.Executing;

    /// <summary>The middle of all fingers, in pixels.</summary>
    public Vector2 Focus { get; private set; }

    /// <summary>Pixels that the middle has moved since the last frame.</summary>
    public Vector2 Delta { get; private set; }

    public int TouchCount { get; private set; }

    /// <summary>Inches that it takes to begin.</summary>
    public float Threshold { get; set; } = 0.15f;

    /// <summary>Where the fingers came down.</summary>
    public Vector2 Start { get; private set; }

    /// <summary>Sees what is on the screen now. A finger more or less moves the middle, but is no movement.</summary>
    internal void Follow(List<Vector2> points, float pixelsPerInch)
    {
        if (State == GestureState.Ended)
            State = GestureState.Idle;

        var count = points.Count;
        if (count > 0)
        {
            var middle = Vector2.Zero;
            foreach (var point in points)
                middle += point / count;

            Delta = count == TouchCount ? middle - Focus : Vector2.Zero;
            Start = TouchCount == 0 ? middle : count == TouchCount ? Start : Start + middle - Focus;
            Focus = middle;
        }
        else
        {
            Delta = Vector2.Zero;
        }

        var isNew = count != TouchCount;
        TouchCount = count;
        Recognise(points, isNew, Threshold * pixelsPerInch);
    }

    /// <summary>Gives up without being recognised; what has begun ends.</summary>
    internal virtual void Cancel()
    {
        TouchCount = 0;
        if (IsExecuting)
            Enter(GestureState.Ended);
    }

    protected abstract void Recognise(List<Vector2> points, bool isNewCount, float threshold);

    /// <summary>Goes on while the condition holds: first begun, then executing, at last ended.</summary>
    protected void Continue(bool goesOn)
    {
        if (goesOn)
            Enter(IsExecuting ? GestureState.Executing : GestureState.Began);
        else if (IsExecuting)
            Enter(GestureState.Ended);
    }

    protected void Enter(GestureState state)
    {
        State = state;
        Receivers.Tell(Changed, handler => handler(this));
    }
}
