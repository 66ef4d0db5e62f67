using System.Numerics;
using Engine.Drawing;
using Vyx2.Quests;

namespace Vyx2.Creations;

/// <summary>The line along which an element moves during a clip, from the cap "1" to the cap "2". It shows which end is being edited.</summary>
public sealed class MovementLine : ZephraBehaviour
{
    private Vector3 start;
    private Vector3 end;
    private bool isHeadActive;
    private Action? headPressed;
    private Action? tailPressed;

    /// <summary>Raised when the cap is pressed. Subscribe before the line starts; later subscribers are ignored.</summary>
    public event Action? StartPressed;

    /// <inheritdoc cref="StartPressed"/>
    public event Action? EndPressed;

    public LineRenderer LineRenderer { get; set; } = null!;

    /// <summary>The outline of the line, which makes it visible against the picture.</summary>
    public LineRenderer Rim { get; set; } = null!;

    public MovementLineCapButton Head { get; set; } = null!;

    public MovementLineCapButton Tail { get; set; } = null!;

    public MovementGhost Ghost { get; set; } = null!;

    /// <summary>The element that moves along the line; if null, the line has no ghost.</summary>
    [NotAuthored]
    public UGCElement? Walker
    {
        get;
        set
        {
            field = value;
            Arrange();
        }
    }

    public Color ActiveColor { get; set; }

    public Color InactiveColor { get; set; }

    /// <summary>How far the line runs below the element's lower edge, in world units, so that it does not cover the element.</summary>
    public float Drop { get; set; }

    /// <summary>The cap at the end that is not being edited.</summary>
    public Vector3 OtherEnd => (isHeadActive ? Tail : Head).Root.Position;

    /// <param name="start">The first position, in world coordinates like all positions here.</param>
    /// <param name="end">The last position.</param>
    public void SetStartAndEnd(Vector3 start, Vector3 end)
    {
        SetStart(start);
        SetEnd(end);
    }

    public void SetStart(Vector3 position)
    {
        start = position;
        Arrange();
        if (isHeadActive)
            Ghost.MoveTo(position);
    }

    public void SetEnd(Vector3 position)
    {
        end = position;
        Arrange();
        if (!isHeadActive)
            Ghost.MoveTo(position);
    }

    public void Unfocus()
    {
        ShowUnfocused();
        Head.EnableButton();
        Tail.EnableButton();
    }

    public void Disable()
    {
        ShowUnfocused();
        Head.DisableButton();
        Tail.DisableButton();
    }

    public void ActivateHead()
    {
        Unfocus();
        Head.SetActive();
        Tail.SetInactiveBig();
        Paint(InactiveColor, ActiveColor);
        ShowGhost(isAtStart: true);
    }

    public void ActivateTail()
    {
        Unfocus();
        Head.SetInactiveBig();
        Tail.SetActive();
        Paint(ActiveColor, InactiveColor);
        ShowGhost(isAtStart: false);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Head.SetText("2");
        Tail.SetText("1");
        (headPressed, tailPressed) = (EndPressed, StartPressed);
        Head.Pressed += headPressed;
        Tail.Pressed += tailPressed;
    }

    protected override void OnEnabled() => ShowGuidance().Detach("The intro quest did not hear of a walking line");

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Head.OrNull()?.Pressed -= headPressed;
        Tail.OrNull()?.Pressed -= tailPressed;
    }

    private void ShowUnfocused()
    {
        Head.SetInactiveSmall();
        Tail.SetInactiveSmall();
        Paint(InactiveColor, InactiveColor);
        Ghost.Hide();
    }

    private void Paint(Color tail, Color head) => LineRenderer.Colors = new Gradient((0f, tail), (1f, head));

    private void ShowGhost(bool isAtStart)
    {
        isHeadActive = isAtStart;
        if (Walker.OrNull() is { } walker)
            Ghost.Show(walker, isAtStart ? start : end);
    }

    private void Arrange()
    {
        var below = Transform.Up * -(Drop + Depth());
        (LineRenderer.Start, LineRenderer.End) = (Rim.Start, Rim.End) = (start + below, end + below);
        Tail.SetPosition(start + below);
        Head.SetPosition(end + below);
    }

    /// <summary>Distance from the element's position to its lower edge. The position of most elements is in their middle.</summary>
    private float Depth()
    {
        if (Walker.OrNull() is not { } walker)
            return 0f;

        var (middle, half) = (walker.GetLocalCenter(), walker.GetLocalSize() / 2f);
        return new[] { new Vector3(half.X, half.Y, 0f), new Vector3(half.X, -half.Y, 0f), new Vector3(-half.X, half.Y, 0f), new Vector3(-half.X, -half.Y, 0f) }
            .Max(corner => Vector3.Dot(Transform.Up, walker.Transform.Position - walker.Transform.LocalToWorldPoint(middle + corner)));
    }

    private async Task ShowGuidance()
    {
        await App.Loop.EndOfFrame(Lifetime);
        IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_create_15_WalkToOtherPlace);
    }
}
