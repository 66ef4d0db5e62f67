using Zephra.UI;

namespace Zephra.Account;

/// <summary>One of the years in which a player can have been born.</summary>
public sealed class AgeModel : IUpdatableModel
{
    public event Action? ModelUpdated;

    public string Value { get; init; } = "";

    /// <summary>Whether <see cref="Value"/> is the key of a text.</summary>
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
