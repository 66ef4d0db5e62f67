using Zephra.UI;

namespace Zephra.Account;

/// <summary>A year of birth that a player can choose.</summary>
public sealed class AgeModel : IUpdatableModel
{
    public event Action? ModelUpdated;

    public string Value { get; init; } = "";

    /// <summary>Whether <see cref="Value"/> is a localization key; otherwise it is a year.</summary>
    public bool IsLocalizationKey { get; init; }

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
