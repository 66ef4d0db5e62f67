/*
 * Tells InputEventHandler what an InputEvent asks for; QUIT opens its popup.
 */
namespace Zephra.UI;

public enum InputEventType
{
    QUIT = 0,
}
