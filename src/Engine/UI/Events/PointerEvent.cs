using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>The mouse or a finger, with the press and the drag it is in the middle of. Handlers may hand both to other objects.</summary>
public sealed class PointerEvent
{
    public const int LeftMouse = -1;
    public const int RightMouse = -2;
    public const int MiddleMouse = -3;

    private SceneObject? pressed;
    private SceneObject? dragged;

    internal PointerEvent(int id) => Id = id;

    /// <summary>-1 for the left mouse button, -2 right, -3 middle, from 0 on for fingers.</summary>
    public int Id { get; }

    /// <summary>True for what works controls: the left button and fingers.</summary>
    public bool IsPrimary => Id is LeftMouse or >= 0;

    /// <summary>In pixels from the lower-left corner of the screen.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Pixels moved since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>Notches turned in this frame.</summary>
    public Vector2 Wheel { get; internal set; }

    /// <summary>1 for a single click, 2 for a double click and on.</summary>
    public int Clicks { get; internal set; }

    /// <summary>The topmost thing below the pointer.</summary>
    public Hit? Hit { get; internal set; }

    /// <summary>What was topmost when the press began.</summary>
    public Hit? PressHit { get; internal set; }

    /// <summary>The camera through which the press met its object; none for an overlay.</summary>
    public Camera? PressCamera => PressHit?.Camera.OrNull();

    /// <summary>The object that hears of the end of the press.</summary>
    public SceneObject? Pressed
    {
        get => pressed.OrNull();
        set => pressed = value;
    }

    /// <summary>The object that hears of the drag.</summary>
    public SceneObject? Dragged
    {
        get => dragged.OrNull();
        set => dragged = value;
    }

    public bool IsDown { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>Cleared in <see cref="IDragHandler.OnDragPrepared"/> by what follows the pointer from the first pixel.</summary>
    public bool UsesDragThreshold { get; set; } = true;

    internal SceneObject? ClickTarget { get; set; }

    /// <summary>The control that the press began on, whatever has become of it.</summary>
    internal SceneObject? PressControl { get; set; }

    internal double PressTime { get; set; } = double.NegativeInfinity;

    /// <summary>When it was pressed or released last, in seconds.</summary>
    internal double Time { get; set; }

    /// <summary>The hit object and its parents, as they were told that the pointer came.</summary>
    internal List<SceneObject> Hovered { get; } = [];
}
