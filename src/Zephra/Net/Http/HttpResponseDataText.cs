/*
 * Carries an answer's body as text; HttpRequest leaves it null after failures.
 */
namespace Zephra.Net;

public sealed class HttpResponseDataText : HttpResponseData
{
    public string? Text { get; set; }
}
