using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Knows the second half of a double click that would meet something else than the first: what a closed panel has uncovered,
/// what has just opened, or the row that moved up. Nobody can have seen that and aimed at it so soon.
/// </summary>
internal sealed class DoubleClicks
{
    public const double Longest = 0.4;

    private SceneObject? clicked;
    private Vector2 clickedAt;
    private double clickedTime = double.NegativeInfinity;

    /// <summary>Takes note of a press that has ended where it began, and of what it met then.</summary>
    public void Add(SceneObject? control, Vector2 place, double time)
    {
        clicked = control;
        clickedAt = place;
        clickedTime = time;
    }

    public bool IsStray(Hit? hit, Vector2 place, double time, float reach) =>
        time - clickedTime < Longest && Vector2.Distance(place, clickedAt) < reach && ControlOf(hit) != clicked;

    /// <summary>The control that a press belongs to; none in the world.</summary>
    public static SceneObject? ControlOf(Hit? hit) => hit is { IsUI: true, Object: var target }
        ? Dispatch.FindHandler(target, PointerEventKind.Down) ?? Dispatch.FindHandler(target, PointerEventKind.Click)
        : null;
}
