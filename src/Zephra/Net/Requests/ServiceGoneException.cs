namespace Zephra.Net;

/// <summary>The request refers to a day that is over. Nothing was changed or paid; the answer holds the new day's data.</summary>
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
