/*
 * Edits a copy of a role's name and colour. Open passes the role as parameters, SetupComponents
 * reads them into the original and the current values, and the input handlers change only the
 * current ones. Confirming compares the two, raises OnRoleChangesAccepted if they differ, and
 * closes the popup. The check of the name can be answered after that; TakeNameBack then raises the
 * event again with the former name. Listeners must therefore accept a second report, even after
 * EditRolePopupClosed.
 */
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Lets the player name a role and choose its colour. The popup only reports the choice and changes nothing itself.</summary>
public sealed partial class EditRolePopup : UILoadable
{
    private const string ParamProfile = "profile";
    private const string ParamActorProperty = "actorProperties";
    private const string ParamActorElementId = "actorElementId";

    private IReadOnlyList<ToggleUI> colorButtons = [];
    private ToggleGroupSingleSelectable? toggleGroup;
    private InputFieldUI? inputName;
    private string currentName = "";
    private string originalName = "";
    private Color selectedColor;
    private Color originalColor;
    private int actorElementId;

    public event Action<RoleChangeEventData>? OnRoleChangesAccepted;

    public event Action? EditRolePopupClosed;

    public static EditRolePopup Open(Profile profile, AvatarMovieProperty avatarMovieProperty, int avatarElementId) => Managers.UIManager.Open<EditRolePopup>(
        nameof(UIConfig.FixedLayers.Back),
        parameters: new() { [ParamProfile] = profile, [ParamActorProperty] = avatarMovieProperty, [ParamActorElementId] = avatarElementId });

    public override void Close()
    {
        // This is read before base.Close, after which the popup may count as gone. Closing a popup
        // that is gone already raises no event.
        var wasOpen = this.IsAlive() && !SceneObject.IsDestroyed;
        base.Close();
        if (wasOpen)
            EditRolePopupClosed?.Invoke();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "edit_role_popup";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        var (profile, role) = ((Profile)Parameters![ParamProfile]!, (AvatarMovieProperty)Parameters[ParamActorProperty]!);
        actorElementId = (int)Parameters[ParamActorElementId]!;
        // Original and current values start out equal, so confirming without a change reports
        // nothing.
        originalColor = selectedColor = role.Color;
        originalName = currentName = role.AvatarActorName ?? "";
        GetComponentByName<AvatarSnapshotUI>("Avatar Snapshot")!.Show(profile);
        GetComponentByName<TextUI>("Text Avatar Name")!.SetValueOverride(profile.Name);

        inputName = GetComponentByName<InputFieldUI>("Input Name")!;
        inputName.SetText(originalName);
        inputName.InputField.Selected.Add(NameInputSelected);
        inputName.InputField.Deselected.Add(NameInputDeselected);
        inputName.InputField.SetFocus(replacesText: true);
        ShowColor();
        SetupColorButtons(role.Color);
        GetComponentByName<ButtonUI>("Button Confirm")!.Clicked += ButtonConfirm_OnClicked;
    }

    protected override void OnDisposed()
    {
        // The list is empty until the buttons are set up, and a button may have been destroyed
        // before the popup, so both cases are passed over.
        foreach (var button in colorButtons)
            button.OrNull()?.Toggle.Changed.Remove(ColorButtonSelectionChanged);
        base.OnDisposed();
    }

    /// <summary>Returns the colour by the button's index, because the button itself has no colour until its picture has loaded.</summary>
    private static Color ColorOf(int button) => Colors[button % Colors.Count];

    private void SetupColorButtons(Color color)
    {
        var container = GetComponentByName<ContainerUI>("Container For Buttons")!;
        toggleGroup = container.SceneObject.AddComponent<ToggleGroupSingleSelectable>();
        colorButtons = container.SceneObject.GetAllInChildren<ToggleUI>();
        foreach (var (index, button) in colorButtons.Index())
        {
            // Indexes wrap round: with ten colours, button 12 gets colour 2. If several buttons
            // have the role's colour, the last of them is switched on below, and if none has it,
            // the first button.
            button.Background.Image.Color = ColorOf(index);
            button.Toggle.Group = toggleGroup;
            button.Toggle.Changed.Add(ColorButtonSelectionChanged);
        }

        (colorButtons.Where((_, index) => ColorOf(index) == color).LastOrDefault() ?? colorButtons[0]).Toggle.IsOn = true;
    }

    private void ColorButtonSelectionChanged(bool selected)
    {
        // A change of colour can also report the toggle that goes off; only the one that goes on
        // counts.
        if (!selected || toggleGroup!.GetSelectedToggle() is not { } toggle)
            return;

        selectedColor = ColorOf(colorButtons.Index().First(button => button.Item.Toggle == toggle).Index);
        ShowColor();
    }

    private void ShowColor() => inputName!.Background.Image.Color = selectedColor;

    /// <summary>
    /// Remembers the text from before the edit, so that leaving the field unchanged does not start
    /// a check of the name.
    /// </summary>
    private void NameInputSelected(string text) => currentName = text;

    private void NameInputDeselected(string text)
    {
        // Spaces at the ends don't count as a change: "Kim " after "Kim" is trimmed to "Kim" and
        // ends here.
        var name = text.Trim();
        if (name == currentName)
            return;

        // The warning takes the focus from the field, which calls this method once more.
        currentName = name;
        // The check is not cancelled with the popup, which is why TakeNameBack must also work
        // after closing.
        PasswordWarning.ShowIfNeeded(name, TakeNameBack, CancellationToken.None);
    }

    /// <summary>Returns to the name from before. The other one may have been reported already, because the popup does not wait for the answer.</summary>
    private void TakeNameBack()
    {
        if (this.IsAlive())
            inputName!.SetText(currentName = originalName);
        else
            OnRoleChangesAccepted?.Invoke(new RoleChangeEventData(originalColor, actorElementId, originalName));
    }

    /// <summary>Reports the changes and closes the popup. The name is read here, because Enter confirms while the field is still selected.</summary>
    private void ButtonConfirm_OnClicked()
    {
        NameInputDeselected(inputName!.GetEnteredText());
        // A blank name falls back to the original one, so a role can't lose its name here.
        var name = string.IsNullOrWhiteSpace(currentName) ? originalName : currentName;
        if (name != originalName || selectedColor != originalColor)
        {
            OnRoleChangesAccepted?.Invoke(new RoleChangeEventData(selectedColor, actorElementId, name));
            // TakeNameBack may still report originalColor after closing. Without this line, taking
            // back the name would also undo the colour that was just accepted.
            originalColor = selectedColor;
        }

        Close();
    }
}
