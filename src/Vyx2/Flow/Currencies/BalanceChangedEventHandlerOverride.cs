using Vyx2.Quests;
using Zephra.Flow;

namespace Vyx2.Flow;

/// <summary>Lets quests hear of the player's money.</summary>
public sealed class BalanceChangedEventHandlerOverride : BalanceChangedEventHandler
{
    public override void Execute(BalanceChangedEvent e) => FlowEvents.Raise(VYXEvents.BalanceChanged);
}
