namespace Zephra.Shops;

/// <summary>Does nothing; a game can override it to offer the player more coins.</summary>
public class NotEnoughSoftCurrencyEventHandler : IEventHandler<NotEnoughSoftCurrencyEvent>
{
    public virtual void Execute(NotEnoughSoftCurrencyEvent e)
    {
    }
}
