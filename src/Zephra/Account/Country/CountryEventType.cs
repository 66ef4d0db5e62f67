namespace Zephra.Account;

public enum CountryEventType
{
    /// <summary>The player's country is to become another one.</summary>
    UPDATE = 0,

    /// <summary>The player has chosen a flag.</summary>
    COUNTRY_SELECTED = 1,
}
