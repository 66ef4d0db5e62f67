/*
 * Shows the known countries as flags and turns a click on one into a change of country. A flag
 * publishes COUNTRY_SELECTED; this screen hears it, closes and publishes UPDATE, which starts the
 * switch of backend and language.
 */
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Lets the player choose a country by its flag.</summary>
public sealed class CountrySelectionController : UILoadable
{
    private const string Flags = "18dd1262-5724-44af-bd35-9369dfb3d37b";
    private const string CloseButton = "ee04ff8a-70fc-45f1-9a1a-d3de101446f1";

    /// <summary>Opens the screen, or returns it if it is open already.</summary>
    public static CountrySelectionController Open()
    {
        var screens = Managers.UIManager;
        return screens.GetFirstInstanceOf<CountrySelectionController>() ??
            screens.Open<CountrySelectionController>(nameof(UIConfig.FixedLayers.Front), dontDestroy: true);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Id = ResourceId = "country_selection_ui";
        this.Listen<CountryEvent>(OnCountrySelected);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        this.OnClick(CloseButton, Close);
        GetComponentById<ItemListUI>(Flags)?.GetItemList()?.SetItemModels(CountryModel.Countries, rebuild: true).Detach("The flags could not be shown");
    }

    private void OnCountrySelected(CountryEvent e)
    {
        // The UPDATE published below has the same event class, and must not be taken for another
        // choice.
        if (e.Type != CountryEventType.COUNTRY_SELECTED)
            return;

        Close();
        EventBus.Instance.Publish(new CountryEvent(CountryEventType.UPDATE, e.Model));
        // The handler of UPDATE sets this value only after awaiting the switch of the backend; set
        // here, the choice can be read without waiting for that.
        Managers.GlobalValuesManager.Set<CurrentCountryModel>(e.Model);
    }
}
