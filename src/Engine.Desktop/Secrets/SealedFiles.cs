using System.Runtime.Versioning;
using System.Security.Cryptography;
using System.Text;
using Engine.Storage;

namespace Engine.Desktop.Secrets;

/// <summary>
/// For machines without a safe: files in a folder that only this account can enter, encrypted with a key of this machine and
/// account, so that they are of no use in a copy of the folder. Other programs of the same account could still read them.
/// </summary>
[UnsupportedOSPlatform("windows")]
internal sealed class SealedFiles(string folder) : ISecretStore
{
    private const int SaltLength = 16;
    private const int NonceLength = 12;
    private const int TagLength = 16;
    private const int Header = SaltLength + NonceLength + TagLength;
    private const string MachineIdFile = "/etc/machine-id";

    public Task<string?> Get(string key)
    {
        var path = PathOf(key);
        if (!File.Exists(path) || File.ReadAllBytes(path) is not { Length: >= Header } file)
            return Task.FromResult<string?>(null);

        var secret = new byte[file.Length - Header];
        using var cipher = CipherFor(file);
        try
        {
            cipher.Decrypt(file.AsSpan(SaltLength, NonceLength), file.AsSpan(Header), file.AsSpan(Header - TagLength, TagLength), secret);
            return Task.FromResult<string?>(Encoding.UTF8.GetString(secret));
        }
        catch (CryptographicException)
        {
            // It may come from another machine and be readable there.
            File.Move(path, $"{path}.unreadable-{Guid.NewGuid():N}");
            Log.Warning($"{path} is damaged or belongs to another machine, and was put aside.");
            return Task.FromResult<string?>(null);
        }
    }

    public Task Set(string key, string secret)
    {
        var plain = Encoding.UTF8.GetBytes(secret);
        var file = RandomNumberGenerator.GetBytes(Header + plain.Length);
        using var cipher = CipherFor(file);
        cipher.Encrypt(file.AsSpan(SaltLength, NonceLength), plain, file.AsSpan(Header), file.AsSpan(Header - TagLength, TagLength));
        Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        SafeFile.Write(PathOf(key), file);
        return Task.CompletedTask;
    }

    public Task Delete(string key)
    {
        if (Directory.Exists(folder))
            File.Delete(PathOf(key));
        return Task.CompletedTask;
    }

    private static AesGcm CipherFor(byte[] file)
    {
        var owner = $"{(File.Exists(MachineIdFile) ? File.ReadAllText(MachineIdFile) : "")}\n{Environment.UserName}";
        return new AesGcm(HKDF.DeriveKey(HashAlgorithmName.SHA256, Encoding.UTF8.GetBytes(owner), 32, file[..SaltLength]), TagLength);
    }

    private string PathOf(string key) => Path.Combine(folder, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(key))) + ".sealed");
}
