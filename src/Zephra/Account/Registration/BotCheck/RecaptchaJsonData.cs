/*
 * The answer to a token request; RecaptchaManager finds the waiting callback by the action name
 * and drops an answer without one.
 */
namespace Zephra.Account;

public sealed record RecaptchaJsonData(string? ActionName, string? Token);
