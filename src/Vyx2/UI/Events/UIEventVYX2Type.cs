/*
 * Tells UIEventHandlerVyx2 what an event asks for; it acts on SHOW_CUSTOMIZED.
 */
namespace Vyx2.UI;

public enum UIEventVYX2Type
{
    SHOW_CUSTOMIZED = 0,
}
