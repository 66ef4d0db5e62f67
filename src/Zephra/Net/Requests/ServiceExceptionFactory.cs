namespace Zephra.Net;

public static class ServiceExceptionFactory
{
    /// <summary>Creates the exception that fits the answer's status code; the caller throws it.</summary>
    public static ServiceException FromHttpResponse(HttpResponseData response) => response.StatusCode switch
    {
        402 => new ServicePaymentRequiredException(response.ErrorMessage),
        403 => new ServiceForbiddenException(response.ErrorMessage),
        404 => new ServiceNotFoundException(response.ErrorMessage),
        410 => new ServiceGoneException(response.ErrorMessage),
        _ when response.IsNoAnswer => new ServiceUnreachableException(response.ErrorMessage),
        _ => new ServiceException(response.ErrorMessage),
    };
}
