using Vyx2.Quests;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Lets quests hear of the player's money.</summary>
public sealed class BalanceChangedEventHandlerOverride : BalanceChangedEventHandler
{
    public override void Execute(BalanceChangedEvent e) => FlowEvents.Raise(VYXEvents.BalanceChanged);
}
