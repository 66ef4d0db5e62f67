/*
 * Accepts the terms for the player; it has no data to send, so variables is empty text.
 */
namespace Zephra.Account;

public sealed class SetUserAcceptTermsEdgeRequest()
    : SetPrivacyDataEdgeRequestBase("PrivacyAcceptTermsAndConditions", "acceptTermsAndConditions", variables: "");
