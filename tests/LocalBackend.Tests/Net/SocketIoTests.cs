/*
 * Checks the Socket.IO server from outside, once with the real client library and otherwise by
 * sending raw frames over a WebSocket and comparing the frames that come back. The WebSocket tests
 * start an EchoServer, connect and read the opening frames first, since replies are matched
 * strictly in the order they arrive. The server's Opened and Closed collections tell when a
 * connection has been let in or has ended. Tests about heartbeats put a FakeTimeProvider in place
 * of the clock, so that minutes pass at once, and the last test asks over plain HTTP.
 */
using System.Net;
using System.Net.WebSockets;
using LocalBackend.Net;
using Microsoft.Extensions.Time.Testing;
using Newtonsoft.Json.Linq;
using SocketIOClient;
using SocketIOClient.Common;

namespace LocalBackend.Tests.Net;

public sealed class SocketIoTests
{
    /// <summary>
    /// Counts in real time, not on the fake clock, and only bounds waits that would hang if the
    /// expected event never came.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    [Theory]
    [InlineData(EngineIO.V3)]
    [InlineData(EngineIO.V4)]
    public async Task A_client_of_either_generation_connects_talks_and_leaves(EngineIO generation)
    {
        await using var server = await EchoServer.StartAsync();
        using var client = new SocketIO(new Uri(server.Address), new SocketIOOptions
        {
            EIO = generation,
            Transport = TransportProtocol.WebSocket,
            AutoUpgrade = false,
            Reconnection = false,
            Query = new() { ["room"] = "plaza" },
            Auth = new { jwt = "token" },
        });
        var echo = new TaskCompletionSource<string>();
        client.On("echo", message =>
        {
            // SetResult throws when called twice, so the test expects a single echo.
            echo.SetResult(message.RawText);
            return Task.CompletedTask;
        });

        await client.ConnectAsync().WaitAsync(Patience);
        // Take blocks until the server has let the client in, which may be a moment after the
        // client's own call returns.
        var socket = server.Opened.Take();
        Assert.Equal("plaza", socket.Request.Query["room"]);
        // Only protocol 4 carries a payload in its connect packet, so Auth has to be null for
        // version 3, while the query reaches the server in both.
        Assert.Equal(generation == EngineIO.V4 ? "token" : null, (string?)socket.Auth?["jwt"]);

        var acknowledged = new TaskCompletionSource<string>();
        await client.EmitAsync("greet", [new { text = "Grüße 🎈" }], answer =>
        {
            acknowledged.SetResult(answer.GetValue<string>(0)!);
            return Task.CompletedTask;
        });
        Assert.Equal("got greet", await acknowledged.Task.WaitAsync(Patience));
        // RawText is the whole event array, with the name at index 0 and the first argument at 1.
        // The umlaut and the emoji show that UTF-8 survives the way there and back.
        Assert.Equal("Grüße 🎈", (string?)JArray.Parse(await echo.Task.WaitAsync(Patience))[1]["text"]);

        await client.DisconnectAsync();
        Assert.Same(socket, server.Closed.Take());
    }

    [Fact]
    public async Task The_older_generation_is_in_at_once_and_keeps_the_heartbeat_itself()
    {
        var time = new FakeTimeProvider();
        await using var server = await EchoServer.StartAsync(new SocketIoOptions { Time = time });
        using var client = await server.ConnectAsync(protocol: 3);

        Assert.StartsWith("0{", await client.ReceiveAsync());
        // Message (4) and connect (0): in protocol 3 the server lets the client into the default
        // namespace without being asked.
        Assert.Equal("40", await client.ReceiveAsync());
        // A ping with a payload is answered by a pong with the same payload. The second frame asks
        // for a namespace that does not exist, and version 3 gets the error as a bare string where
        // version 4 gets an object.
        await client.SendAsync("2probe", "40/admin?token=x,");
        Assert.Equal("3probe", await client.ReceiveAsync());
        Assert.Equal("44/admin,\"Invalid namespace\"", await client.ReceiveAsync());

        // In protocol 3 the client has to send the pings, so a minute of silence must end the
        // connection.
        time.Advance(TimeSpan.FromMinutes(1));
        Assert.True(server.Closed.TryTake(out _, Patience));
    }

    [Fact]
    public async Task The_newer_generation_asks_to_come_in_and_answers_heartbeats()
    {
        var time = new FakeTimeProvider();
        await using var server = await EchoServer.StartAsync(new SocketIoOptions { Time = time, PingInterval = TimeSpan.FromSeconds(6) });
        using var client = await server.ConnectAsync(protocol: 4);

        // The slice takes off the packet type 0, which leaves the JSON of the handshake.
        var handshake = JObject.Parse((await client.ReceiveAsync())![1..]);
        Assert.Equal(6000, (int)handshake["pingInterval"]!);
        // In protocol 4 the handshake alone lets nobody in; the client must first send a connect
        // packet.
        Assert.Empty(server.Opened);

        await client.SendAsync("40{\"jwt\":\"t\"}", "40/admin,");
        Assert.StartsWith("40{\"sid\":", await client.ReceiveAsync());
        Assert.Equal("44/admin,{\"message\":\"Invalid namespace\"}", await client.ReceiveAsync());
        for (var beat = 0; beat < 10; beat++)
        {
            time.Advance(TimeSpan.FromSeconds(6));
            Assert.Equal("2", await client.ReceiveAsync());
            // The greeting after the pong is there for its echo. Once that has come back, the
            // server has read the pong too, and the clock can move on without racing it.
            await client.SendAsync("3", "42[\"greet\",null]");
            Assert.Equal("42[\"echo\",null]", await client.ReceiveAsync());
        }

        Assert.Empty(server.Closed);
        // This time no pong follows, so the server has to give the connection up.
        time.Advance(TimeSpan.FromMinutes(1));
        Assert.True(server.Closed.TryTake(out _, Patience));
    }

    [Fact]
    public async Task A_failing_event_and_one_with_attachments_leave_the_connection_open()
    {
        await using var server = await EchoServer.StartAsync();
        using var client = await server.ConnectAsync(protocol: 3);
        // These two reads take the handshake and the connect packet off the queue, so that the
        // next frames read are replies.
        await client.ReceiveAsync();
        await client.ReceiveAsync();

        // In 420 the last digit is the acknowledgement id, so even a failing event is answered
        // with 430[], an empty acknowledgement for id 0. The 451- announces an event with one
        // attachment, which follows as a binary frame whose first byte 4 is the packet type.
        await client.SendAsync("420[\"fail\"]", "451-[\"picture\",{\"_placeholder\":true,\"num\":0}]");
        await client.SendBytesAsync(4, 1, 2, 3);
        await client.SendAsync("42[\"greet\",null]");

        Assert.Equal("430[]", await client.ReceiveAsync());
        Assert.Equal("42[\"echo\",null]", await client.ReceiveAsync());
    }

    /// <summary>
    /// The first four frames break the protocol: an unknown packet, an event whose name is a
    /// number, JSON that is cut off, and an acknowledgement id of eleven nines, too large for an
    /// int. The fifth exceeds the 40 bytes of MaxPayload, and the last is the client's own goodbye.
    /// </summary>
    [Theory]
    [InlineData("what is this", WebSocketCloseStatus.ProtocolError)]
    [InlineData("42[1,2]", WebSocketCloseStatus.ProtocolError)]
    [InlineData("42[\"cut", WebSocketCloseStatus.ProtocolError)]
    [InlineData("4299999999999[\"greet\"]", WebSocketCloseStatus.ProtocolError)]
    [InlineData("42[\"greet\",\"a message that is longer than the server takes\"]", WebSocketCloseStatus.MessageTooBig)]
    [InlineData("41", WebSocketCloseStatus.NormalClosure)]
    public async Task The_server_closes_cleanly_and_says_why(string frame, WebSocketCloseStatus reason)
    {
        // Nobody advances this fake clock, so a missed heartbeat cannot be what closes the
        // connection.
        await using var server = await EchoServer.StartAsync(new SocketIoOptions { Time = new FakeTimeProvider(), MaxPayload = 40 });
        using var client = await server.ConnectAsync(protocol: 3);
        await client.ReceiveAsync();
        await client.ReceiveAsync();

        await client.SendAsync(frame);

        Assert.Null(await client.ReceiveAsync());
        Assert.Equal(reason, client.CloseStatus);
        Assert.True(server.Closed.TryTake(out _, Patience));
    }

    [Theory]
    [InlineData("2")]
    [InlineData("42")]
    public async Task Whoever_makes_the_server_talk_and_never_listens_is_dropped(string kind)
    {
        await using var server = await EchoServer.StartAsync(new SocketIoOptions { MaxWaitingBytes = 1_000_000 });
        using var client = await server.ConnectAsync(protocol: 3);
        // Either frame draws a reply of about its own size, as the pong repeats its payload and
        // the echo its text. Replies that nobody reads soon exceed the million bytes allowed to
        // wait.
        var frame = kind == "2" ? "2" + new string('x', 500_000) : $"42[\"greet\",\"{new string('x', 500_000)}\"]";

        // Network buffers swallow some replies first, so it takes more than three frames; 200 of
        // them, about 100 MB, are the upper bound.
        for (var sent = 0; sent < 200 && server.Closed.Count == 0; sent++)
        {
            try
            {
                await client.SendAsync(frame);
            }
            catch (WebSocketException)
            {
                // The server may hang up in the middle of a send, which is the outcome wanted
                // here.
                break;
            }
        }

        Assert.True(server.Closed.TryTake(out _, Patience));
    }

    [Fact]
    public async Task Polling_is_refused_as_the_protocol_says()
    {
        await using var server = await EchoServer.StartAsync();
        using var http = new HttpClient();

        var answer = await http.GetAsync(server.Address + "/socket.io/?EIO=4&transport=polling");

        Assert.Equal(HttpStatusCode.BadRequest, answer.StatusCode);
        Assert.Equal("Transport unknown", (string?)JObject.Parse(await answer.Content.ReadAsStringAsync())["message"]);
    }
}
