namespace Zephra.Shops;

/// <summary>Leaves it to a game what it offers then.</summary>
public class NotEnoughHardCurrencyEventHandler : IEventHandler<NotEnoughHardCurrencyEvent>
{
    public virtual void Execute(NotEnoughHardCurrencyEvent e)
    {
    }
}
