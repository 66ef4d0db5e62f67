/*
 * Sends the month of birth as variable mob; the answer is read at data.privacy.saveMonthOfBirth.
 */
namespace Zephra.Account;

public sealed class SetMonthOfBirthEdgeRequest(int month)
    : SetPrivacyDataEdgeRequestBase("PrivacyUpdateMonthOfBirth", "saveMonthOfBirth", new { mob = month });
