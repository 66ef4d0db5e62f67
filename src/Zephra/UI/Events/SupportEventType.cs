/*
 * Kinds of SupportEvent, by which SupportEventHandler.Execute picks the method to call.
 */
namespace Zephra.UI;

public enum SupportEventType
{
    Button_Clicked = 0,
    ItemList_Renderer_Clicked = 1,
    UI_Loaded = 2,
}
