namespace Zephra.Account;

/// <param name="Login">The updated login; null after a failure.</param>
/// <param name="ErrorMessage">The service's reason for a failure: a single word or a JSON object.</param>
public sealed record UpdateLoginResponse(Login? Login, string? ErrorMessage = null);
