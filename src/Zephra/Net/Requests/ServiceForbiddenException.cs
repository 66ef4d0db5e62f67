namespace Zephra.Net;

/// <summary>The player is not allowed to do what he requested.</summary>
public sealed class ServiceForbiddenException : ServiceException
{
    public ServiceForbiddenException()
    {
    }

    public ServiceForbiddenException(string message)
        : base(message)
    {
    }

    public ServiceForbiddenException(string message, Exception inner)
        : base(message, inner)
    {
    }
}
