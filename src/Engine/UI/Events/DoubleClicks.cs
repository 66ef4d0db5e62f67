using System.Numerics;
using Engine.Text;

namespace Engine.UI;

/// <summary>
/// Knows the second half of a double click that would meet something else than the first: what a closed panel has uncovered,
/// what has just opened, the row that moved up, or a button with other words. Nobody can have seen that and aimed at it so soon.
/// </summary>
internal sealed class DoubleClicks
{
    public const double Longest = 0.4;

    private SceneObject? clicked;
    private string words = "";
    private bool isAnother;
    private Vector2 clickedAt;
    private double clickedTime = double.NegativeInfinity;

    /// <summary>Takes note of a press that has ended where it began, and of what it met then.</summary>
    public void Add(SceneObject? control, Vector2 place, double time)
    {
        clicked = control;
        words = WordsOn(control);
        isAnother = false;
        clickedAt = place;
        clickedTime = time;
    }

    /// <summary>Takes note that an object, with all that lies in it, stands for something else from now on.</summary>
    public void Renew(SceneObject changed) =>
        isAnother |= clicked.IsAlive() && clicked.Transform.IsChildOf(changed.Transform);

    public bool IsStray(Hit? hit, Vector2 place, double time, float reach) =>
        time - clickedTime < Longest && Vector2.Distance(place, clickedAt) < reach
        && (isAnother || ControlOf(hit) != clicked || WordsOn(clicked) != words);

    /// <summary>The control that a press belongs to; none in the world.</summary>
    public static SceneObject? ControlOf(Hit? hit) => hit is { IsUI: true, Object: var target }
        ? Dispatch.FindHandler(target, PointerEventKind.Down) ?? Dispatch.FindHandler(target, PointerEventKind.Click)
        : null;

    /// <summary>What a button says that it does.</summary>
    private static string WordsOn(SceneObject? control) => control.IsAlive() && control.Get<Button>() is not null
        ? string.Join('\n', control.GetAllInChildren<TextGraphic>().Select(text => text.Text))
        : "";
}
