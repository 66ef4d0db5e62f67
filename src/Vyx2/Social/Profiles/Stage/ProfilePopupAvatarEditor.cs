/*
 * Moves the edit and save buttons of a profile's stage through the steps of editing, and passes
 * carriable choices to the interaction toggle. Setup must come first and leaves editing disabled;
 * Init then allows it in the player's own profile. Clicks are published as events, and the switch
 * between viewing and editing happens only when events such as ShopOpened or UgcSaved come back on
 * the bus. Dispose ends the event binding and the toggle.
 */
using Engine.UI;
using Vyx2.Creations;
using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.UI;
using static Vyx2.Social.ProfilePopupCustomizationEvent;

namespace Vyx2.Social;

/// <summary>The buttons with which the player edits and saves the stage in his own profile.</summary>
public sealed class ProfilePopupAvatarEditor : ZephraBehaviour, IDisposable
{
    private readonly ClickHandlers clicks = new();
    /// <summary>
    /// Set only between Setup and Dispose in the player's own profile, and null otherwise.
    /// </summary>
    private HandleCarriableInteractionToggle? handleCarriableInteractionToggle;

    public Button EditButton { get; set; } = null!;

    /// <summary>The stage itself, which can also be clicked to start editing.</summary>
    public Button EditButtonOnProfile { get; set; } = null!;

    public Button SaveButton { get; set; } = null!;

    public SceneObject CarriableInteractionContainer { get; set; } = null!;

    public Button BeginInteractButton { get; set; } = null!;

    public Button StopInteractButton { get; set; } = null!;

    public void Setup(ProfilePopup profilePopup)
    {
        var isMine = profilePopup.IsMyProfile();
        ShowEditing(false);
        // Init lifts this after the customization handler has loaded the stage.
        EnableEdit(false);
        clicks.Add(EditButton, OnClickedEdit, isMine);
        clicks.Add(EditButtonOnProfile, OnClickedEdit, isMine);
        clicks.Add(SaveButton, OnClickedSave);
        // The rest serves editing only, so another player's profile gets no event binding and no
        // toggle.
        if (!isMine)
            return;

        EventBus.Instance.BindToEvent<ProfilePopupCustomizationEvent>(HandleProfileCustomizationEvent);
        handleCarriableInteractionToggle = new HandleCarriableInteractionToggle();
        handleCarriableInteractionToggle.OnGraphicsLoaded(BeginInteractButton, StopInteractButton);
        handleCarriableInteractionToggle.SetCarriableAnimationType += OnSetCarriableAnimationType;
    }

    public void Init(ProfilePopup profilePopup) => EnableEdit(profilePopup.IsMyProfile());

    public void OnCarriableSelected(CarriableElementModel? carriable)
    {
        if (handleCarriableInteractionToggle is { } toggle)
        {
            // With no carriable selected, this passes a null key and falls back to Carry.
            toggle.EquipCarriable(carriable?.GraphicsKey, carriable?.AnimationType ?? CarriableAnimationType.Carry);
            return;
        }

        Report.Error("Trying to select carriable, on the carriable viewer for avatar editing/customizing, but this doesnt seem to be your profile");
    }

    public void Dispose()
    {
        clicks.Clear();
        handleCarriableInteractionToggle?.Dispose();
        handleCarriableInteractionToggle = null;
        EventBus.Instance.UnbindFromEvent<ProfilePopupCustomizationEvent>(HandleProfileCustomizationEvent);
    }

    /// <summary>
    /// The toggle has no reference to the stage, so its choice travels as an event, which the
    /// viewer applies to the held item.
    /// </summary>
    private static void OnSetCarriableAnimationType(CarriableAnimationType type) =>
        EventBus.Instance.Publish(new ProfilePopupCustomizationEvent(EventType.SetCarriableAnimationType) { CarriableAnimationType = type });

    private void OnClickedEdit()
    {
        // Blocks a second click while the shop loads. ShopFailed or UgcSaved enables editing
        // again.
        EnableEdit(false);
        // The last save left this button disabled, so each new round of editing has to enable it.
        SaveButton.IsInteractable = true;
        Publish(EventType.ClickedEdit);
        IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_explore_4b_EditPicture).Detach("A step of the intro was lost");
    }

    private void OnClickedSave()
    {
        // Prevents a second save while this one runs. SaveFailed, or closing the prompt with
        // unowned items left, enables the button again.
        SaveButton.IsInteractable = false;
        Publish(EventType.ClickedSave);
    }

    private void HandleProfileCustomizationEvent(ProfilePopupCustomizationEvent e)
    {
        switch (e.Type)
        {
            case EventType.ShopOpened:
                ShowEditing(true);
                break;
            // Either event ends the round of editing, and the edit buttons have been disabled
            // since the click that began it.
            case EventType.UgcSaved or EventType.ShopFailed:
                ShowEditing(false);
                EnableEdit(true);
                break;
            // Editing goes on after a save that did not complete, so only the save button is given
            // back.
            case EventType.BuyOrRemovePopupClosedWhileStillContainingUnownedItems or EventType.SaveFailed:
                SaveButton.IsInteractable = true;
                break;
        }
    }

    private void EnableEdit(bool isEnabled) => EditButton.IsInteractable = EditButtonOnProfile.IsInteractable = isEnabled;

    private void ShowEditing(bool isEditing)
    {
        // EditButtonOnProfile is not hidden here, as it is the stage itself; only EnableEdit keeps
        // it from reacting during editing.
        EditButton.SceneObject.SetActive(!isEditing);
        SaveButton.SceneObject.SetActive(isEditing);
        CarriableInteractionContainer.SetActive(isEditing);
    }
}
