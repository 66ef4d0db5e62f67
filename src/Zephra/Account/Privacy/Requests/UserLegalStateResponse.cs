/*
 * Carries the legal state as the backend sends it and turns it into the UserLegalState that the
 * program works with. Texts become enum values, and dates, year and address are passed on
 * unchanged. The alias Step is needed because inside the record LegalProcessState means the text
 * property, not the enum.
 */
using Step = Zephra.Account.LegalProcessState;

namespace Zephra.Account;

public sealed record UserLegalStateResponse(string? LoginId, bool IsOverage, string? LegalProcessState, LegalPolicyResponse? LegalPolicy)
{
    public int? YearOfBirth { get; init; }

    public string? ParentsAddress { get; init; }

    public DateTime? ParentsAskedUntil { get; init; }

    public DateTime? ParentsRefusedUntil { get; init; }

    /// <summary>
    /// The backend tells whether the player is old enough, the program asks whether he is too
    /// young, hence the negation. Without a policy the default applies: MinAge 0 and scheme
    /// General.
    /// </summary>
    public UserLegalState ReadLegalState() => new()
    {
        IsUnderage = !IsOverage,
        State = ReadProcessState(LegalProcessState),
        Policy = LegalPolicy?.ReadPolicy() ?? new LegalPolicy(),
        YearOfBirth = YearOfBirth,
        ParentsAddress = ParentsAddress,
        ParentsAskedUntil = ParentsAskedUntil,
        ParentsRefusedUntil = ParentsRefusedUntil,
    };

    /// <summary>
    /// An unknown or missing step becomes Undefined, which UserLegalState.Standing treats as
    /// Unfinished and not as Allowed.
    /// </summary>
    private static Step ReadProcessState(string? text) => text switch
    {
        "REQUIRES_YEAR_OF_BIRTH" => Step.RequiresYearOfBirth,
        "REQUIRES_MONTH_OF_BIRTH" => Step.RequiresMonthOfBirth,
        "REQUIRES_PARENTAL_EMAIL" => Step.RequiresParentalEmail,
        "REQUIRES_TERMS_AND_CONDITIONS_ACCEPTED" => Step.RequiresTermsAndConditionsAccepted,
        "REQUIRES_TERMS_AND_CONDITIONS_ACCEPTED_BY_PARENT" => Step.RequiresTermsAndConditionsAcceptedByParent,
        "REQUIRES_TERMS_AND_CONDITIONS_ACCEPTED_NOW_OF_AGE" => Step.RequiresTermsAndConditionsAcceptedNowOfAge,
        "COMPLETED" => Step.Completed,
        _ => Step.Undefined,
    };
}
