namespace Engine.UI;

/// <summary>Is clicked by the main pointer, or by code that submits it.</summary>
public class Button : Control, IClickHandler, ISubmitHandler
{
    public Listeners Clicked { get; set; } = new();

    /// <summary>Marks a way out. Escape presses the newest of these that a click could reach. Null leaves it to the style, also in copies.</summary>
    public bool? AnswersEscape { get; set; }

    /// <summary>What its style says, which counts until <see cref="AnswersEscape"/> is set.</summary>
    [NotAuthored]
    public bool LooksLikeAWayOut { get; set; }

    internal int ShownSinceFrame { get; private set; }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.IsPrimary && IsInteractable)
            Clicked.Invoke();
    }

    public virtual void OnSubmit()
    {
        if (!IsInteractable)
            return;

        Flash();
        Clicked.Invoke();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShownSinceFrame = App.Clock.Frame;
    }
}
