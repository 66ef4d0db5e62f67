namespace Zephra.Net;

/// <summary>Creates the exchange for a request, ready to be sent.</summary>
public interface IEngineWebRequestWrapperFactory
{
    IEngineWebRequestWrapper GetWrapper(HttpRequestData data);
}
