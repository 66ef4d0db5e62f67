namespace Vyx2.Shops;

/// <summary>Published when the player closes the popup that congratulates him on his membership.</summary>
public sealed class YouAreNowVipPopupClosedEvent : EventBase;
