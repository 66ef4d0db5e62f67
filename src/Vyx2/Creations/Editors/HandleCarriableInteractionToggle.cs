/*
 * Keeps the item's name and animation type and shows at most one of two buttons from them: begin
 * during Carry, stop during Interact, and neither without a name. A click stores the other type,
 * updates the buttons and then raises SetCarriableAnimationType. EquipCarriable changes the same
 * state without raising the event. OnGraphicsLoaded must come first, because it supplies the
 * buttons.
 */
using Engine.UI;
using Vyx2.Rooms;
using Vyx2.Shops;
using Vyx2.UI;

namespace Vyx2.Creations;

/// <summary>Two buttons in the same place: one lets an avatar use the item in its hand, the other stops that.</summary>
public sealed class HandleCarriableInteractionToggle : IDisposable
{
    private Button beginInteractionButton = null!;
    private Button stopInteractionButton = null!;
    private string? currentCarriableName;
    private CarriableAnimationType currentCarriableAnimationType;

    public event Action<CarriableAnimationType>? SetCarriableAnimationType;

    public void OnGraphicsLoaded(Button beginInteractionButton, Button stopInteractionButton)
    {
        this.beginInteractionButton = beginInteractionButton.Setup(OnClickedBeginInteractionButton);
        this.stopInteractionButton = stopInteractionButton.Setup(OnClickedStopInteractionButton);
        // The empty name hides both buttons until an item is equipped.
        EquipCarriable("", CarriableAnimationType.Carry);
    }

    public void EquipCarriable(string? carriableName, CarriableAnimationType animationType)
    {
        (currentCarriableName, currentCarriableAnimationType) = (carriableName, animationType);
        UpdateToggleButtons();
    }

    public void UpdateToggleButtons()
    {
        ShowWhile(CarriableAnimationType.Carry, beginInteractionButton);
        ShowWhile(CarriableAnimationType.Interact, stopInteractionButton);
    }

    public void OnClickedBeginInteractionButton() => HandleButtonClick(CarriableAnimationType.Interact);

    public void OnClickedStopInteractionButton() => HandleButtonClick(CarriableAnimationType.Carry);

    /// <summary>
    /// The buttons are still null if this runs before OnGraphicsLoaded, hence the null checks.
    /// </summary>
    public void Dispose()
    {
        beginInteractionButton?.TearDown(OnClickedBeginInteractionButton);
        stopInteractionButton?.TearDown(OnClickedStopInteractionButton);
    }

    private void HandleButtonClick(CarriableAnimationType type)
    {
        // The state changes before the event, so listeners find the new buttons and may call
        // EquipCarriable themselves.
        EquipCarriable(currentCarriableName, type);
        SetCarriableAnimationType?.Invoke(type);
    }

    private void ShowWhile(CarriableAnimationType type, Button button)
    {
        var isShown = !string.IsNullOrEmpty(currentCarriableName) && currentCarriableAnimationType == type;
        button.SceneObject.SetActive(isShown);
        // Only the button on show gets a new icon. Inactive children are searched too, so an icon
        // that is switched off is found.
        if (!isShown || button.GetInChildren<VYX2GameContentSnapshotUI>(includeInactive: true) is not { } icon)
            return;

        icon.Generate();
        CarriableUIHelper.LoadCarriableIconForInteractionButton(currentCarriableName!, icon);
    }
}
