namespace Zephra.Net;

/// <summary>The service asks the client to pause.</summary>
public sealed class TooManyRequestsException(string error, string caller) : ServiceException($"{caller} failed with error message: {error}");
