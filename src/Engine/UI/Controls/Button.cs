namespace Engine.UI;

/// <summary>A button that the player clicks, or that code presses with <see cref="OnSubmit"/>.</summary>
public class Button : Control, IClickHandler, ISubmitHandler
{
    public Listeners Clicked { get; set; } = new();

    /// <summary>
    /// Whether this button leaves something, like a close button, so that the Escape key can press it. If several
    /// such buttons can be clicked, Escape presses the newest. If null, the button's style decides, also in copies.
    /// </summary>
    public bool? AnswersEscape { get; set; }

    /// <summary>Whether the button's style marks it as one that leaves something. Only counts while <see cref="AnswersEscape"/> is null.</summary>
    [NotAuthored]
    public bool LooksLikeAWayOut { get; set; }

    /// <summary>Whether a click does the opposite of the one before. If so, the second half of a double click is ignored.</summary>
    public bool SwitchesBack { get; set; }

    internal int ShownSinceFrame { get; private set; }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (!e.IsPrimary || !IsInteractable)
            return;

        if (SwitchesBack)
            App.Events.Renew(SceneObject);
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
