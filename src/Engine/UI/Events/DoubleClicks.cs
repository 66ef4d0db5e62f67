using System.Numerics;
using Engine.Text;

namespace Engine.UI;

/// <summary>
/// Recognises the second half of a double click that would hit something else than the first
/// half: what a closed panel has uncovered, what has just opened, a list row that has moved
/// up, or a button with a new text. Nobody can have seen that and aimed at it so soon.
/// </summary>
internal sealed class DoubleClicks
{
    public const double Longest = 0.4;

    private SceneObject? clicked;
    private string words = "";
    private bool isAnother;
    private Vector2 clickedAt;
    private double clickedTime = double.NegativeInfinity;

    /// <summary>Records a press that ended where it began, and the control that it hit.</summary>
    public void Add(SceneObject? control, Vector2 place, double time)
    {
        clicked = control;
        words = WordsOn(control);
        isAnother = false;
        clickedAt = place;
        clickedTime = time;
    }

    /// <summary>Records that an object, with everything in it, has a new meaning from now on.</summary>
    public void Renew(SceneObject changed) =>
        isAnother |= clicked.IsAlive() && clicked.Transform.IsChildOf(changed.Transform);

    public bool IsStray(Hit? hit, Vector2 place, double time, float reach) =>
        time - clickedTime < Longest && Vector2.Distance(place, clickedAt) < reach
        && (isAnother || ControlOf(hit) != clicked || WordsOn(clicked) != words);

    /// <summary>The control that a press belongs to; null in the world.</summary>
    public static SceneObject? ControlOf(Hit? hit) => hit is { IsUI: true, Object: var target }
        ? Dispatch.FindHandler(target, PointerEventKind.Down) ?? Dispatch.FindHandler(target, PointerEventKind.Click)
        : null;

    /// <summary>All texts in an object.</summary>
    public static string WordsIn(SceneObject sceneObject) => string.Join('\n', sceneObject.GetAllInChildren<TextGraphic>().Select(text => text.Text));

    /// <summary>The texts on a button; empty for other controls.</summary>
    private static string WordsOn(SceneObject? control) => control.IsAlive() && control.Get<Button>() is not null ? WordsIn(control) : "";
}
