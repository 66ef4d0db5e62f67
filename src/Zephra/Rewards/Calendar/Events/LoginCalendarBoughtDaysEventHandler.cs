namespace Zephra.Rewards;

/// <summary>Does nothing. A game can derive its own handler from this one.</summary>
public class LoginCalendarBoughtDaysEventHandler : IEventHandler<LoginCalendarBoughtDaysEvent>
{
    public virtual void Execute(LoginCalendarBoughtDaysEvent e)
    {
    }
}
