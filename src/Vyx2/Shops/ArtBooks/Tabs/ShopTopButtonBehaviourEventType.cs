/*
 * Commands to the row of tabs: two set its visibility, two its highlight.
 */
namespace Vyx2.Shops;

public enum ShopTopButtonBehaviourEventType
{
    Visible = 0,
    Hidden = 1,
    HighlightDefault = 2,
    HighlightFriend = 3,
}
