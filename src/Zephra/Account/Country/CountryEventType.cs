namespace Zephra.Account;

public enum CountryEventType
{
    /// <summary>Requests a change of the player's country.</summary>
    UPDATE = 0,

    /// <summary>Reports that the player has clicked a country's flag.</summary>
    COUNTRY_SELECTED = 1,
}
