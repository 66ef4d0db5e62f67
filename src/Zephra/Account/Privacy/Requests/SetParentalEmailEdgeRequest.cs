/*
 * Sends the parent's address as variable parentEmail; the answer is read at
 * data.privacy.submitParentEmail.
 */
namespace Zephra.Account;

public sealed class SetParentalEmailEdgeRequest(string parentEmail)
    : SetPrivacyDataEdgeRequestBase("PrivacySubmitParentEmail", "submitParentEmail", new { parentEmail });
