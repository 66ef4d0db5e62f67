namespace Zephra.Shops;

/// <summary>Does nothing; a game can override it to react to changed balances.</summary>
public class BalanceChangedEventHandler : IEventHandler<BalanceChangedEvent>
{
    public virtual void Execute(BalanceChangedEvent e)
    {
    }
}
