namespace Zephra.Account;

/// <param name="Login">Only after a success.</param>
/// <param name="ErrorMessage">The service's reason, as a word or as a JSON object.</param>
public sealed record UpdateLoginResponse(Login? Login, string? ErrorMessage = null);
