/*
 * Wraps the outcome of an address change as the request's answer.
 */
namespace Zephra.Account;

public sealed record ChangeEmailResponse(ChangeEmailResult Result);
