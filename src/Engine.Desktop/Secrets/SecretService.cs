/*
 * Talks to the Secret Service interface over D-Bus to keep passwords in the desktop's keyring. The
 * first call connects to the session bus and opens a session, and later calls share both. An entry
 * is found by two attributes, the program and the key, and is unlocked before it is used. Where
 * the keyring answers with the path of a prompt, Ask shows it and waits for the player. Failures,
 * including a dismissed prompt, surface as exceptions to the caller.
 */
using System.Text;
using Engine.Storage;
using Tmds.DBus.Protocol;

namespace Engine.Desktop.Secrets;

/// <summary>Stores secrets in the keyring of a Linux desktop, which is reached over the player's own message bus.</summary>
internal sealed class SecretService(string program) : ISecretStore
{
    private const string Destination = "org.freedesktop.secrets";
    private const string ServicePath = "/org/freedesktop/secrets";
    private const string ServiceFace = "org.freedesktop.Secret.Service";
    private const string CollectionFace = "org.freedesktop.Secret.Collection";
    private const string ItemFace = "org.freedesktop.Secret.Item";
    private const string PromptFace = "org.freedesktop.Secret.Prompt";
    /// <summary>
    /// The object path with which the service says that there is no such object, be it a collection
    /// or a prompt.
    /// </summary>
    private const string Nothing = "/";

    /// <summary>
    /// Holds the attempt itself rather than its result, so calls that come while it is still
    /// connecting await the same one. A failed attempt stays here too, and later calls get its
    /// exception again.
    /// </summary>
    private Task<(DBusConnection Bus, string Session)>? opening;

    public async Task<string?> Get(string key)
    {
        var (bus, session) = await Open();
        if (await FindItem(bus, key) is not { } item)
            return null;

        // The reply is one structure: session path, parameters, secret and content type. The
        // fields before the secret must be read to move past them, although their values are not
        // used; the content type after it can stay unread.
        return await bus.CallMethodAsync(
            Message(bus, ItemFace, "GetSecret", item, "o", (ref MessageWriter writer) => writer.WriteObjectPath(session)),
            static (message, _) =>
            {
                var reader = message.GetBodyReader();
                reader.AlignStruct();
                reader.ReadObjectPathAsString();
                reader.ReadArrayOfByte();
                return Encoding.UTF8.GetString(reader.ReadArrayOfByte());
            });
    }

    public async Task Set(string key, string secret)
    {
        var (bus, session) = await Open();
        var collection = await bus.CallMethodAsync(
            Message(bus, ServiceFace, "ReadAlias", ServicePath, "s", static (ref MessageWriter writer) => writer.WriteString("default")),
            static (message, _) => message.GetBodyReader().ReadObjectPathAsString());
        // The alias "default" may point to no collection, and then there is no place to create the
        // item.
        if (collection == Nothing)
            throw new IOException("the keyring has no default collection");

        // Creating an item needs an unlocked collection. If the player refuses, this throws and
        // nothing is written.
        await Unlock(bus, collection);
        // The label is what the player sees in the keyring. The attributes are what FindItem
        // searches for, so both must come from the same method, or the entry would not be found
        // again.
        var properties = new Dictionary<string, VariantValue>
        {
            [ItemFace + ".Label"] = $"{program}: {key}",
            [ItemFace + ".Attributes"] = new Dict<string, string>(Attributes(key)),
        };
        var prompt = await bus.CallMethodAsync(
            Message(bus, CollectionFace, "CreateItem", collection, "a{sv}(oayays)b", (ref MessageWriter writer) =>
            {
                // The order and types of these writes must follow the signature: the properties,
                // then the structure of session, parameters, secret and content type, then the
                // flag.
                writer.WriteDictionary(properties);
                writer.WriteStructureStart();
                writer.WriteObjectPath(session);
                writer.WriteArray(Array.Empty<byte>());
                writer.WriteArray(Encoding.UTF8.GetBytes(secret));
                writer.WriteString("text/plain; charset=utf8");
                // Asks the keyring to replace an item with the same attributes, so setting a key
                // again does not leave a second entry behind.
                writer.WriteBool(true);
            }),
            static (message, _) =>
            {
                // The reply names the new item and then a prompt. The item path is read just to
                // reach the prompt, without which the item may not exist yet.
                var reader = message.GetBodyReader();
                reader.ReadObjectPathAsString();
                return reader.ReadObjectPathAsString();
            });
        await Ask(bus, prompt);
    }

    public async Task Delete(string key)
    {
        var (bus, _) = await Open();
        if (await FindItem(bus, key) is not { } item)
            return;

        var prompt = await bus.CallMethodAsync(
            Message(bus, ItemFace, "Delete", item, null, null),
            static (message, _) => message.GetBodyReader().ReadObjectPathAsString());
        await Ask(bus, prompt);
    }

    /// <summary>
    /// The writer is passed by reference so that the position it has reached carries over to the
    /// caller. An Action could not declare such a parameter.
    /// </summary>
    private delegate void WriteBody(ref MessageWriter writer);

    /// <summary>
    /// The signature must describe exactly what the body writes, because the receiver decodes the
    /// bytes by it. A method without arguments, such as Delete, takes null for both. The writer is
    /// released even if the body throws.
    /// </summary>
    private static MessageBuffer Message(DBusConnection bus, string face, string member, string path, string? signature, WriteBody? body)
    {
        var writer = bus.GetMessageWriter();
        try
        {
            writer.WriteMethodCallHeader(Destination, path, face, member, signature, MessageFlags.None);
            body?.Invoke(ref writer);
            return writer.CreateMessage();
        }
        finally
        {
            writer.Dispose();
        }
    }

    private static async Task Unlock(DBusConnection bus, string item)
    {
        var prompt = await bus.CallMethodAsync(
            Message(bus, ServiceFace, "Unlock", ServicePath, "ao", (ref MessageWriter writer) => writer.WriteArray(new ObjectPath[] { item })),
            static (message, _) =>
            {
                // The first part lists what could be unlocked at once. If nothing has to be asked,
                // the prompt is "/" and Ask returns immediately.
                var reader = message.GetBodyReader();
                reader.ReadArrayOfObjectPath();
                return reader.ReadObjectPathAsString();
            });
        await Ask(bus, prompt);
    }

    /// <summary>Lets the keyring ask the player for its password if it needs to.</summary>
    private static async Task Ask(DBusConnection bus, string prompt)
    {
        if (prompt == Nothing)
            return;

        // Without this option, the code that waits for the answer could run inside the signal
        // handler and hold up the connection's other messages.
        var answered = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        // The signal is watched before the prompt is shown, since a quick answer could otherwise
        // arrive unnoticed and leave the wait below without an end.
        using var watch = await bus.WatchSignalAsync<bool>(
            Destination, prompt, PromptFace, "Completed",
            static (message, _) => message.GetBodyReader().ReadBool(),
            answer =>
            {
                // No value means that the watch ended without an answer, for example because the
                // connection broke. That must fail the wait, which has no time limit.
                if (answer.HasValue)
                    answered.TrySetResult(answer.Value);
                else
                    answered.TrySetException(answer.CompletionReason ?? new IOException("the keyring did not answer"));
            },
            ObserverFlags.None);
        await bus.CallMethodAsync(Message(bus, PromptFace, "Prompt", prompt, "s", static (ref MessageWriter writer) => writer.WriteString("")));
        // The signal's flag says whether the prompt was dismissed, so true is the refusal and
        // false the success.
        if (await answered.Task)
            throw new IOException("the keyring stays locked");
    }

    private Dictionary<string, string> Attributes(string key) => new() { ["application"] = program, ["key"] = key };

    private async Task<string?> FindItem(DBusConnection bus, string key)
    {
        // The reply holds two lists, the unlocked items and the locked ones. An unlocked match is
        // preferred because it needs no prompt. With no unlocked item and one locked, that one is
        // unlocked and returned; with both lists empty the result is null.
        var (open, locked) = await bus.CallMethodAsync(
            Message(bus, ServiceFace, "SearchItems", ServicePath, "a{ss}", (ref MessageWriter writer) =>
            {
                var start = writer.WriteDictionaryStart();
                foreach (var (name, value) in Attributes(key))
                {
                    writer.WriteDictionaryEntryStart();
                    writer.WriteString(name);
                    writer.WriteString(value);
                }

                writer.WriteDictionaryEnd(start);
            }),
            static (message, _) =>
            {
                var reader = message.GetBodyReader();
                return (reader.ReadArrayOfObjectPath(), reader.ReadArrayOfObjectPath());
            });
        if (open.Length > 0)
            return open[0].ToString();
        if (locked.Length == 0)
            return null;

        await Unlock(bus, locked[0].ToString());
        return locked[0].ToString();
    }

    private Task<(DBusConnection Bus, string Session)> Open()
    {
        return opening ??= Connect();

        static async Task<(DBusConnection, string)> Connect()
        {
            // Session paths are valid on the connection that opened them, which is why the two are
            // kept and returned together.
            var bus = new DBusConnection(DBusAddress.Session ?? throw new IOException("there is no session bus"));
            await bus.ConnectAsync();
            var session = await bus.CallMethodAsync(
                Message(bus, ServiceFace, "OpenSession", ServicePath, "sv", static (ref MessageWriter writer) =>
                {
                    // With this algorithm the secret's bytes are transferred as they are, which is
                    // why Get can decode them directly and Set sends an empty parameter array.
                    writer.WriteString("plain");
                    writer.WriteVariantString("");
                }),
                static (message, _) =>
                {
                    var reader = message.GetBodyReader();
                    // The service's half of the negotiation comes first and must be read to reach
                    // the session path.
                    reader.ReadVariantValue();
                    return reader.ReadObjectPathAsString();
                });
            return (bus, session);
        }
    }
}
