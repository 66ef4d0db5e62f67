/*
 * Tells listeners of ISelectionHandleSwitch.Switched which mode was switched.
 */
namespace Vyx2.Creations;

public enum SelectionHandleSwitchType
{
    MovingMode = 0,
}
