using Zephra.UI;

namespace Zephra.Account;

/// <summary>One of the months in which a player can have been born.</summary>
public sealed class MonthModel : IUpdatableModel
{
    public event Action? ModelUpdated;

    /// <summary>January is 1.</summary>
    public int MonthInYear { get; init; }

    public string Value => DateFormat.LocalizeMonthOfYear(MonthInYear);

    public bool Selected
    {
        get;
        set
        {
            field = value;
            ModelUpdated?.Invoke();
        }
    }
}
