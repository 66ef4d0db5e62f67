namespace Vyx2.Shops;

/// <summary>The player has read that he is a member now.</summary>
public sealed class YouAreNowVipPopupClosedEvent : EventBase;
