using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>The state of the mouse or a finger, with its present press and drag. Handlers may pass either of them on to another object.</summary>
public sealed class PointerEvent
{
    public const int LeftMouse = -1;
    public const int RightMouse = -2;
    public const int MiddleMouse = -3;

    private SceneObject? pressed;
    private SceneObject? dragged;
    private string wordsAtPress = "";

    internal PointerEvent(int id) => Id = id;

    /// <summary>The number of the pointer: -1 for the left mouse button, -2 for the right, -3 for the middle one, 0 and above for fingers.</summary>
    public int Id { get; }

    /// <summary>Whether this pointer operates controls. The left mouse button and fingers do.</summary>
    public bool IsPrimary => Id is LeftMouse or >= 0;

    /// <summary>The position in pixels from the lower-left corner of the screen.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Pixels moved since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>Notches that the mouse wheel has turned in this frame.</summary>
    public Vector2 Wheel { get; internal set; }

    /// <summary>The number of quick clicks in a row: 1 for a single click, 2 for a double click, and so on.</summary>
    public int Clicks { get; internal set; }

    /// <summary>The topmost object below the pointer.</summary>
    public Hit? Hit { get; internal set; }

    /// <summary>The object that was topmost when the press began.</summary>
    public Hit? PressHit { get; internal set; }

    /// <summary>The camera that shows the pressed object; null for an overlay.</summary>
    public Camera? PressCamera => PressHit?.Camera.OrNull();

    /// <summary>The object that will be told when the press ends.</summary>
    public SceneObject? Pressed
    {
        get => pressed.OrNull();
        set => pressed = value;
    }

    /// <summary>The object that is told of the drag.</summary>
    public SceneObject? Dragged
    {
        get => dragged.OrNull();
        set => dragged = value;
    }

    public bool IsDown { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>
    /// Whether a drag begins only after some pixels. A control that must follow the pointer at
    /// once sets this to false in <see cref="IDragHandler.OnDragPrepared"/>.
    /// </summary>
    public bool UsesDragThreshold { get; set; } = true;

    internal SceneObject? ClickTarget { get; set; }

    /// <summary>What has got another meaning since the press and holds the click's target, such as a list row that shows other data now.</summary>
    internal SceneObject? Renewed { get; private set; }

    /// <summary>Whether the texts around the click's target have changed with its meaning. New data alone say little: a list may have been fetched again.</summary>
    internal bool SaysSomethingElse => Renewed.IsAlive() && DoubleClicks.WordsIn(Renewed) != wordsAtPress;

    /// <summary>The control on which the press began, whatever has happened to it since.</summary>
    internal SceneObject? PressControl { get; set; }

    internal double PressTime { get; set; } = double.NegativeInfinity;

    /// <summary>The time of the last press or release, in seconds.</summary>
    internal double Time { get; set; }

    /// <summary>The hit object and its parents, all of which were told that the pointer is over them.</summary>
    internal List<SceneObject> Hovered { get; } = [];

    /// <summary>
    /// Notes that an object gets another meaning, while it still shows the former one. Without an allocation unless it is pressed, because each row does
    /// so that comes into view in a list.
    /// </summary>
    internal void Renew(SceneObject changed)
    {
        if (Renewed is null && IsDown && ClickTarget.IsAlive() && ClickTarget.Transform.IsChildOf(changed.Transform))
            (Renewed, wordsAtPress) = (changed, DoubleClicks.WordsIn(changed));
    }

    internal void ForgetRenewed() => Renewed = null;
}
