namespace Zephra.Net;

/// <summary>What was asked belongs to a day that is over. Nothing was done or paid, and the answer has brought the new day.</summary>
public sealed class ServiceGoneException : ServiceException
{
    public ServiceGoneException()
    {
    }

    public ServiceGoneException(string message)
        : base(message)
    {
    }

    public ServiceGoneException(string message, Exception inner)
        : base(message, inner)
    {
    }
}
