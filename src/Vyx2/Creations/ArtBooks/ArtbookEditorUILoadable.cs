/*
 * Finds the controls of the editor's screen by id or name and turns their presses into events, so
 * that the owner of the screen decides what they do. OnAwake sets the resource to load,
 * SetupComponents looks up the parts and fills the containers, and OnDisposed releases the mute
 * toggle. The ids and the panel's creation are virtual, so a derived screen can bring its own
 * layout and keep this wiring.
 */
using Vyx2.Account;
using Vyx2.Assets;
using Vyx2.Hud;
using Vyx2.Shops;
using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>The screen around the page: its buttons, and the containers for what opens beside the page.</summary>
public class ArtbookEditorUILoadable : UILoadable
{
    private ButtonUI? saveButton;
    private MuteToggle? muteToggle;
    /// <summary>
    /// The last state asked for. It may be set before the button has been found:
    /// SetSaveButtonEnabled(true) then only stores true here, and SetupComponents applies it. Until
    /// a first call, the button is disabled.
    /// </summary>
    private bool canSave;

    public event Action? OnPublishPressed;

    public event Action? OnBackPressed;

    public event Action? OnMuteButtonPressed;

    public ContainerUI BuyOrRemoveContainer { get; private set; } = null!;

    public ContainerUI ColorPickerContainer { get; private set; } = null!;

    protected virtual string LoadableID => "artbook_editor_ui";

    protected virtual string SaveBtnID => "9f5ffcec-0e4e-4c44-b1cd-1657f80e7bfa";

    protected virtual string BackBtnID => "ad59fef6-4abc-4fe5-be51-d7401e770fcb";

    protected virtual string JokerPanelContainerID => "39e1ba32-ceab-45fb-b7a9-a221ba744fc2";

    protected virtual string BuyOrRemoveContainerID => "30041608-2aae-4442-a095-28cf47e108d4";

    protected virtual string ColorPickerContainerID => "40c0b636-1ddf-4e2b-bc4e-2428f7957045";

    /// <summary>Enables the save button, which also says whether there is anything to save.</summary>
    public void SetSaveButtonEnabled(bool enabled)
    {
        canSave = enabled;
        saveButton.OrNull()?.SetEnabled(enabled);
    }

    protected virtual InWorldJokerPanel CreateJokerPanel() => Managers.UIManager.Open<ArtbookJokerPanel>("Main UI");

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = LoadableID;
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // The event is read at the moment of the press, so handlers that subscribe after this
        // setup are called too.
        saveButton = this.OnClick(SaveBtnID, () => OnPublishPressed?.Invoke());
        this.OnClick(BackBtnID, () => OnBackPressed?.Invoke());
        SetSaveButtonEnabled(canSave);
        BuyOrRemoveContainer = Part<ContainerUI>(BuyOrRemoveContainerID);
        ColorPickerContainer = Part<ContainerUI>(ColorPickerContainerID);

        // Without its panel, a page can still be seen, saved and left.
        var panel = CreateJokerPanel();
        // A failed panel is reported as ready, so that the splash screen does not go on waiting
        // for it.
        panel.Failed += static _ => ArtbookShopController.Instance?.SplashScreenHider.OnJokerPanelReady();
        UIUtility.AddInPlaceholder(panel.GetRectTransform(), Part<ContainerUI>(JokerPanelContainerID).GetRectTransform());
        UIUtility.LoadLoadableTypeIntoContainer<CoinsAndDiamondsResourceBar>(GetComponentByName<ContainerUI>("Money")!, dontDestroy: false);
        SomebodyElseButton.PutInto(GetComponentByName<ContainerUI>("Next player")!.GetRectTransform());
        muteToggle = new MuteToggle(VYX2MixerGroupType.Names.UGC, GetComponentByName<ButtonUI>("Unmute Button")!, GetComponentByName<ButtonUI>("Mute Button")!);
        muteToggle.OnValueChanged += MuteValueChanged;
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        ArtbookUIEvent.Publish(ArtbookUIEvent.EventType.UILoaded);
    }

    protected override void OnDisposed()
    {
        // The toggle is still null if the screen is disposed before its components were set up.
        muteToggle?.OnValueChanged -= MuteValueChanged;
        muteToggle?.Dispose();
        base.OnDisposed();
    }

    /// <summary>
    /// Drops the new value, so listeners hear of muting and unmuting alike and cannot tell them
    /// apart.
    /// </summary>
    private void MuteValueChanged(bool isMuted) => OnMuteButtonPressed?.Invoke();
}
