using System.Globalization;

namespace Zephra.Account;

/// <summary>What the player has chosen on his way through the registration. Only his logout clears it.</summary>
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

    public bool UserAcceptedTerms { get; set; }

    public string? ProfileName { get; set; }

    /// <summary>Null after a restart: the backend never tells it.</summary>
    public string? ParentEmail { get; set; }

    /// <summary>May have given the player the password that he chose, though no answer came.</summary>
    public UpdateLoginRequest? UnansweredUpdate { get; set; }

    public static void Reset() => Current.Value = new RegistrationState();
}
