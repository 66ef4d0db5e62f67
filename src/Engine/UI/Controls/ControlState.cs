/*
 * Lists the states of which a control shows one; Normal is the default value.
 */
namespace Engine.UI;

public enum ControlState
{
    Normal,
    Highlighted,
    Pressed,
    Selected,
    Disabled,
}
