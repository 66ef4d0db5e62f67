/*
 * Feeds the pointer positions of each frame to the added gestures. Update gathers the touches, or
 * the left mouse button if there are none, through Collect, which leaves out pointers that went
 * down on the user interface; then it passes the same points to each gesture's Follow. Losing the
 * focus cancels gestures but keeps them added.
 */
using System.Numerics;
using Engine.UI;

namespace Engine.Input;

/// <summary>Updates the gestures that were added. Touches and clicks that begin on the user interface do not count for them.</summary>
public sealed class Gestures
{
    private readonly InputState input;
    private readonly ScreenInfo screen;
    private readonly UIEvents events;
    private readonly List<Gesture> gestures = [];
    private readonly List<Vector2> points = [];
    private readonly HashSet<int> taken = [];

    internal Gestures(InputState input, ScreenInfo screen, UIEvents events, Lifecycle lifecycle)
    {
        this.input = input;
        this.screen = screen;
        this.events = events;
        lifecycle.FocusChanged += OnFocusChanged;
    }

    public void Add(Gesture gesture)
    {
        if (!gestures.Contains(gesture))
            gestures.Add(gesture);
    }

    public void Remove(Gesture gesture)
    {
        if (gestures.Remove(gesture))
            gesture.Cancel();
    }

    internal void Update()
    {
        points.Clear();
        if (input.Touches.Count > 0)
        {
            foreach (var touch in input.Touches)
                Collect(touch.Finger, touch.Phase == TouchPhase.Began, touch.Phase < TouchPhase.Ended, touch.Position);
        }
        else
        {
            Collect(PointerEvent.LeftMouse, input.WasButtonPressed(0), input.IsButtonDown(0), input.MousePosition);
        }

        // Follow can raise Changed, whose handlers may add or remove gestures; a foreach would
        // then throw.
        for (var i = 0; i < gestures.Count; i++)
            gestures[i].Follow(points, screen.PixelsPerInch);
    }

    private void Collect(int pointer, bool isNew, bool isDown, Vector2 position)
    {
        if (isNew && events.IsOverUI(pointer))
            taken.Add(pointer);
        // A lifted pointer is forgotten, so that its next press is judged anew.
        if (!isDown)
            taken.Remove(pointer);
        else if (!taken.Contains(pointer))
            points.Add(position);
    }

    private void OnFocusChanged(bool focus)
    {
        if (focus)
            return;

        // Cancel can raise Changed too, so a copy is walked in case a handler removes a gesture.
        foreach (var gesture in gestures.ToArray())
            gesture.Cancel();
    }
}
