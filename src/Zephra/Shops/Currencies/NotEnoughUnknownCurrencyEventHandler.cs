namespace Zephra.Shops;

/// <summary>Does nothing; a game with further currencies can override it.</summary>
public class NotEnoughUnknownCurrencyEventHandler : IEventHandler<NotEnoughUnknownCurrencyEvent>
{
    public virtual void Execute(NotEnoughUnknownCurrencyEvent e)
    {
    }
}
