/*
 * Tells under which kind of privacy law a policy falls; General also covers scheme texts that
 * LegalPolicyResponse does not recognise.
 */
namespace Zephra.Account;

public enum LegalScheme
{
    General = 0,
    Coppa = 1,
    GDPR = 2,
}
