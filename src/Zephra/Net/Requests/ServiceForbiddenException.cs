namespace Zephra.Net;

/// <summary>The player may not do what was asked.</summary>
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
