namespace Zephra.Shops;

/// <summary>Does nothing; a game can override it to offer the player more diamonds.</summary>
public class NotEnoughHardCurrencyEventHandler : IEventHandler<NotEnoughHardCurrencyEvent>
{
    public virtual void Execute(NotEnoughHardCurrencyEvent e)
    {
    }
}
