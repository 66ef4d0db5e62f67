namespace Zephra.Rewards;

/// <summary>Holds the place for a game that wants to know.</summary>
public class LoginCalendarBoughtDaysEventHandler : IEventHandler<LoginCalendarBoughtDaysEvent>
{
    public virtual void Execute(LoginCalendarBoughtDaysEvent e)
    {
    }
}
