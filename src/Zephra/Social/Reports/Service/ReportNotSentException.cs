namespace Zephra.Social;

/// <summary>Nothing of the report can have been stored. Any other failure leaves that open.</summary>
public sealed class ReportNotSentException(string message) : ServiceException(message);
