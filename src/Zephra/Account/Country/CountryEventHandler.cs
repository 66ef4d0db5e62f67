/*
 * Starts the switch of backend and language on UPDATE without waiting for it; a clicked flag is
 * ignored here.
 */
using Zephra.Assets;

namespace Zephra.Account;

public sealed class CountryEventHandler : IEventHandler<CountryEvent>
{
    public void Execute(CountryEvent e)
    {
        if (e.Type == CountryEventType.UPDATE)
            CurrentCountryModel.Show(e.Model).Detach("The player's country was not changed");
    }
}
