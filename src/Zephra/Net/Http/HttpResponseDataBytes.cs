/*
 * Carries an answer's body as bytes; HttpRequest leaves them null after failures.
 */
namespace Zephra.Net;

public sealed class HttpResponseDataBytes : HttpResponseData
{
    public byte[]? Bytes { get; set; }
}
