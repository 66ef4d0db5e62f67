namespace Zephra.Net;

/// <summary>What was asked for is not there.</summary>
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
