namespace Zephra.Account;

/// <summary>The next registration step that the backend requires from a player.</summary>
public enum LegalProcessState
{
    Undefined = 0,
    RequiresYearOfBirth = 1,
    RequiresMonthOfBirth = 2,
    RequiresParentalEmail = 3,
    RequiresTermsAndConditionsAccepted = 4,
    RequiresTermsAndConditionsAcceptedByParent = 5,
    RequiresTermsAndConditionsAcceptedNowOfAge = 6,
    Completed = 7,
}
