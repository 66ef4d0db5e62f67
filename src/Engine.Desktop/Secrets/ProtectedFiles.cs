using System.Runtime.Versioning;
using System.Security.Cryptography;
using System.Text;
using Engine.Storage;

namespace Engine.Desktop.Secrets;

/// <summary>Files that only this player's account on this Windows machine can read.</summary>
[SupportedOSPlatform("windows")]
internal sealed class ProtectedFiles(string folder) : ISecretStore
{
    public Task<string?> Get(string key)
    {
        var path = PathOf(key);
        if (!File.Exists(path))
            return Task.FromResult<string?>(null);

        var secret = ProtectedData.Unprotect(File.ReadAllBytes(path), null, DataProtectionScope.CurrentUser);
        return Task.FromResult<string?>(Encoding.UTF8.GetString(secret));
    }

    public Task Set(string key, string secret)
    {
        SafeFile.Write(PathOf(key), ProtectedData.Protect(Encoding.UTF8.GetBytes(secret), null, DataProtectionScope.CurrentUser));
        return Task.CompletedTask;
    }

    public Task Delete(string key)
    {
        File.Delete(PathOf(key));
        return Task.CompletedTask;
    }

    private string PathOf(string key) =>
        Path.Combine(folder, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(key))) + ".bin");
}
