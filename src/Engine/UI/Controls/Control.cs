using Engine.Animation;
using Engine.Drawing;
using Engine.Input;

namespace Engine.UI;

/// <summary>Something to press, turn or type into. It knows what the pointer does to it and shows that.</summary>
public abstract class Control : Component, IHoverHandler, IPressHandler, ISelectionHandler
{
    private static readonly ControlState[] States = Enum.GetValues<ControlState>();

    private bool isInteractable = true;
    private bool isHovered;
    private bool isPressed;
    private bool isSelected;
    private Graphic? target;
    private ControlTransition transition = ControlTransition.Tint;
    private StateValues<Color> colors = new(Color.White)
    {
        Highlighted = new Color(0.95f, 0.95f, 0.95f),
        Pressed = new Color(0.8f, 0.8f, 0.8f),
        Disabled = new Color(0.8f, 0.8f, 0.8f, 0.5f),
    };

    private float colorMultiplier = 1f;
    private StateValues<Sprite?>? sprites;
    private ControlState shown;

    /// <summary>Off, the control is greyed and answers to nothing.</summary>
    public bool IsInteractable
    {
        get => isInteractable;
        set
        {
            if (value == isInteractable)
                return;

            isInteractable = value;
            ShowState();
            OnInteractableChanged();
        }
    }

    public ControlState State =>
        !isInteractable ? ControlState.Disabled
        : isPressed ? ControlState.Pressed
        : isSelected ? ControlState.Selected
        : isHovered ? ControlState.Highlighted
        : ControlState.Normal;

    /// <summary>The graphic that shows the state; the one beside the control unless another is set.</summary>
    public Graphic? Target
    {
        get => target.OrNull() ?? SceneObject.Get<Graphic>();
        set
        {
            if (value == target)
                return;

            ResetLooks();
            target = value;
            ShowState(instantly: true);
        }
    }

    /// <summary>More graphics that are tinted together with the target.</summary>
    public List<Graphic> FurtherTargets { get; set; } = [];

    public ControlTransition Transition
    {
        get => transition;
        set
        {
            if (value == transition)
                return;

            ResetLooks();
            transition = value;
            ShowState(instantly: true);
        }
    }

    public StateValues<Color> Colors
    {
        get => colors;
        set
        {
            colors = value;
            ShowState(instantly: true);
        }
    }

    /// <summary>A factor on the state's colour, to make a dark graphic lighter.</summary>
    public float ColorMultiplier
    {
        get => colorMultiplier;
        set
        {
            colorMultiplier = value;
            ShowState(instantly: true);
        }
    }

    /// <summary>Seconds that a change of colour takes.</summary>
    public float FadeDuration { get; set; } = 0.1f;

    /// <summary>Shown in place of the target's own sprite; none keeps the own one.</summary>
    public StateValues<Sprite?>? Sprites
    {
        get => sprites;
        set
        {
            sprites = value;
            ShowState(instantly: true);
        }
    }

    /// <summary>What the animator beside the control is triggered with.</summary>
    public StateValues<string> Triggers { get; set; } = new()
    {
        Normal = "Normal",
        Highlighted = "Highlighted",
        Pressed = "Pressed",
        Selected = "Selected",
        Disabled = "Disabled",
    };

    public virtual void OnPointerEnter(PointerEvent e) => Change(ref isHovered, true);

    public virtual void OnPointerExit(PointerEvent e) => Change(ref isHovered, false);

    public virtual void OnPointerDown(PointerEvent e) => Change(ref isPressed, e.IsPrimary || isPressed);

    public virtual void OnPointerUp(PointerEvent e) => Change(ref isPressed, !e.IsPrimary && isPressed);

    public virtual void OnSelected() => Change(ref isSelected, true);

    public virtual void OnDeselected() => Change(ref isSelected, false);

    public virtual void OnTyped(TextInput step)
    {
    }

    /// <summary>Looks pressed for a moment, for what was done without a pointer.</summary>
    protected void Flash()
    {
        if (transition != ControlTransition.Tint)
            return;

        Tint(ControlState.Pressed, 0f);
        Tint(State, FadeDuration);
    }

    protected virtual void OnInteractableChanged()
    {
    }

    protected override void OnEnabled() => ShowState(instantly: true);

    protected override void OnDisabled()
    {
        isHovered = false;
        isPressed = false;
        isSelected = false;
        ShowState(instantly: true);
    }

    private void Change(ref bool field, bool value)
    {
        if (value == field)
            return;

        field = value;
        ShowState();
    }

    private void ShowState(bool instantly = false)
    {
        var state = State;
        if (state == shown && !instantly)
            return;

        shown = state;
        switch (transition)
        {
            case ControlTransition.Tint:
                Tint(state, instantly ? 0f : FadeDuration);
                break;
            case ControlTransition.SpriteSwap when Target is Image image:
                image.StateSprite = sprites?.Of(state);
                break;
            case ControlTransition.Animation when IsActiveAndEnabled:
                Trigger(state);
                break;
        }
    }

    private void Tint(ControlState state, float seconds)
    {
        var color = colors.Of(state) * colorMultiplier;
        if (Target is { } graphic)
            App.Events.Fades.Start(graphic, color, seconds);
        foreach (var further in FurtherTargets)
        {
            if (further.IsAlive())
                App.Events.Fades.Start(further, color, seconds);
        }
    }

    /// <summary>Sets the state's trigger and takes back those that the animator has not used yet.</summary>
    private void Trigger(ControlState state)
    {
        if (this.Get<Animator>() is not { Controller.Triggers: { } known } animator)
            return;

        foreach (var other in States)
        {
            var name = Triggers.Of(other);
            if (!known.Contains(name))
                continue;

            if (other == state)
                animator.SetTrigger(name);
            else
                animator.ResetTrigger(name);
        }
    }

    /// <summary>Takes back what the present transition has done to the graphics.</summary>
    private void ResetLooks()
    {
        if (Target is Image image)
            image.StateSprite = null;
        if (transition != ControlTransition.Tint)
            return;

        if (Target is { } graphic)
            App.Events.Fades.Start(graphic, Color.White, 0f);
        foreach (var further in FurtherTargets)
            App.Events.Fades.Start(further, Color.White, 0f);
    }
}
