using Vyx2.Quests;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Notifies quests when the player's balance changes.</summary>
public sealed class BalanceChangedEventHandlerOverride : BalanceChangedEventHandler
{
    public override void Execute(BalanceChangedEvent e) => FlowEvents.Raise(VYXEvents.BalanceChanged);
}
