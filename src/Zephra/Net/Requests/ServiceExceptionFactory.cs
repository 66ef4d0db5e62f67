namespace Zephra.Net;

public static class ServiceExceptionFactory
{
    /// <summary>The failure that a refusal stands for; the caller raises it.</summary>
    public static ServiceException FromHttpResponse(HttpResponseData response) => response.StatusCode switch
    {
        402 => new ServicePaymentRequiredException(response.ErrorMessage),
        403 => new ServiceForbiddenException(response.ErrorMessage),
        404 => new ServiceNotFoundException(response.ErrorMessage),
        410 => new ServiceGoneException(response.ErrorMessage),
        _ => new ServiceException(response.ErrorMessage),
    };
}
