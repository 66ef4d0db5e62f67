using System.Reflection;
using System.Text;
using LocalBackend.MiniGames;
using LocalBackend.Net;
using LocalBackend.Rooms;
using LocalBackend.Social;

namespace LocalBackend.Startup;

/// <summary>Writes docs/wire.md, which lists all requests and messages for somebody who wants to replace this backend by another.</summary>
internal static class WirePage
{
    private const string Introduction = """
        # The wire

        All that clients can ask a backend, and what it tells them, for whoever puts another in the place of the [local one](backend.md). Do not edit this page: `dotnet run --project src/LocalBackend -- --wire docs/wire.md` makes it of what the backend really has, and a test compares the two.

        ## Addresses

        Each service has its address in the discovery document. Who may call: `Player` is anybody who is signed in, `Self` only the player whose id stands in the path. The class that answers lies in its wing below `src/LocalBackend`; what it reads and answers stands there.

        """;

    private static readonly (string Title, string Words, Type Messages)[] Messages =
    [
        ("The presence connection", "One for each player who is online.", typeof(PresenceMessage)),
        ("News for a player", "They come over the presence connection as `Notification`, with their name and content.", typeof(PresenceNews)),
        ("The connection to a room", "Commands come from clients, and what has happened from the room; some codes serve both.", typeof(RoomMessage)),
        ("Mini-games", "Beside those messages of rooms that tell who is there and what is said.", typeof(GameMessage)),
        ("The quiz", "", typeof(QuizMessage)),
        ("The dress-up contest", "", typeof(DressUpMessage)),
    ];

    public static string Write(IEnumerable<Endpoint> endpoints)
    {
        var page = new StringBuilder(Introduction.ReplaceLineEndings("\n"));
        foreach (var service in endpoints.OfType<RouteEndpoint>().GroupBy(route => route.Metadata.GetRequiredMetadata<RouteNote>().Service).OrderBy(service => service.Key.FullName, StringComparer.Ordinal))
        {
            page.Append($"\n### {service.Key.Name} in {service.Key.Namespace!.Split('.')[^1]}\n\n| | address | who | what |\n|---|---|---|---|\n");
            foreach (var route in service.OrderBy(route => route.RoutePattern.RawText, StringComparer.Ordinal).ThenBy(VerbOf, StringComparer.Ordinal))
                page.Append(Row(route));
        }

        foreach (var (title, words, messages) in Messages)
        {
            page.Append($"\n## {title}\n\n{(words.Length > 0 ? $"{words}\n\n" : "")}| message | name in `{messages.Name}` |\n|---|---|\n");
            foreach (var message in messages.GetFields(BindingFlags.Public | BindingFlags.Static))
                page.Append($"| `{message.GetRawConstantValue()}` | {message.Name} |\n");
        }

        return page.ToString();
    }

    private static string Row(RouteEndpoint route)
    {
        var note = route.Metadata.GetRequiredMetadata<RouteNote>();
        return $"| {VerbOf(route)} | `{route.RoutePattern.RawText}` | {(note.Operations is null ? note.Access : "")} | {(note.Operations is null ? note.What : "these operations")} |\n" +
            string.Concat((note.Operations?.All ?? []).Select(operation => $"| | `{operation.Name}` | {operation.Access} | |\n"));
    }

    private static string VerbOf(RouteEndpoint route) => route.Metadata.GetMetadata<IHttpMethodMetadata>()?.HttpMethods[0] ?? "";
}
