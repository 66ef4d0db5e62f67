/*
 * Names the requests that PerformCarriableActionEvent carries to its handler and the menu.
 */
namespace Vyx2.Rooms;

public enum CarriableActionType
{
    Equip = 0,
    Unequip = 1,
    Interact = 2,
    Drop = 3,
    Give = 4,
    Show = 5,
    Hide = 6,
    Cancel = 7,
}
