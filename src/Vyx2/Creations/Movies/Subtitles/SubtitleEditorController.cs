/*
 * Turns presses and typing into events about the subtitle, and keeps track of whether it is
 * selected. Selecting the input or pressing the name leads to SubtitleSelectedState, which shows
 * the delete button; a press outside ClickAreas undoes this and deletes a subtitle that is still
 * blank. Leaving the input hands over the finished text and has it searched for the player's
 * password. Presses are ignored between a click on the name and EditRolePopupClosed, so whoever
 * opens the popup must call that method when it closes.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Tweens;
using Engine.UI;
using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.UI;
using Zephra.Account;

namespace Vyx2.Creations;

/// <summary>Lets the player write the subtitle over the picture, delete it, and change the role of the speaker.</summary>
public sealed class SubtitleEditorController : Component
{
    private readonly CancellationTokenSource cts = new();
    private Sequence? tweenSequence;
    private Camera mainCamera = null!;
    /// <summary>
    /// Changed only in BeginScalingTween, so the state and the button's animation stay together.
    /// </summary>
    private bool isSelected;
    /// <summary>
    /// Whether the handler is bound to the event bus at present.
    /// </summary>
    private bool hearsPresses;
    /// <summary>
    /// The text at the moment the input was selected, against which InputDeselected tests for
    /// changes.
    /// </summary>
    private string textBefore = "";

    public event Action? OnWritingBegan;

    /// <summary>Raised after each typed letter.</summary>
    public event Action<string>? OnWritten;

    /// <summary>Raised when the player has finished writing.</summary>
    public event Action<string>? OnSubtitleChanged;

    /// <summary>Raised when the player takes back what he has written because it has his password.</summary>
    public event Action? OnPasswordTakenBack;

    public event Action? OnEditActorRequested;

    /// <summary>Raised when the player deletes the subtitle, or leaves it without having written anything.</summary>
    public event Action? OnSubtitleDeleted;

    public event Action? OnSubtitleSelected;

    /// <summary>The delete button, which is only visible while the subtitle is selected.</summary>
    public Button? DeleteButton { get; set; }

    public Button NameButton { get; set; } = null!;

    public InputField? SubtitleInput { get; set; }

    /// <summary>The areas that can be pressed without deselecting the subtitle.</summary>
    public RectTransform[] ClickAreas { get; set; } = [];

    public void SelectInput() => SubtitleInput.OrNull()?.Activate();

    /// <summary>Reacts to presses again; they are ignored while the popup is open.</summary>
    public void EditRolePopupClosed() => HearPresses(true);

    protected override void OnCreated()
    {
        mainCamera = App.Stage.MainCamera!;
        HearPresses(true);
        // Hidden at once, without a tween, because nothing is selected yet.
        DeleteButton.OrNull()?.SceneObject.SetActive(false);
        DeleteButton.OrNull()?.Clicked.Add(DeleteClicked);
        NameButton.Clicked.Add(NameClicked);
        if (SubtitleInput.OrNull() is not { } input)
            return;

        input.Changed.Add(TranslateSmileys);
        input.Selected.Add(InputSelected);
        input.Submitted.Add(InputSubmitted);
        input.Deselected.Add(InputDeselected);
    }

    protected override void OnRemoved()
    {
        tweenSequence?.Kill();
        HearPresses(false);
        // Stops a password check that is still running, so that it does not act on a removed
        // subtitle.
        cts.Cancel();
        cts.Dispose();
        DeleteButton.OrNull()?.Clicked.Remove(DeleteClicked);
        NameButton.OrNull()?.Clicked.Remove(NameClicked);
        if (SubtitleInput.OrNull() is not { } input)
            return;

        input.Changed.Remove(TranslateSmileys);
        input.Selected.Remove(InputSelected);
        input.Submitted.Remove(InputSubmitted);
        input.Deselected.Remove(InputDeselected);
    }

    private void HearPresses(bool hears)
    {
        // Makes repeated calls harmless: the handler is not bound twice, and removal while the
        // popup is open does not unbind it again.
        if (hears == hearsPresses)
            return;

        hearsPresses = hears;
        if (hears)
            EventBus.Instance.BindToEvent<CameraControllerEvent>(HandleCameraControllerEvent);
        else
            EventBus.Instance.UnbindFromEvent<CameraControllerEvent>(HandleCameraControllerEvent);
    }

    private void HandleCameraControllerEvent(CameraControllerEvent e)
    {
        // Only a press outside all areas counts, and only while selected. The delete button must
        // lie in one of the areas, or pressing it would also deselect the subtitle.
        if (e.Type != CameraControllerEventType.MouseDown || !isSelected || ClickAreas.Any(area => ScreenPoint.IsInside(area, InputUtility.PointerPosition, mainCamera)))
            return;

        BeginScalingTween(isActive: false);
        // A text of spaces counts as empty, and so does a missing input.
        if (string.IsNullOrWhiteSpace(SubtitleInput.OrNull()?.Text))
            OnSubtitleDeleted?.Invoke();
    }

    private void TranslateSmileys(string text)
    {
        var input = SubtitleInput!;
        input.TranslateSmiley(checkLastWord: true);
        // Reads the input again, because the translation may have changed the text that was passed
        // in.
        OnWritten?.Invoke(input.Text);
    }

    private void InputSelected(string text)
    {
        textBefore = text;
        OnWritingBegan?.Invoke();
        SubtitleSelectedState();
    }

    /// <summary>
    /// Only ends the writing. The finished text is handed over in InputDeselected, not here.
    /// </summary>
    private void InputSubmitted(string text) => SubtitleInput!.Deactivate();

    private void InputDeselected(string text)
    {
        var written = text.TrimEnd();
        if (written != textBefore)
            PasswordWarning.ShowIfNeeded(written, TakeBack, cts.Token);
        // Raised even if the text is unchanged, and without spaces at its end.
        OnSubtitleChanged?.Invoke(written);
        IntroQuest.TryComplete(Lifetime, IntroQuestId.intro_quest_2022_create_7_EditSubtitleDone).Detach("The intro quest did not hear of a subtitle");
    }

    private void TakeBack()
    {
        // The movie may show another clip by now, which has another subtitle.
        if (CheckForPassword.IsWholePasswordIn(SubtitleInput!.Text))
            SubtitleInput.SetSilently("");
        OnPasswordTakenBack?.Invoke();
    }

    private void DeleteClicked() => OnSubtitleDeleted?.Invoke();

    private void NameClicked()
    {
        // Comes before the event. A press in the popup would otherwise count as outside and could
        // delete a blank subtitle; and if a handler closed the popup at once, turning presses off
        // afterwards would leave them off.
        HearPresses(false);
        OnEditActorRequested?.Invoke();
        SubtitleSelectedState();
    }

    private void SubtitleSelectedState()
    {
        // Going from the name to the input, or back, does not raise the event a second time.
        if (isSelected)
            return;

        BeginScalingTween(isActive: true);
        OnSubtitleSelected?.Invoke();
    }

    private void BeginScalingTween(bool isActive)
    {
        if (isActive == isSelected)
            return;

        // Set before the button is looked for, so selection also works without a delete button.
        isSelected = isActive;
        // An unfinished disappearing tween would otherwise still reach its callback and hide a
        // button that has just been shown again.
        tweenSequence?.Kill();
        if (DeleteButton.OrNull() is not { } button)
            return;

        var config = UGCSelectionConfig.Instance;
        tweenSequence = new Sequence();
        if (isActive)
        {
            button.SceneObject.SetActive(true);
            button.Transform.LocalScale = Vector3.Zero;
            tweenSequence.Append(button.Transform.TweenScale(1f, config.ButtonAppearTweenDuration).SetEase(Ease.InSine));
            return;
        }

        tweenSequence.Append(button.Transform.TweenScale(0f, config.ButtonDisappearTweenDuration).SetEase(Ease.OutSine));
        // The button is switched off only after it has shrunk, or the tween would not be seen.
        tweenSequence.AppendCallback(() => button.SceneObject.SetActive(false));
    }
}
