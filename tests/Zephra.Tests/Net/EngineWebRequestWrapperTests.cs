/*
 * Sends real requests through HttpRequest to an HttpListener on the loopback address and checks
 * what arrives and what comes back. Tell runs in the background and echoes method, address,
 * content type and body as one line, so a test can compare a whole request as text. Paths steer
 * the server: a number sets the status, and "bomb" returns a packed body that grows a lot.
 * Requests that are refused or find no server come back as answers with status 0.
 */
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Zephra.Net;

namespace Zephra.Tests.Net;

/// <summary>What really goes over the wire, seen by a small server.</summary>
public sealed class EngineWebRequestWrapperTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly HttpListener server = new();
    private readonly string address = $"http://127.0.0.1:{FreePort()}/";

    public EngineWebRequestWrapperTests()
    {
        server.Prefixes.Add(address);
        server.Start();
        Task.Run(Tell);
    }

    public void Dispose()
    {
        // Closing makes the pending GetContextAsync throw, which ends Tell. Its task is not
        // awaited, so the exception stays there.
        server.Close();
        runtime.Dispose();
    }

    /// <summary>
    /// GET and DELETE carry the parameters in the address and drop the body; an empty parameter is
    /// left out. POST with a blank body sends the parameters as a form, where the empty one is
    /// kept. Any other body replaces the parameters and counts as JSON unless a content type is
    /// given.
    /// </summary>
    [Theory]
    [InlineData("GET", "", "GET /a?&q=1 2 type= body=")]
    [InlineData("DELETE", "ignored", "DELETE /a?&q=1 2 type= body=")]
    [InlineData("POST", "  ", "POST /a type=application/x-www-form-urlencoded body=q=1+2&empty=")]
    [InlineData("POST", "{\"ä\":1}", "POST /a type=application/json body={\"ä\":1}")]
    [InlineData("PUT", "x", "PUT /a type=text/plain body=x", "text/plain")]
    [InlineData("PUT", "", "PUT /a type= body=")]
    public void Each_verb_carries_its_parameters_and_body(string verb, string body, string expected, string? contentType = null)
    {
        var data = new HttpRequestData { Url = address + "a", Verb = verb };
        data.AddParameter("q", "1 2");
        data.AddParameter("empty", "");
        data.SetBody(body);
        if (contentType is not null)
            data.AddHeader("Content-Type", contentType);

        var answer = Send(data);

        Assert.Equal((true, 200L, expected), (answer.Success, answer.StatusCode, ((HttpResponseDataText)answer).Text));
    }

    [Fact]
    public void Bytes_come_as_they_are_and_a_refusal_as_text()
    {
        var bytes = Assert.IsType<HttpResponseDataBytes>(Send(new HttpRequestData { Url = address, Type = HttpRequestData.RequestType.Bytes }));
        Assert.Equal("GET / type= body=", Encoding.UTF8.GetString(bytes.Bytes!));
        // The server sends the name as "X-Told"; it has to be found in lower case too.
        Assert.Equal("yes", bytes.Headers!["x-told"]);

        // Although bytes were asked for, the body of a refusal is given as text in ErrorMessage.
        var refusal = Send(new HttpRequestData { Url = address + "404", Type = HttpRequestData.RequestType.Bytes });
        Assert.Equal((false, 404L, "GET /404 type= body="), (refusal.Success, refusal.StatusCode, refusal.ErrorMessage));
    }

    /// <summary>
    /// The cases are plain HTTP to another host, a scheme that is not HTTP, an address without a
    /// host and a local port on which no server is expected. None throws: each gives status 0, no
    /// headers and a message.
    /// </summary>
    [Theory]
    [InlineData("http://example.com/")]
    [InlineData("file:///etc/hostname")]
    [InlineData("/graphql")]
    [InlineData("http://127.0.0.1:1/")]
    public void Nothing_travels_in_the_clear_beyond_this_machine_or_to_nowhere(string url)
    {
        var answer = Send(new HttpRequestData { Url = url });

        Assert.Equal((false, 0L, null), (answer.Success, answer.StatusCode, answer.Headers));
        Assert.NotEmpty(answer.ErrorMessage);
    }

    [Fact]
    public void Even_an_immediate_answer_lets_the_code_that_asks_go_on_first()
    {
        App.Loop.TakeThread();
        var answer = HttpRequest.Create(new HttpRequestData { Url = "/refused" }).SendAsync();

        // The address is refused without any network, yet the task must still be open on return,
        // so that the caller's next lines run before anything that waits for the answer.
        Assert.False(answer.IsCompleted);
        Finish(answer);
    }

    [Fact]
    public void A_backend_elsewhere_leads_to_no_program_on_this_machine()
    {
        Assert.True(Send(new HttpRequestData { Url = address }).Success);

        // The same local address was reachable a moment ago; only the change of the backend makes
        // it forbidden.
        BackendAddress.Value = "https://stranger.example";

        Assert.False(Send(new HttpRequestData { Url = address }).Success);
        Assert.False(BackendAddress.TryRead("https://localhost/", out _));
        Assert.True(BackendAddress.TryRead("https://elsewhere.example/", out _));
    }

    [Fact]
    public void Others_are_reached_by_the_proxy_which_the_main_thread_does_not_look_for()
    {
        Assert.False(Send(new HttpRequestData { Url = "https://example.com/" }).Success);

        // Asker is the thread that looked for the proxy. Such a search can take long, so it must
        // not run on the thread of the caller.
        Assert.NotNull(SystemProxy.Instance.Asker);
        Assert.NotSame(Thread.CurrentThread, SystemProxy.Instance.Asker);
    }

    [Fact]
    public void A_short_answer_that_unpacks_to_an_endless_one_is_given_up()
    {
        var answer = Send(new HttpRequestData { Url = address + "bomb", Type = HttpRequestData.RequestType.Bytes });

        // The server answers with 200, but a body given up while unpacking counts as no answer at
        // all, hence status 0.
        Assert.Equal((false, 0L), (answer.Success, answer.StatusCode));
    }

    /// <summary>
    /// The exception reaches the caller, whereas a refused address gives an answer without success.
    /// </summary>
    [Fact]
    public void An_unknown_verb_is_not_sent() =>
        Assert.Throws<NotImplementedException>(() => Send(new HttpRequestData { Url = address, Verb = "PATCH" }));

    private static HttpResponseData Send(HttpRequestData data) => Finish(HttpRequest.Create(data).SendAsync())!;

    private static int FreePort()
    {
        // Port 0 lets the system choose a free port. The probe is closed on return, so that the
        // listener can take the port.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    /// <summary>Answers each request with what it has seen; a path that is a number is the status.</summary>
    private async Task Tell()
    {
        while (server.IsListening)
        {
            var call = await server.GetContextAsync();
            using var body = new StreamReader(call.Request.InputStream, Encoding.UTF8);
            // Unescaping makes the expected texts readable: "%20" shows as a blank. A plus sign is
            // not changed by it, which is why the form body still reads "1+2".
            var seen = $"{call.Request.HttpMethod} {Uri.UnescapeDataString(call.Request.RawUrl!)} type={call.Request.ContentType} body={await body.ReadToEndAsync()}";
            // Cutting off the slash turns "/404" into 404; "/a" is no number and keeps the default
            // status 200.
            if (int.TryParse(call.Request.Url!.AbsolutePath[1..], out var status))
                call.Response.StatusCode = status;
            call.Response.AddHeader("X-Told", "yes");
            var isBomb = call.Request.Url.AbsolutePath == "/bomb";
            if (isBomb)
                call.Response.AddHeader("Content-Encoding", "gzip");
            call.Response.Close(isBomb ? PackZeros(megabytes: 100) : Encoding.UTF8.GetBytes(seen), willBlock: false);
        }
    }

    private static byte[] PackZeros(int megabytes)
    {
        using var packed = new MemoryStream();
        // The inner block must end before ToArray, because GZipStream writes its last data and the
        // trailer only when it is closed.
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest))
        {
            // Each round writes 1,048,576 zeros, so 100 rounds unpack to 104,857,600 bytes from a
            // far smaller body.
            for (var i = 0; i < megabytes; i++)
                gzip.Write(new byte[1 << 20]);
        }

        return packed.ToArray();
    }
}
