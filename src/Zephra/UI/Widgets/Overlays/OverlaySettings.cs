using System.Numerics;
using Engine.Input;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Keeps an <see cref="Widgets.Overlay"/> right behind the panel on the same object while the panel is visible.</summary>
public class OverlaySettings : Component
{
    /// <summary>For this long after a panel appears, Enter does not dismiss it: the press may have been meant for the form or panel before.</summary>
    private const double ReadingSeconds = 0.3;

    /// <summary>For this long after a panel appears, a click beside it where the pointer already was does not close it: it was meant for what the panel covers.</summary>
    private const double SettlingSeconds = 0.8;

    /// <summary>How far a hand may drift between two clicks on the same thing, in pixels of a usual screen.</summary>
    private const float Drift = 30f;

    private static readonly StaticState<double> ReadAt = new(() => 0);

    private ImageStyle? style;
    private InputField? interrupted;
    private Vector2 pointerBefore;
    private double settledAt;

    public event Action? OverlayClicked;

    /// <summary>Whether a click beside the panel closes it.</summary>
    public bool CloseOnClick { get; set; }

    /// <summary>Whether Enter presses the panel's only button although a click beside the panel closes it as well.</summary>
    public bool AnswersEnter { get; set; }

    /// <summary>The overlay; null until the panel has been shown with a style.</summary>
    [NotAuthored]
    public Overlay? Overlay { get; private set; }

    /// <summary>The style of the overlay. Setting it updates the overlay at once.</summary>
    [NotAuthored]
    public ImageStyle? ImageStyle
    {
        get => GetStyle();
        set
        {
            if (value == style)
                return;

            style = value;
            UpdateOverlay();
        }
    }

    /// <summary>The label of the style.</summary>
    [Authored]
    protected string StyleId { get; set; } = "";

    /// <summary>A style chosen as an asset. Only its label is used, so that a game's style of the same label replaces it.</summary>
    [Authored]
    protected ImageStyle? ChosenStyle { get; set; }

    private bool CanBeLeft => CloseOnClick || OverlayClicked is not null;

    /// <summary>Notes that a press of Enter has been answered, so that it does not dismiss what opens next.</summary>
    internal static void LetRead() => ReadAt.Value = App.Clock.RealTime + ReadingSeconds;

    public void ShowOverlay()
    {
        if (Overlay.IsAlive())
            Overlay.SceneObject.SetActive(true);
        else
            UpdateOverlay();
    }

    public void HideOverlay() => Overlay.OrNull()?.SceneObject.SetActive(false);

    public void UpdateOverlay()
    {
        if (GetStyle() is not { } shown)
            return;

        if (!Overlay.IsAlive() && !TryCreateOverlay())
            return;

        Overlay!.Style = shown;
    }

    /// <summary>Moves the overlay below the panel's present parent, behind the panel.</summary>
    public void UpdateTransform()
    {
        if (!Overlay.IsAlive())
            return;

        var (place, panel) = (Overlay.RectTransform, Transform);
        place.SetParent(panel.Parent, keepWorldPlacement: false);
        place.FitToParent();
        place.SiblingIndex = Math.Min(place.SiblingIndex, panel.SiblingIndex);
    }

    protected virtual void OnClose() => SceneObject.Destroy();

    protected override void OnEnabled()
    {
        LetRead();
        pointerBefore = App.Input.MousePosition;
        settledAt = App.Clock.RealTime + SettlingSeconds;
        ShowOverlay();
        if (App.Events.Selected?.Get<InputField>() is { IsFocused: true } field && !field.Transform.IsChildOf(Transform))
            TakeKeyboard(field);
    }

    protected override void OnFrame()
    {
        // A screen may open beneath the panel with a field that asks for the keyboard, even in the moment in which the panel is answered.
        if ((App.Events.Selected ?? App.Events.LeftByPress.OrNull())?.Get<InputField>() is { } field && Covers(field))
            TakeKeyboard(field);
        if ((App.Input.WasKeyPressed(Key.Enter) || App.Input.WasKeyPressed(Key.KeypadEnter)) && App.Clock.RealTime >= ReadAt.Value
            && (AnswersEnter || !CanBeLeft) && Overlay.IsAlive() && App.Events.FindWayOut()?.SceneObject == Overlay.SceneObject)
        {
            PressOnlyAnswer();
        }
    }

    protected override void OnStarted() => UpdateOverlay();

    protected override void OnDisabled()
    {
        HideOverlay();
        if (interrupted is { } field)
            GoOnWriting(field).Detach("A field did not get the keyboard back");
        interrupted = null;
    }

    protected override void OnRemoved()
    {
        if (Overlay is null)
            return;

        Overlay.Clicked -= OnClicked;
        if (Overlay.IsAlive())
            Overlay.SceneObject.Destroy();
        Announce(OverlayEventType.OVERLAY_REMOVED);
    }

    /// <summary>Gives the keyboard back to a field after the panel has gone, unless something else has taken it by then.</summary>
    private static async Task GoOnWriting(InputField field)
    {
        try
        {
            await App.Loop.NextFrame();
        }
        catch (OperationCanceledException)
        {
            return;
        }

        if (field.IsAlive() && App.Events.Selected is null && App.Events.IsOnTop(field))
        {
            field.Activate();
            field.MoveToEnd();
        }
    }

    private bool Covers(InputField field) => !field.Transform.IsChildOf(Transform)
        && App.Events.TopmostOver(field) is { } top && (top == Overlay.OrNull()?.SceneObject || top.Transform.IsChildOf(Transform));

    /// <summary>Takes the keyboard from a field beneath the panel, so that the player does not type into it unseen.</summary>
    private void TakeKeyboard(InputField field)
    {
        interrupted = field;
        field.Deactivate();
    }

    private bool TryCreateOverlay()
    {
        if (!SceneObject.ActiveInHierarchy)
            return false;

        var place = new SceneObject("Overlay - " + SceneObject.Name, Transform.Parent, rect: true) { Layer = SceneObject.Layer };
        Overlay = place.AddComponent<Overlay>();
        Overlay.Clicked += OnClicked;
        UpdateTransform();
        Announce(OverlayEventType.OVERLAY_ADDED);
        place.SetActive(IsActiveAndEnabled);
        return true;
    }

    private ImageStyle? GetStyle()
    {
        if (style.IsAlive())
            return style;

        if (StyleId.Length == 0)
            StyleId = ChosenStyle.OrNull()?.Label ?? "";
        return style = Managers.StyleManager.GetStyleByLabel(StyleId, this) as ImageStyle;
    }

    private void Announce(OverlayEventType type) => EventBus.Instance?.Publish(new OverlayEvent(type, GetStyle()?.Data.Color.A > 0f));

    private void PressOnlyAnswer()
    {
        if (SceneObject.GetAllInChildren<Control>().Where(control => control.IsActiveAndEnabled).ToArray() is not [Button only])
            return;

        LetRead();
        only.OnSubmit();
    }

    /// <summary>Whether this is the second half of a slow double click, whose first half has opened the panel. Keys are always meant for the panel.</summary>
    private bool IsMeantForWhatIsCovered() => App.Clock.RealTime < settledAt
        && (App.Input.WasButtonReleased(0) || App.Input.Touches.Count > 0)
        && Vector2.Distance(App.Input.MousePosition, pointerBefore) < Drift * App.Screen.Density;

    private void OnClicked(Overlay clicked)
    {
        if (IsMeantForWhatIsCovered())
            return;

        if (!CanBeLeft && App.Input.WasKeyPressed(Key.Escape))
            PressOnlyAnswer();
        Receivers.Tell(OverlayClicked, receiver => receiver());
        if (CloseOnClick)
            OnClose();
    }
}
