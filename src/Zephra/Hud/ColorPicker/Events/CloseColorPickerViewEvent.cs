/*
 * Asks for the open colour pickers to be closed; carries no data.
 */
namespace Zephra.Hud;

public sealed class CloseColorPickerViewEvent : EventBase;
