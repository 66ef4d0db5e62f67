using System.Numerics;

namespace Engine.Input;

/// <summary>
/// Recognises one kind of movement of the fingers, or of the mouse instead. A gesture works
/// only while it is added to <see cref="Gestures"/>.
/// </summary>
public abstract class Gesture
{
    /// <summary>Raised when the gesture begins, in every frame while it lasts, and when it ends.</summary>
    public event Action<Gesture>? Changed;

    public GestureState State { get; private set; }

    public bool IsExecuting => State is GestureState.Began or GestureState.Executing;

    /// <summary>The point in the middle of all fingers, in pixels.</summary>
    public Vector2 Focus { get; private set; }

    /// <summary>Pixels that <see cref="Focus"/> has moved since the last frame.</summary>
    public Vector2 Delta { get; private set; }

    public int TouchCount { get; private set; }

    /// <summary>The distance in inches that the fingers must move before the gesture begins.</summary>
    public float Threshold { get; set; } = 0.15f;

    /// <summary>The point in the middle of all fingers when they touched the screen.</summary>
    public Vector2 Start { get; private set; }

    /// <summary>
    /// Updates the gesture with the points that are touched now. If a finger comes or goes, their
    /// middle jumps, but that is no movement.
    /// </summary>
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

    /// <summary>Stops the gesture. If it had begun, it ends; otherwise it is not recognised.</summary>
    internal virtual void Cancel()
    {
        TouchCount = 0;
        if (IsExecuting)
            Enter(GestureState.Ended);
    }

    protected abstract void Recognise(List<Vector2> points, bool isNewCount, float threshold);

    /// <summary>Moves the gesture to its next state: while the condition holds it begins and executes, then it ends.</summary>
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
