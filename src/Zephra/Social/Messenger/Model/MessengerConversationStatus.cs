/*
 * States of a conversation; LoadFromJson reads them by number, so the values must stay.
 */
namespace Zephra.Social;

public enum MessengerConversationStatus
{
    Hidden = 0,
    Active = 1,
    Left = 2,
    Inactive = 3,
}
