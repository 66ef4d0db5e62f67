using Zephra.UI;

namespace Zephra.Account;

/// <summary>A month of birth that a player can choose.</summary>
public sealed class MonthModel : IUpdatableModel
{
    public event Action? ModelUpdated;

    /// <summary>The month's number; 1 is January.</summary>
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
