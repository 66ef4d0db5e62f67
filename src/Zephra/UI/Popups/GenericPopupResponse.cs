/*
 * Tells a popup's callback which button ended it.
 */
namespace Zephra.UI;

public enum GenericPopupResponse
{
    Cancel = 0,
    Confirm = 1,
}
