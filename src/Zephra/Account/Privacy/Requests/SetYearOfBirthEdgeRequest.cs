/*
 * Sends the year of birth as variable yob; the answer is read at data.privacy.saveYearOfBirth.
 */
namespace Zephra.Account;

public sealed class SetYearOfBirthEdgeRequest(int year)
    : SetPrivacyDataEdgeRequestBase("PrivacyUpdateYearOfBirth", "saveYearOfBirth", new { yob = year });
