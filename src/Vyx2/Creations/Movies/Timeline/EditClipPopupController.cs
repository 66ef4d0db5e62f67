/*
 * Shows buttons for one clip and passes their clicks on as events; EditClipPopupHandler subscribes
 * to these and does the work. Show must come first, since it sets the clip and the rectangle to
 * follow, connects the buttons and grows the popup from nothing. From then on OnLateFrame keeps it
 * on the clip. Close disconnects the buttons at once, but the object is destroyed only after it
 * has shrunk.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Tweens;
using Engine.UI;
using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.UI;

namespace Vyx2.Creations;

/// <summary>The popup with the actions for a clip. It follows the clip while the timeline scrolls; a press outside closes it.</summary>
public sealed class EditClipPopupController : Component
{
    private const float ScaleInDuration = 0.3f;

    private RectTransform itemRendererLayoutRect = null!;
    private Tween? scalingSequence;
    private Camera? uiCamera;
    /// <summary>
    /// Makes UnhookListeners harmless to repeat: Close calls it, and so does OnRemoved when the
    /// object is destroyed afterwards.
    /// </summary>
    private bool hasHookedUpListeners;

    public event Action? OnClickedDeleteButton;

    public event Action? OnClickedDurationButton;

    public event Action? OnClickedCloneButton;

    public event Action? OnClickedClearButton;

    public event Action? OnClickedOutside;

    public Button DeleteClipButton { get; set; } = null!;

    public Button EditClipDurationButton { get; set; } = null!;

    public Button CloneClipButton { get; set; } = null!;

    public Button ClearClipButton { get; set; } = null!;

    /// <summary>The area in which a press does not close the popup.</summary>
    public RectTransform PopupLayoutRect { get; set; } = null!;

    /// <summary>
    /// The handler compares this with a clicked clip to tell whether a second click should only
    /// close the popup.
    /// </summary>
    public MovieClip? Clip { get; private set; }

    public void Show(ClipItemRenderer renderer)
    {
        (Clip, itemRendererLayoutRect) = (renderer.Clip, renderer.GetLayoutRect());
        Follow();
        HookUpListeners();
        // The scale set in the template is the target of the tween, so it has to be read before it
        // is overwritten with zero.
        var scale = Transform.LocalScale;
        Transform.LocalScale = Vector3.Zero;
        ScaleTo(scale, () => IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_create_9_EditClipTimeButton));
    }

    public void Close()
    {
        // Disconnected before the tween starts, so that a click on the shrinking popup has no
        // effect.
        UnhookListeners();
        ScaleTo(Vector3.Zero, () => SceneObject.Destroy());
    }

    protected override void OnCreated() => uiCamera = UIUtility.GetUICamera();

    /// <summary>
    /// Runs after the frame's ordinary updates, in which TimelineAutoScroller moves the row, so the
    /// popup does not lag behind the clip.
    /// </summary>
    protected override void OnLateFrame() => Follow();

    protected override void OnRemoved()
    {
        scalingSequence?.Kill();
        UnhookListeners();
    }

    private void Follow()
    {
        // If the clip's renderer is gone, the popup stays where it was last.
        if (itemRendererLayoutRect.IsAlive())
            Transform.Position = itemRendererLayoutRect.LocalToWorldPoint(new Vector3(itemRendererLayoutRect.Area.Center, 0f));
    }

    private void HookUpListeners()
    {
        hasHookedUpListeners = true;
        EventBus.Instance.BindToEvent<CameraControllerEvent>(HandleCameraControllerEvent);
        DeleteClipButton.Clicked.Add(DeleteClicked);
        EditClipDurationButton.Clicked.Add(DurationClicked);
        CloneClipButton.Clicked.Add(CloneClicked);
        ClearClipButton.Clicked.Add(ClearClicked);
    }

    private void UnhookListeners()
    {
        if (!hasHookedUpListeners)
            return;

        hasHookedUpListeners = false;
        EventBus.Instance.UnbindFromEvent<CameraControllerEvent>(HandleCameraControllerEvent);
        DeleteClipButton.Clicked.Remove(DeleteClicked);
        EditClipDurationButton.Clicked.Remove(DurationClicked);
        CloneClipButton.Clicked.Remove(CloneClicked);
        ClearClipButton.Clicked.Remove(ClearClicked);
    }

    private void DeleteClicked() => OnClickedDeleteButton?.Invoke();

    private void DurationClicked()
    {
        // The handler closes the popup during this event. The object still exists while it
        // shrinks, so its Lifetime can be used below.
        OnClickedDurationButton?.Invoke();
        IntroQuest.TryComplete(Lifetime, IntroQuestId.intro_quest_2022_create_9_EditClipTimeButton).Detach("The intro quest did not hear of a clip's length");
    }

    private void CloneClicked() => OnClickedCloneButton?.Invoke();

    private void ClearClicked() => OnClickedClearButton?.Invoke();

    private void HandleCameraControllerEvent(CameraControllerEvent e)
    {
        var pointer = InputUtility.PointerPosition;
        // A press on the clip itself does not count as outside. Otherwise the press would close
        // the popup and the click that follows would find none open and open it again, so a second
        // click could never close it.
        if (e.Type == CameraControllerEventType.MouseDown && !ScreenPoint.IsInside(itemRendererLayoutRect, pointer, uiCamera) && !ScreenPoint.IsInside(PopupLayoutRect, pointer, uiCamera))
            OnClickedOutside?.Invoke();
    }

    private void ScaleTo(Vector3 scale, Action onComplete)
    {
        // Closing may begin while the popup is still growing, and two tweens would then set the
        // same scale.
        scalingSequence?.Kill();
        scalingSequence = Transform.TweenScale(scale, ScaleInDuration).SetEase(Ease.OutSine).OnComplete(onComplete);
    }
}
