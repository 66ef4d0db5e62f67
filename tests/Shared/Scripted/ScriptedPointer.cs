/*
 * Feeds mouse or touch events into App.Input and runs a frame after each, so the engine handles
 * one step before the next begins. Methods that take a component find its screen point with
 * PlaceOf and end in MoveTo or Feed, which send touches if a finger number was given and mouse
 * events otherwise. They share the last position: a drag starts from it and a touch begins or ends
 * there, so a press belongs before DragBy and Release.
 */
using System.Numerics;
using Engine.Input;
using Engine.UI;

namespace Engine.Testing;

/// <summary>Moves the mouse, or a finger, step by step: <c>Pointer.PressOn(row).DragBy(0, 80).Release()</c>.</summary>
public sealed class ScriptedPointer(int? finger = null)
{
    private const int DragFrames = 4;

    private Vector2 position = App.Input.MousePosition;

    /// <summary>Where the middle of an object is on the screen.</summary>
    public static Vector2 PlaceOf(SceneObject target)
    {
        if (target.Transform is not RectTransform rect)
            return ScreenPoint.FromWorld(target.Transform.Position, App.Stage.MainCamera);

        var canvas = target.GetInParents<Canvas>(includeInactive: true)?.RootCanvas;
        // An overlay canvas is converted without a camera. Any other uses its own camera, or the
        // main one if it has none or there is no canvas.
        var camera = canvas?.Mode == CanvasMode.Overlay ? null : canvas?.Camera ?? App.Stage.MainCamera;
        return ScreenPoint.FromWorld(rect.LocalToWorldPoint(new Vector3(rect.Area.Center, 0f)), camera);
    }

    public ScriptedPointer MoveTo(Component target) => MoveTo(PlaceOf(target.SceneObject));

    public ScriptedPointer MoveTo(Vector2 place)
    {
        position = place;
        if (finger is { } number)
            App.Input.FeedTouch(number, TouchPhase.Moved, place);
        else
            App.Input.FeedMouse(place);
        Script.RunFrames();
        return this;
    }

    public ScriptedPointer PressOn(Component target, int button = 0) => PressAt(PlaceOf(target.SceneObject), button);

    /// <summary>What he aims at he has seen, so he never presses too soon after a click that changed what is there.</summary>
    public ScriptedPointer PressAt(Vector2 place, int button = 0)
    {
        // Only the mouse moves there first; for a finger this would feed Moved before Began.
        if (finger is null)
            MoveTo(place);
        position = place;
        while (App.Events.IgnoresPressAt(place))
            Script.RunFrames();
        Feed(down: true, button);
        return this;
    }

    public ScriptedPointer DragBy(float x, float y)
    {
        var from = position;
        // Steps count from the fixed start, because MoveTo overwrites the position: DragBy(0, 80)
        // goes to 20, 40, 60 and 80.
        for (var i = 1; i <= DragFrames; i++)
            MoveTo(from + new Vector2(x, y) * i / DragFrames);
        return this;
    }

    public ScriptedPointer DragTo(Component target)
    {
        var way = PlaceOf(target.SceneObject) - position;
        return DragBy(way.X, way.Y);
    }

    public ScriptedPointer Release(int button = 0)
    {
        Feed(down: false, button);
        return this;
    }

    public ScriptedPointer Click(Component target, int button = 0) => PressOn(target, button).Release(button);

    public ScriptedPointer ClickAt(Vector2 place) => PressAt(place).Release();

    public ScriptedPointer Wheel(Component target, float notches)
    {
        MoveTo(target);
        App.Input.FeedWheel(new Vector2(0f, notches));
        Script.RunFrames();
        return this;
    }

    private void Feed(bool down, int button)
    {
        if (finger is { } number)
            App.Input.FeedTouch(number, down ? TouchPhase.Began : TouchPhase.Ended, position);
        else
            App.Input.FeedButton(button, down);
        Script.RunFrames();
    }
}
