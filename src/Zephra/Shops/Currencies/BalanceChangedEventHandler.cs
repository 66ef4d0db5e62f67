namespace Zephra.Shops;

/// <summary>Leaves it to a game who wants to know.</summary>
public class BalanceChangedEventHandler : IEventHandler<BalanceChangedEvent>
{
    public virtual void Execute(BalanceChangedEvent e)
    {
    }
}
