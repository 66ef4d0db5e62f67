using System.Runtime.Versioning;
using System.Security.Cryptography;

namespace Engine.Desktop.Secrets;

/// <summary>Stores secrets in files that only this player's account on this Windows machine can read.</summary>
[SupportedOSPlatform("windows")]
internal sealed class ProtectedFiles(string folder) : SecretFiles(folder, ".bin")
{
    protected override byte[] Seal(byte[] secret) => ProtectedData.Protect(secret, null, DataProtectionScope.CurrentUser);

    protected override byte[] Open(byte[] file) => ProtectedData.Unprotect(file, null, DataProtectionScope.CurrentUser);
}
