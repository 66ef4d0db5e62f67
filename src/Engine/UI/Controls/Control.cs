using Engine.Animation;
using Engine.Drawing;
using Engine.Input;

namespace Engine.UI;

/// <summary>
/// The base of everything that the player can press, move or type into. It keeps track of
/// what the pointer does to it and shows that.
/// </summary>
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

    /// <summary>Whether the control reacts to the player. If not, it is shown greyed.</summary>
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

    /// <summary>The graphic that shows the control's state. The default is the graphic on the same object.</summary>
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

    /// <summary>Further graphics that get the same tint as the target.</summary>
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

    /// <summary>A factor for the colour of each state. Values above 1 make a dark graphic lighter.</summary>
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

    /// <summary>The sprites that replace the target's own one in each state; null keeps the target's own.</summary>
    public StateValues<Sprite?>? Sprites
    {
        get => sprites;
        set
        {
            sprites = value;
            ShowState(instantly: true);
        }
    }

    /// <summary>For each state, the trigger that is set on the animator of the same object.</summary>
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

    /// <summary>Makes the control look pressed for a moment, after it was used without a pointer.</summary>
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

    /// <summary>Sets the animator's trigger for a state, and resets the triggers of other states that it has not used yet.</summary>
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

    /// <summary>Undoes the changes that the present transition has made to the graphics.</summary>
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
