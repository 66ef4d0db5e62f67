/*
 * Reads and writes passwords in the macOS keychain through the native Security framework. An entry
 * is identified by the program name as service and the key as account, both in UTF-8. Get, Set and
 * Delete first look the entry up with TryFind, then work on the native reference it returns and
 * release that reference. Result codes other than zero become an IOException, except that a
 * missing entry is an ordinary outcome.
 */
using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using System.Text;
using Engine.Storage;

namespace Engine.Desktop.Secrets;

/// <summary>Stores secrets in the keychain of macOS. It may ask the player for permission, so all calls run outside the main thread.</summary>
[SupportedOSPlatform("macos")]
internal sealed partial class Keychain(string program) : ISecretStore
{
    private const string Security = "/System/Library/Frameworks/Security.framework/Security";
    private const string CoreFoundation = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";
    private const int NotFound = -25300;

    private readonly byte[] service = Encoding.UTF8.GetBytes(program);

    /// <summary>
    /// A missing entry gives null, while any other failure of the search throws inside the task.
    /// </summary>
    public Task<string?> Get(string key) => Task.Run(() =>
    {
        if (!TryFind(key, out var item, out var secret))
            return null;

        CFRelease(item);
        return secret;
    });

    public Task Set(string key, string secret) => Task.Run(() =>
    {
        var account = Encoding.UTF8.GetBytes(key);
        var content = Encoding.UTF8.GetBytes(secret);
        // An existing entry is changed in place, because the keychain refuses a second one with
        // the same service and account.
        if (!TryFind(key, out var item, out _))
        {
            Check(SecKeychainAddGenericPassword(0, (uint)service.Length, service, (uint)account.Length, account, (uint)content.Length, content, 0));
            return;
        }

        // Passing 0 for the attributes leaves them as they are and replaces the content alone.
        var result = SecKeychainItemModifyAttributesAndData(item, 0, (uint)content.Length, content);
        // Released before the check, which may throw and would otherwise leak the reference.
        // Delete keeps the same order.
        CFRelease(item);
        Check(result);
    });

    public Task Delete(string key) => Task.Run(() =>
    {
        // Deleting a key that has no entry succeeds without doing anything.
        if (!TryFind(key, out var item, out _))
            return;

        var result = SecKeychainItemDelete(item);
        CFRelease(item);
        Check(result);
    });

    [LibraryImport(Security)]
    private static partial int SecKeychainFindGenericPassword(
        nint keychain, uint serviceLength, byte[] service, uint accountLength, byte[] account, out uint length, out nint content, out nint item);

    [LibraryImport(Security)]
    private static partial int SecKeychainAddGenericPassword(
        nint keychain, uint serviceLength, byte[] service, uint accountLength, byte[] account, uint length, byte[] content, nint item);

    [LibraryImport(Security)]
    private static partial int SecKeychainItemModifyAttributesAndData(nint item, nint attributes, uint length, byte[] content);

    [LibraryImport(Security)]
    private static partial int SecKeychainItemDelete(nint item);

    [LibraryImport(Security)]
    private static partial int SecKeychainItemFreeContent(nint attributes, nint content);

    [LibraryImport(CoreFoundation)]
    private static partial void CFRelease(nint item);

    private static void Check(int result)
    {
        if (result != 0)
            throw new IOException($"the keychain answered {result}");
    }

    /// <summary>
    /// When this returns true, the caller owns the item and must pass it to CFRelease. When it
    /// returns false or throws, there is nothing to release.
    /// </summary>
    private bool TryFind(string key, out nint item, out string secret)
    {
        secret = "";
        var account = Encoding.UTF8.GetBytes(key);
        var result = SecKeychainFindGenericPassword(0, (uint)service.Length, service, (uint)account.Length, account, out var length, out var content, out item);
        // Must come before Check, which would turn the missing entry into an exception and so keep
        // Set from ever adding one.
        if (result == NotFound)
            return false;

        Check(result);
        // The native content has no terminating zero, so its length in bytes is passed along. The
        // text is copied into a managed string before the next line frees the buffer.
        secret = Marshal.PtrToStringUTF8(content, (int)length);
        _ = SecKeychainItemFreeContent(0, content);
        return true;
    }
}
