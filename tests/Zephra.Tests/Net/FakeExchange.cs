/*
 * Plays one web request in memory. The constructor records what was asked, Send reports the
 * exchange through onSent, and the returned task ends with Answer or Dispose. Status 0 stands for
 * a lost connection.
 */
using System.Text;
using Zephra.Net;

namespace Zephra.Tests.Net;

internal sealed class FakeExchange(HttpRequestData data, Action<FakeExchange> onSent) : IEngineWebRequestWrapper
{
    private readonly TaskCompletionSource end = new();
    private Dictionary<string, string>? headers;
    private string body = "";

    public string Verb { get; } = data.Verb;

    public string Url { get; } = data.Url + (data.Verb is "GET" or "DELETE" ? data.CreateQueryParameterString() : "");

    public string Body { get; } = Encoding.UTF8.GetString(data.GetBodyBytes() ?? []);

    public Dictionary<string, string> RequestHeaders { get; } = new(data.Headers, data.Headers.Comparer);

    public bool IsAborted { get; private set; }

    public long ResponseCode { get; private set; }

    public bool IsHttpError => ResponseCode >= 400;

    public bool IsNetworkError => ResponseCode == 0;

    public string? Error => null;

    public Task Send()
    {
        // The callback may answer right here, in which case the returned task is already complete.
        onSent(this);
        return end.Task;
    }

    public void Answer(int status, string text = "", params (string Name, string Value)[] answerHeaders)
    {
        // The results are stored before SetResult, since waiting code may run inside that call and
        // read them. A second answer throws there.
        ResponseCode = status;
        body = text;
        headers = status == 0 ? null : answerHeaders.ToDictionary(header => header.Name, header => header.Value, StringComparer.OrdinalIgnoreCase);
        end.SetResult();
    }

    public IReadOnlyDictionary<string, string>? GetResponseHeaders() => headers;

    public string GetText() => body;

    public byte[] GetBytes() => Encoding.UTF8.GetBytes(body);

    public void Dispose()
    {
        // Must be read before the task is ended below, or an unanswered exchange would never count
        // as aborted.
        IsAborted = !end.Task.IsCompleted;
        end.TrySetResult();
    }
}
