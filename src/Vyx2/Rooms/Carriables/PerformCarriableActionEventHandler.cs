/*
 * Translates requested actions into calls of CarriableController. Actions without a case, such as
 * Show and Hide, have no effect here; the menu reacts to those two itself.
 */
namespace Vyx2.Rooms;

public sealed class PerformCarriableActionEventHandler : IEventHandler<PerformCarriableActionEvent>
{
    public void Execute(PerformCarriableActionEvent e)
    {
        var carriables = Controllers.Get<CarriableController>();
        switch (e.CarriableActionType)
        {
            // An Equip without a payload matches no case and is dropped. The other actions work on
            // the item already held and ignore the payload.
            case CarriableActionType.Equip when e.Payload is { } payload:
                carriables.EquipCarriableOnCurrentAvatarWithAnimationType(payload.Carriable, payload.CarriableAnimationType, payload.IsConsumable);
                break;
            case CarriableActionType.Unequip:
                carriables.UnequipItemOnCurrentAvatar();
                break;
            case CarriableActionType.Interact:
                carriables.InteractWithCurrentItem();
                break;
            case CarriableActionType.Cancel:
                carriables.CancelInteractionWithCurrentItem();
                break;
        }
    }
}
