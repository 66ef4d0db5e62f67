namespace Zephra.Net;

/// <summary>The player does not have enough money for the request.</summary>
public sealed class ServicePaymentRequiredException : ServiceException
{
    public ServicePaymentRequiredException()
    {
    }

    public ServicePaymentRequiredException(string message)
        : base(message)
    {
    }

    public ServicePaymentRequiredException(string message, Exception inner)
        : base(message, inner)
    {
    }
}
