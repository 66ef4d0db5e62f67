using System.Globalization;

namespace Zephra.Account;

/// <summary>The player's choices during his registration. They are kept until he signs out.</summary>
public sealed class RegistrationState
{
    private const int ListedYears = 18;

    private static readonly StaticState<RegistrationState> Current = new(() => new RegistrationState());

    public static RegistrationState Instance => Current.Value;

    public IReadOnlyList<AgeModel> AgeModels { get; } =
    [
        new() { Value = "ZEP_YOB_EARLIER", IsLocalizationKey = true },
        .. Enumerable.Range(App.Clock.UtcNow.ToLocalTime().Year - ListedYears, ListedYears)
            .Select(year => new AgeModel { Value = year.ToString(CultureInfo.InvariantCulture) }),
    ];

    public IReadOnlyList<MonthModel> MonthModels { get; } = [.. Enumerable.Range(1, 12).Select(month => new MonthModel { MonthInYear = month })];

    public AgeModel? CurrentSelectedAgeModel { get; set; }

    public MonthModel? CurrentSelectedMonthModel { get; set; }

    public DateTime? CurrentYearOfBirth { get; set; }

    public bool IsUnderage { get; set; }

    /// <summary>Whether a child has given the month of birth before, and the same year again.</summary>
    public bool KnowsMonth { get; set; }

    public bool UserAcceptedTerms { get; set; }

    public string? ProfileName { get; set; }

    /// <summary>The coins that the invitation to register has promised; null if there was no invitation.</summary>
    public int? PromisedCoins { get; set; }

    /// <summary>The address that the player has entered; after a restart, the backend knows it as long as it waits for the parents.</summary>
    public string? ParentEmail { get; set; }

    /// <summary>An update of the player's name and password that got no answer. The backend may have carried it out.</summary>
    public UpdateLoginRequest? UnansweredUpdate { get; set; }

    /// <summary>Marks the year that is known of the player. Whoever was born before the listed years has the first entry.</summary>
    public void MarkYear(int? known)
    {
        if (known is not { } year)
            return;

        CurrentSelectedAgeModel?.Selected = false;
        CurrentSelectedAgeModel = AgeModels.FirstOrDefault(model => model.Value == year.ToString(CultureInfo.InvariantCulture), AgeModels[0]);
        CurrentSelectedAgeModel.Selected = true;
    }

    public static void Reset() => Current.Value = new RegistrationState();
}
