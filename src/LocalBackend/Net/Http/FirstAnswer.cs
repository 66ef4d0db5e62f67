using System.Security.Cryptography;
using System.Text;
using LocalBackend.Core;

namespace LocalBackend.Net;

/// <summary>
/// The stored answer to a request that has changed something. If a client does not get the answer, it sends the request again with the same key, and
/// gets this answer instead of making a second change. Answers may contain tokens, so they are encrypted with the key, which only the client knows.
/// </summary>
internal sealed class FirstAnswer
{
    public const string KeyHeader = "Idempotency-Key";

    /// <summary>Shortest key in characters; a shorter one could be guessed.</summary>
    private const int ShortestKey = 32;
    private const int LongestKey = 128;
    private const int MostOfSender = 200;

    /// <summary>Number of answers that are left of a sender after a long one, because hundreds of long ones would fill the disk.</summary>
    private const int MostAfterLongOne = 20;
    private const int LongAnswer = 20_000;
    private const int TagLength = 16;

    private static readonly TimeSpan Kept = TimeSpan.FromDays(1);

    /// <summary>Hides the addresses of those who are not signed in. It is forgotten at the end, so what is stored tells nobody where they were.</summary>
    private static readonly byte[] Veil = RandomNumberGenerator.GetBytes(32);

    private readonly string sender;
    private readonly byte[] id;
    private readonly byte[] secret;

    private FirstAnswer(string key, string call, string sender)
    {
        this.sender = sender;
        id = Derive("id");
        secret = Derive("answer");

        byte[] Derive(string purpose) => HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes($"{purpose}\n{call}"));
    }

    /// <summary>Finds the key of a request; returns null if it has none.</summary>
    /// <param name="request">The request.</param>
    /// <param name="profileId">The player who sends it; null if nobody is signed in.</param>
    public static FirstAnswer? To(HttpRequest request, string? profileId) =>
        request.Headers[KeyHeader] is [{ Length: >= ShortestKey and <= LongestKey } key]
            ? new FirstAnswer(key, $"{request.Method}\n{request.Path}\n{profileId}", profileId ?? Convert.ToHexString(HMACSHA256.HashData(Veil, Encoding.UTF8.GetBytes(Call.SenderOf(request)))))
            : null;

    public Reply? Find(Transaction db, DateTimeOffset now) =>
        db.First($"select answer from first_answers where id = {id} and sent >= {now - Kept}", row => row.GetFieldValue<byte[]>(0)) is { } closed ? Open(closed) : null;

    public void Keep(Transaction db, Reply reply, DateTimeOffset now)
    {
        db.Execute($"insert or replace into first_answers values ({id}, {sender}, {now}, {Close(reply)})");
        db.Execute($"delete from first_answers where sent < {now - Kept}");
        var most = reply.Body.Length > LongAnswer ? MostAfterLongOne : MostOfSender;
        db.Execute($"""
            delete from first_answers where sender = {sender}
            and sent < (select sent from first_answers where sender = {sender} order by sent desc limit 1 offset {most - 1})
            """);
    }

    private byte[] Close(Reply reply)
    {
        using var text = new MemoryStream();
        using var writer = new BinaryWriter(text);
        writer.Write(reply.Status);
        writer.Write(reply.ContentType ?? "");
        writer.Write(reply.Headers.Count);
        foreach (var (name, value) in reply.Headers)
        {
            writer.Write(name);
            writer.Write(value);
        }

        writer.Write(reply.Body.Span);

        var nonce = RandomNumberGenerator.GetBytes(AesGcm.NonceByteSizes.MaxSize);
        var (closed, tag) = (new byte[text.Length], new byte[TagLength]);
        using var cipher = new AesGcm(secret, TagLength);
        cipher.Encrypt(nonce, text.ToArray(), closed, tag);
        return [.. nonce, .. tag, .. closed];
    }

    private Reply Open(byte[] stored)
    {
        var nonce = stored.AsSpan(0, AesGcm.NonceByteSizes.MaxSize);
        var tag = stored.AsSpan(nonce.Length, TagLength);
        var closed = stored.AsSpan(nonce.Length + TagLength);
        var text = new byte[closed.Length];
        using var cipher = new AesGcm(secret, TagLength);
        cipher.Decrypt(nonce, closed, tag, text);

        using var reader = new BinaryReader(new MemoryStream(text));
        var status = reader.ReadInt32();
        var contentType = reader.ReadString();
        var headers = new Dictionary<string, string>();
        for (var left = reader.ReadInt32(); left > 0; left--)
            headers[reader.ReadString()] = reader.ReadString();

        var body = text.AsMemory((int)reader.BaseStream.Position);
        return new Reply(status, contentType.Length > 0 ? contentType : null, body) { Headers = headers };
    }
}
