/*
 * Wraps the outcome of a first registration as the request's answer.
 */
namespace Zephra.Account;

public sealed record RegisterEmailResponse(RegisterEmailResult Result);
