/*
 * Shows the menu for the held item and turns its two buttons into PerformCarriableActionEvent
 * messages. The menu listens to the same event type that it publishes, so a click on the unequip
 * button comes back through OnCarriableAction, which hides the menu. Changing the held item is
 * left to CarriableController, whose state is read here but not written.
 */
using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>The menu with what the player can do with the item in his avatar's hand.</summary>
public sealed class CarriableActionMenuUI : UILoadable
{
    private const string Menu = "99103f70-20fd-4886-83d1-f8500d6ffe65";
    private const string Thing = "1650237d-e8d3-41e7-bfb6-fb5d214ea06f";
    private const string Shadow = "aeda455f-1d59-466e-aa0d-9aab8cf5d5b5";
    private const string InteractButton = "b3f175cf-a55d-467b-ae3f-64480d83b24e";
    private const string UnequipButton = "79c0a700-a9c2-4b42-9895-539d1aadbf35";

    private ContainerUI menu = null!;
    private VYX2GameContentSnapshotUI icon = null!;

    private static CarriableController Carriables => Controllers.Get<CarriableController>();

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "carriable_action_menu_ui";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        menu = Part<ContainerUI>(Menu);
        icon = Part<VYX2GameContentSnapshotUI>(Thing);
        Part<ButtonUI>(InteractButton).Clicked += Interact;
        Part<ButtonUI>(UnequipButton).Clicked += () => Publish(CarriableActionType.Unequip);
        menu.Visible = false;
        this.Listen<PerformCarriableActionEvent>(OnCarriableAction);
    }

    private static void Publish(CarriableActionType type) => EventBus.Instance.Publish(new PerformCarriableActionEvent(type));

    private void Interact()
    {
        Publish(CarriableActionType.Interact);
        // Interact does not hide the menu in OnCarriableAction, so it is done here. An item that
        // is not consumable keeps its menu and can be used again.
        if (Carriables.IsCurrentCarriableConsumable)
            menu.Visible = false;
    }

    private void OnCarriableAction(PerformCarriableActionEvent e)
    {
        if (e.CarriableActionType is CarriableActionType.Unequip or CarriableActionType.Hide)
            menu.Visible = false;
        if (e.CarriableActionType != CarriableActionType.Show)
            return;

        // Both flags must be true to suppress the menu: a consumable whose effect is running gets
        // none, while another item gets it even during an interaction.
        var isInUse = Carriables is { IsCurrentCarriableConsumable: true, IsInteractingWithCarriable: true };
        if (!isInUse && Carriables.CurrentCarriable is { } held)
            ShowMenu(held);
    }

    private void ShowMenu(ICarriable held)
    {
        menu.Visible = true;
        // An item without IContentWithColors passes null colours.
        CarriableUIHelper.LoadCarriableIconForInteractionButton(held.Asset ?? "", icon, Part<ImageUI>(Shadow), (held as IContentWithColors)?.Colors);
    }
}
