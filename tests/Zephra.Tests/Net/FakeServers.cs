using Zephra.Net;

namespace Zephra.Tests.Net;

/// <summary>Takes the place of all servers. What has no answer yet stays under way until the test answers it.</summary>
internal sealed class FakeServers : IEngineWebRequestWrapperFactory
{
    private readonly Queue<(int Status, string Body, (string Name, string Value)[] Headers)> answers = [];

    public List<FakeExchange> Sent { get; } = [];

    public IEnumerable<string> Urls => Sent.Select(exchange => exchange.Url);

    public static FakeServers Install()
    {
        var servers = new FakeServers();
        HttpRequest.RequestFactory = servers;
        return servers;
    }

    /// <summary>Answers the next request that has no answer yet; status 0 is a lost connection.</summary>
    public FakeServers Answer(int status, string body = "", params (string Name, string Value)[] headers)
    {
        answers.Enqueue((status, body, headers));
        return this;
    }

    public IEngineWebRequestWrapper GetWrapper(HttpRequestData data) => new FakeExchange(data, exchange =>
    {
        Sent.Add(exchange);
        if (answers.TryDequeue(out var answer))
            exchange.Answer(answer.Status, answer.Body, answer.Headers);
    });
}
