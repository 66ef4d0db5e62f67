using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>Accepts Socket.IO clients of both protocol generations. Only WebSocket connections are possible.</summary>
internal sealed class SocketIoServer(Func<SocketIoSocket, ISocketIoSession> open, Faults faults, SocketIoOptions? options = null)
{
    private readonly SocketIoOptions options = options ?? new SocketIoOptions();

    /// <summary>Open connections of each player. A game needs one, and leaves some behind for half a minute when its line breaks again and again.</summary>
    private readonly LimitPerPlayer connections = new(10);

    /// <summary>Turns of messages. Each may ask the database and so keep a thread waiting, which others need as well.</summary>
    private readonly Turns turns = new(places: Environment.ProcessorCount);

    /// <summary>Handles requests to the address that ends in "/socket.io".</summary>
    public async Task Handle(HttpContext context)
    {
        if (!context.WebSockets.IsWebSocketRequest)
        {
            await Refuse(context, 0, "Transport unknown");
            return;
        }

        if (!int.TryParse(context.Request.Query["EIO"], out var protocol) || protocol is not (3 or 4))
        {
            await Refuse(context, 5, "Unsupported protocol version");
            return;
        }

        using var webSocket = await context.WebSockets.AcceptWebSocketAsync();
        var stopping = context.RequestServices.GetRequiredService<IHostApplicationLifetime>().ApplicationStopping;
        await new SocketIoSocket(webSocket, protocol, context.Request, options, connections, turns, faults, open).RunAsync(stopping);
    }

    private static Task Refuse(HttpContext context, int code, string message)
    {
        context.Response.StatusCode = StatusCodes.Status400BadRequest;
        context.Response.ContentType = "application/json";
        return context.Response.WriteAsync(new JObject { ["code"] = code, ["message"] = message }.ToString());
    }
}
