namespace Zephra.Net;

/// <summary>The player cannot pay for what was asked.</summary>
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
