namespace Zephra.Net;

/// <summary>No answer arrived, most likely because there is no connection.</summary>
public sealed class ServiceUnreachableException(string message) : ServiceException(message);
