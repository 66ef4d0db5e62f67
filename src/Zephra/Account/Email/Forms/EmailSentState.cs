/*
 * Tells why a mail was sent, which selects the popup's content.
 */
namespace Zephra.Account;

public enum EmailSentState
{
    Registration = 0,
    Change = 1,
    Reset = 2,
}
