namespace Zephra.Shops;

/// <summary>Leaves it to a game what it offers then.</summary>
public class NotEnoughSoftCurrencyEventHandler : IEventHandler<NotEnoughSoftCurrencyEvent>
{
    public virtual void Execute(NotEnoughSoftCurrencyEvent e)
    {
    }
}
