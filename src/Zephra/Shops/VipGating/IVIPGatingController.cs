namespace Zephra.Shops;

/// <summary>Knows what only VIPs can do. Features ask it, and not for the player's membership.</summary>
public interface IVIPGatingController
{
    bool ConditionsMet(VIPGatingEventType feature);

    /// <summary>Offers VIP to the player, and tells him what he would get.</summary>
    void NotifyConditionsNotMet(VIPGatingEventType feature);

    /// <summary>Puts a crown on the button for as long as the player is no VIP.</summary>
    /// <returns>What a click has to do: the action, or nothing but the offer.</returns>
    Action Guard(Transform button, VIPGatingEventType feature, Action action);
}
