namespace Zephra.Net;

/// <summary>The requested object does not exist.</summary>
public sealed class ServiceNotFoundException : ServiceException
{
    public ServiceNotFoundException()
    {
    }

    public ServiceNotFoundException(string message)
        : base(message)
    {
    }

    public ServiceNotFoundException(string message, Exception inner)
        : base(message, inner)
    {
    }
}
