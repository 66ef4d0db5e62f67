namespace Vyx2.Shops;

public enum VIPGatingEventType
{
    BECOME_VIP_TO_ENTER_CHATROOM = 0,
    BECOME_VIP_TO_UNLOCK_VIP_HOME = 1,
    ARTBOOK_EFFECT_INTENSITY = 2,
    ARTBOOK_TEXT_EFFECT = 3,
    BECOME_VIP_TO_OPEN_DAILY_VIP_GIFTS = 4,
    VIP_BENEFITS_EVERYWHERE = 5,
    VIP_CAN_BUY_DIAMOND_TOPUP = 6,
    PUBLISH_LOOK_DAILY_LIMIT = 7,
    PUBLISH_ARTBOOK_DAILY_LIMIT = 8,
    PUBLISH_MOVIE_DAILY_LIMIT = 9,
    UPDATE_LOOK_DAILY_LIMIT = 10,
    UPDATE_ARTBOOK_DAILY_LIMIT = 11,
    UPDATE_MOVIE_DAILY_LIMIT = 12,
}

/// <summary>The player wants something that only VIPs have.</summary>
public sealed class VIPGatingEvent(VIPGatingEventType type) : EventBase
{
    public VIPGatingEventType Type { get; set; } = type;
}
