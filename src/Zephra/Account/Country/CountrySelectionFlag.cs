using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>A separate view with a flag button, for screens that need a country before anybody has signed in.</summary>
public sealed class CountrySelectionFlag : View
{
    [Authored]
    private FlagButton FlagButton { get; set; } = null!;

    protected override void OnStarted()
    {
        var country = CurrentCountryModel.OrDefault;
        EventBus.Instance.Publish(new CountryEvent(CountryEventType.UPDATE, country));
        FlagButton.LoadFlagItem(country);
    }
}
