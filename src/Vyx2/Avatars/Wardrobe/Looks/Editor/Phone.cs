/*
 * Slides the phone and its finished picture in and out, and forwards the clicks on three buttons
 * as events. OnAwake records the hidden pose from the scene, and the later moves run between that
 * pose and the centre of the parent. While the phone moves, its screen shows the locked content;
 * the camera view replaces it on arrival. The buttons are looked up by id each time the phone's
 * visibility is set, until they are found.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Tweens;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>The phone on which a look is composed. It shows pictures and reports clicks; the editor decides what the buttons do.</summary>
public sealed class Phone : ZephraBehaviour
{
    public const string ToggleWalkButton = "f5a0b00b-a6c7-4029-a940-879c261e8af0";
    public const string ToggleCarriableButton = "2e4aecb3-44e7-40e7-a068-0b7e70210c5e";
    public const string PublishButton = "8c785c84-3a94-4ebf-b9b5-284dd127e250";

    /// <summary>
    /// Turning and sliding share this duration, so both end together.
    /// </summary>
    private const float Seconds = 0.3f;

    private Vector3 hiddenPosition;
    private Vector3 hiddenRotation;
    private Vector3 pictureHiddenPosition;
    private ButtonUI? toggleWalkButton;
    private ButtonUI? toggleCarriableButton;
    private ButtonUI? publishButton;

    public event Action? PublishButtonPressed;

    public event Action? ToggleWalkButtonPressed;

    public event Action? ToggleCarriableButtonPressed;

    /// <summary>The phone's body, which slides and turns. Its position in the scene is the hidden one.</summary>
    public Transform Animator { get; set; } = null!;

    /// <summary>The finished picture, which slides over the phone's screen.</summary>
    public Transform PictureAnimator { get; set; } = null!;

    public SpriteRenderer PicturePlane { get; set; } = null!;

    /// <summary>The content of the phone's screen while the phone is at rest.</summary>
    public SceneObject CameraView { get; set; } = null!;

    /// <summary>The content of the phone's screen while the phone moves.</summary>
    public SceneObject LockedScreen { get; set; } = null!;

    /// <summary>
    /// Switches visibility and interaction together, so that a hidden button cannot be pressed. A
    /// missing or destroyed button is skipped.
    /// </summary>
    public static void SetVisibilityOfButton(ButtonUI? button, bool visible)
    {
        if (button.IsAlive())
            (button.Visible, button.IsInteractable) = (visible, visible);
    }

    public void SetPublishButtonEnabled(bool enabled) => SetVisibilityOfButton(publishButton, enabled);

    public void Show()
    {
        SetCameraFeedVisibility(true);
        SetIsLive(false);
        // Running tweens must end before the pose is reset, or they would go on moving the phone
        // away from its starting point.
        Stop();
        Animator.LocalPosition = hiddenPosition;
        Animator.LocalEuler = hiddenRotation;
        PictureAnimator.LocalPosition = pictureHiddenPosition;
        Animator.TweenLocalEuler(Vector3.Zero, Seconds).SetEase(Ease.OutQuart);
        // The live view waits for the end of the slide.
        Animator.TweenLocalPosition(InPlace(Animator), Seconds).SetEase(Ease.OutQuart).OnComplete(() => SetIsLive(true));
    }

    public void Hide()
    {
        SetIsLive(false);
        Stop();
        Animator.TweenLocalEuler(hiddenRotation, Seconds).SetEase(Ease.InQuart);
        Animator.TweenLocalPosition(hiddenPosition, Seconds).SetEase(Ease.InQuart);
        // The picture jumps back at once instead of sliding, so the next Show starts without it.
        PictureAnimator.LocalPosition = pictureHiddenPosition;
    }

    public void ShowPicture() => PictureAnimator.TweenLocalPosition(InPlace(PictureAnimator), Seconds).SetEase(Ease.OutQuart);

    public void HidePicture() => PictureAnimator.TweenLocalPosition(pictureHiddenPosition, Seconds).SetEase(Ease.InQuart);

    /// <param name="texture">The picture. It is scaled to the height of the phone's screen, whatever its resolution.</param>
    public void SetPictureTexture(Texture texture) =>
        PicturePlane.Sprite = new Sprite(texture, pixelsPerUnit: texture.Height / LockedScreen.Get<SpriteRenderer>()!.Size.Y);

    /// <summary>Shows or hides the whole phone with its buttons.</summary>
    public void SetCameraFeedVisibility(bool visible)
    {
        // Only hiding touches the camera view here. When the phone is shown, SetIsLive decides
        // when the view appears.
        if (!visible)
            CameraView.SetActive(false);
        Animator.SceneObject.SetActive(visible);
        // The lookup comes first, because the fields may still be null and the calls below would
        // then change nothing.
        FindButtons();
        SetVisibilityOfButton(toggleWalkButton, visible);
        SetVisibilityOfButton(publishButton, visible);
        // This button is only ever hidden here. Whether it is shown depends on the item in the
        // avatar's hand, which the looks viewer checks.
        if (!visible)
            SetVisibilityOfButton(toggleCarriableButton, false);
    }

    protected override void OnAwake()
    {
        // These values must be read before the first Show or Hide, because both use them as the
        // hidden pose.
        hiddenPosition = Animator.LocalPosition;
        hiddenRotation = Animator.LocalEuler;
        pictureHiddenPosition = PictureAnimator.LocalPosition;
    }

    protected override void OnDestroyed()
    {
        toggleWalkButton.OrNull()?.Clicked -= OnToggleWalkButtonClicked;
        toggleCarriableButton.OrNull()?.Clicked -= OnToggleCarriableButtonClicked;
        publishButton.OrNull()?.Clicked -= OnPublishButtonClicked;
    }

    /// <summary>
    /// Returns the resting place: centred on the parent, with the depth kept. A part at (3, -12,
    /// 0.5) goes to (0, 0, 0.5).
    /// </summary>
    private static Vector3 InPlace(Transform part) => new(0f, 0f, part.LocalPosition.Z);

    private static void Find(ref ButtonUI? button, string id, Action onClicked)
    {
        // Subscribes only when the field is first filled, so repeated calls do not make one click
        // raise the event twice. A button that is not found stays null and is sought again next
        // time.
        if (button is null && (button = Managers.UIManager.GetInstance<ButtonUI>(id)) is not null)
            button.Clicked += onClicked;
    }

    private void FindButtons()
    {
        Find(ref toggleWalkButton, ToggleWalkButton, OnToggleWalkButtonClicked);
        Find(ref toggleCarriableButton, ToggleCarriableButton, OnToggleCarriableButtonClicked);
        Find(ref publishButton, PublishButton, OnPublishButtonClicked);
    }

    private void SetIsLive(bool isLive)
    {
        // The two contents are switched as a pair, so exactly one of them is active after this
        // call.
        CameraView.SetActive(isLive);
        LockedScreen.SetActive(!isLive);
    }

    private void Stop()
    {
        App.Tweens.Kill(Animator);
        App.Tweens.Kill(PictureAnimator);
    }

    private void OnToggleWalkButtonClicked() => ToggleWalkButtonPressed?.Invoke();

    private void OnToggleCarriableButtonClicked() => ToggleCarriableButtonPressed?.Invoke();

    private void OnPublishButtonClicked() => PublishButtonPressed?.Invoke();
}
