namespace Zephra.Social;

/// <summary>The report certainly did not reach the service. After any other exception it may have been stored.</summary>
public sealed class ReportNotSentException(string message) : ServiceException(message);
