/*
 * Translates between the text of a Socket.IO packet and a record. Parse cuts the text from left to
 * right and keeps the remainder in one variable, so its steps must stay in the order of the
 * format. It returns null for text that it cannot read, malformed JSON included, because
 * TryReadJson turns that exception into false. ToString joins type, namespace, id and JSON in the
 * same order.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>
/// The values are the digits on the wire: Parse casts the first character and ToString prints the
/// number, so renumbering would change the format.
/// </summary>
internal enum SocketIoPacketType
{
    Connect = 0,
    Disconnect = 1,
    Event = 2,
    Acknowledgement = 3,
    ConnectError = 4,
    BinaryEvent = 5,
    BinaryAcknowledgement = 6,
}

/// <summary>
/// A packet. Its text consists of the type, the number of attachments and "-", the namespace and ",", the acknowledgement id, and JSON.
/// </summary>
internal sealed record SocketIoPacket(SocketIoPacketType Type, JToken? Data = null)
{
    public const string RootNamespace = "/";

    private static readonly JsonSerializerSettings Reading = new() { DateParseHandling = DateParseHandling.None, MaxDepth = 64 };

    public string Namespace { get; init; } = RootNamespace;

    public int? Id { get; init; }

    public int Attachments { get; init; }

    public static SocketIoPacket? Parse(ReadOnlySpan<char> text)
    {
        if (text.IsEmpty || text[0] is < '0' or > '6')
            return null;

        var type = (SocketIoPacketType)(text[0] - '0');
        var rest = text[1..];

        var attachments = 0;
        if (type is SocketIoPacketType.BinaryEvent or SocketIoPacketType.BinaryAcknowledgement)
        {
            var dash = rest.IndexOf('-');
            if (dash < 0 || !TryNumber(rest[..dash], out attachments))
                return null;

            rest = rest[(dash + 1)..];
        }

        var space = RootNamespace;
        if (!rest.IsEmpty && rest[0] == '/')
        {
            var comma = rest.IndexOf(',');
            var name = comma < 0 ? rest : rest[..comma];
            // Without a comma the name takes all that is left, so "0/chat" has neither id nor
            // data.
            rest = comma < 0 ? [] : rest[(comma + 1)..];

            // Clients of the older generation append a query to the name of the namespace.
            var query = name.IndexOf('?');
            space = (query < 0 ? name : name[..query]).ToString();
        }

        // Digits before the JSON are the id: 2/chat?x=1,7["hi"] gives the namespace /chat, the id
        // 7 and the data ["hi"].
        var digits = 0;
        while (digits < rest.Length && char.IsAsciiDigit(rest[digits]))
            digits++;

        int? id = null;
        if (digits > 0)
        {
            if (!TryNumber(rest[..digits], out var number))
                return null;

            id = number;
            rest = rest[digits..];
        }

        JToken? data = null;
        if (!rest.IsEmpty && !TryReadJson(rest.ToString(), out data))
            return null;

        return new SocketIoPacket(type, data) { Namespace = space, Id = id, Attachments = attachments };
    }

    public override string ToString() => string.Concat(
        ((int)Type).ToString(CultureInfo.InvariantCulture),
        Namespace == RootNamespace ? "" : Namespace + ",",
        Id?.ToString(CultureInfo.InvariantCulture),
        Data?.ToString(Formatting.None));

    /// <summary>Reads JSON from a client. Texts that look like dates are not converted, and the depth of nesting is limited.</summary>
    public static bool TryReadJson(string text, out JToken? json)
    {
        try
        {
            json = JsonConvert.DeserializeObject<JToken>(text, Reading);
            return true;
        }
        catch (JsonException)
        {
            // Nesting deeper than 64 levels also raises a JsonException, so it counts as
            // malformed.
            json = null;
            return false;
        }
    }

    /// <summary>
    /// Accepts digits only. An empty text, a sign or a number above 2147483647 gives false, and
    /// Parse then refuses the whole packet.
    /// </summary>
    private static bool TryNumber(ReadOnlySpan<char> text, out int number) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number);
}
