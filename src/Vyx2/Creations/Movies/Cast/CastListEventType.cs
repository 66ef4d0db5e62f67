/*
 * Tells listeners which part of the cast list was clicked.
 */
namespace Vyx2.Creations;

public enum CastListEventType
{
    ClickedCastSlotNameButton = 0,
}
