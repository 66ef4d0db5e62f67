using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>A button on a login screen that shows a country's flag and lets the player choose another country.</summary>
internal sealed class LoginScreenFlag
{
    private readonly ButtonUI? button;

    public LoginScreenFlag(UILoadable screen, string buttonId, CountryModel country)
    {
        button = screen.OnClick(buttonId, static () => CountrySelectionController.Open());
        Country = country;
        screen.Listen<CountryEvent>(e =>
        {
            if (e.Type == CountryEventType.COUNTRY_SELECTED)
                Country = e.Model;
        });
    }

    public CountryModel Country
    {
        get;
        private set
        {
            field = value;
            button.OrNull()?.Icon.Image.Load(value.Graphics);
        }
    }
}
