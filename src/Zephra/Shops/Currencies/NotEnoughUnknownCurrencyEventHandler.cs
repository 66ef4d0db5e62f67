namespace Zephra.Shops;

/// <summary>Leaves it to a game which other currencies it has.</summary>
public class NotEnoughUnknownCurrencyEventHandler : IEventHandler<NotEnoughUnknownCurrencyEvent>
{
    public virtual void Execute(NotEnoughUnknownCurrencyEvent e)
    {
    }
}
