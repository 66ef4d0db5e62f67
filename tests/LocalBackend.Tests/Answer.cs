/*
 * Holds a response with its body already read, so tests can look at status, text and JSON without
 * awaiting again.
 */
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests;

internal sealed record Answer(int Status, byte[] Bytes, HttpResponseMessage Message)
{
    public string Text => System.Text.Encoding.UTF8.GetString(Bytes);

    /// <summary>
    /// Parsed anew at each use; an empty body, as with 204, throws.
    /// </summary>
    public JToken Json => JToken.Parse(Text);

    public static async Task<Answer> Of(HttpResponseMessage message) =>
        new((int)message.StatusCode, await message.Content.ReadAsByteArrayAsync(), message);
}
