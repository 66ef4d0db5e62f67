using Zephra.UI;

namespace Zephra.Account;

/// <summary>Lets the player choose a country by its flag.</summary>
public sealed class CountrySelectionController : UILoadable
{
    /// <summary>Opens the screen, unless it is open.</summary>
    public static CountrySelectionController Open()
    {
        var screens = Managers.UIManager;
        return screens.GetFirstInstanceOf<CountrySelectionController>() ?? screens.Open<CountrySelectionController>(nameof(UIConfig.FixedLayers.Front));
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "country_selection_ui";
    }
}
