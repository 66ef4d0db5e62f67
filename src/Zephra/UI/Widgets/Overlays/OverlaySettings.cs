using Engine.Input;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Keeps an <see cref="Widgets.Overlay"/> right behind the panel that it stands on, for as long as the panel shows.</summary>
public class OverlaySettings : Component
{
    /// <summary>The Enter that sent a form, or closed the notice above, must not also dismiss this one.</summary>
    private const double ReadingSeconds = 0.3;

    private static readonly StaticState<double> ReadAt = new(() => 0);

    private ImageStyle? style;
    private InputField? interrupted;

    public event Action? OverlayClicked;

    /// <summary>Whether a click beside the panel closes it.</summary>
    public bool CloseOnClick { get; set; }

    /// <summary>Whether Enter presses the panel's only button although a click beside the panel closes it as well.</summary>
    public bool AnswersEnter { get; set; }

    /// <summary>Null until the panel has shown with a style.</summary>
    [NotAuthored]
    public Overlay? Overlay { get; private set; }

    /// <summary>Setting it shows it at once.</summary>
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

    /// <summary>A style chosen as a file. It counts by its label, so that the game's style of that label wins.</summary>
    [Authored]
    protected ImageStyle? ChosenStyle { get; set; }

    private bool CanBeLeft => CloseOnClick || OverlayClicked is not null;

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

    /// <summary>Follows the panel to a new parent.</summary>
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
        ReadAt.Value = App.Clock.RealTime + ReadingSeconds;
        ShowOverlay();
        TakeKeyboard();
    }

    protected override void OnFrame()
    {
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

    /// <summary>Waits until the panel has gone, and leaves the keyboard to whatever has taken its place.</summary>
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

    /// <summary>What is typed from now on must not end up, unseen, in a field beneath the panel.</summary>
    private void TakeKeyboard()
    {
        if (App.Events.Selected?.Get<InputField>() is not { IsFocused: true } field || field.Transform.IsChildOf(Transform))
            return;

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

        ReadAt.Value = App.Clock.RealTime + ReadingSeconds;
        only.OnSubmit();
    }

    private void OnClicked(Overlay clicked)
    {
        if (!CanBeLeft && App.Input.WasKeyPressed(Key.Escape))
            PressOnlyAnswer();
        Receivers.Tell(OverlayClicked, receiver => receiver());
        if (CloseOnClick)
            OnClose();
    }
}
