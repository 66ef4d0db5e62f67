namespace Zephra.Social;

public enum GiftsEventType
{
    OPEN_GIFT_CENTER = 0,
    OPEN_SEND_GIFT = 1,
    OPEN_SELECT_GIFT = 2,
    GIFT_SELECTED = 3,
    CLOSE_SELECT_GIFT = 4,
    OPEN_CONFIRMATION_POPUP = 5,
    SEND_GIFT_CONFIRMED = 6,
    SEND_GIFT_CANCELED = 7,
    SEND_GIFT = 8,
    GIFT_SENT = 9,
    GIFT_RECEIVED = 10,

    /// <summary>Published instead of <see cref="GIFT_SENT"/> if the player has reached his daily limit; he has already been told.</summary>
    GIFT_LIMIT_REACHED = 11,
}
