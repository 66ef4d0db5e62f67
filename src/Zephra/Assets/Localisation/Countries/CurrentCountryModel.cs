namespace Zephra.Assets;

/// <summary>The key under which the global values keep the player's <see cref="CountryModel"/>.</summary>
public sealed class CurrentCountryModel
{
    private CurrentCountryModel()
    {
    }

    /// <summary>Null before a country has been chosen or found.</summary>
    public static CountryModel? Value => Managers.GlobalValuesManager.Get<CurrentCountryModel, CountryModel>();

    public static CountryModel OrDefault => Value ?? CountryModel.GetDefaultCountryModel();
}
