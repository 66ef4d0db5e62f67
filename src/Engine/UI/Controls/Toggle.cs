namespace Engine.UI;

/// <summary>A control that is on or off. It shows a check mark while it is on.</summary>
public class Toggle : Control, IClickHandler, ISubmitHandler
{
    private bool isOn;
    private Graphic? checkMark;
    private ToggleGroup? group;

    /// <summary>Raised with the new state, only if it has changed.</summary>
    public Listeners<bool> Changed { get; set; } = new();

    public bool IsOn
    {
        get => isOn;
        set => Set(value, notify: true);
    }

    public Graphic? CheckMark
    {
        get => checkMark.OrNull();
        set
        {
            checkMark = value;
            ShowCheckMark(0f);
        }
    }

    /// <summary>The group of this toggle, if any. Switching one toggle of a group on switches the others off.</summary>
    public ToggleGroup? Group
    {
        get => group.OrNull();
        set
        {
            if (value == group)
                return;

            group.OrNull()?.Remove(this);
            group = value;
            if (IsActiveAndEnabled)
                group.OrNull()?.Add(this);
        }
    }

    public void SetSilently(bool value) => Set(value, notify: false);

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.IsPrimary && IsInteractable)
            IsOn = !isOn;
    }

    public virtual void OnSubmit()
    {
        if (!IsInteractable)
            return;

        Flash();
        IsOn = !isOn;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Group?.Add(this);
        ShowCheckMark(0f);
    }

    protected override void OnDisabled()
    {
        Group?.Remove(this);
        base.OnDisabled();
    }

    private void Set(bool value, bool notify)
    {
        if (value == isOn || (!value && IsActiveAndEnabled && Group?.MustStayOn(this) == true))
            return;

        isOn = value;
        ShowCheckMark(FadeDuration);
        if (value && IsActiveAndEnabled)
            Group?.SwitchOffOthers(this, notify);
        if (notify)
            Changed.Invoke(value);
    }

    private void ShowCheckMark(float seconds)
    {
        if (CheckMark is { } mark)
            App.Events.Fades.Start(mark, Color.White.WithAlpha(isOn ? 1f : 0f), seconds);
    }
}
