using System.Security.Cryptography;
using System.Text;
using Engine.Storage;

namespace Engine.Desktop.Secrets;

/// <summary>
/// Stores each secret in its own file. A file that cannot be decrypted is renamed, so that it
/// does not stand in the way of a new secret.
/// </summary>
internal abstract class SecretFiles(string folder, string ending) : ISecretStore
{
    public Task<string?> Get(string key) => HeldFiles.Use(() => Read(PathOf(key)));

    public Task Set(string key, string secret) => HeldFiles.Use(() =>
    {
        CreateFolder(folder);
        SafeFile.Write(PathOf(key), Seal(Encoding.UTF8.GetBytes(secret)));
        return true;
    });

    public Task Delete(string key) => HeldFiles.Use(() =>
    {
        if (Directory.Exists(folder))
            File.Delete(PathOf(key));
        return true;
    });

    protected virtual void CreateFolder(string path) => Directory.CreateDirectory(path);

    protected abstract byte[] Seal(byte[] secret);

    /// <summary>
    /// Decrypts the content of a file. Throws a <see cref="CryptographicException"/> if it was
    /// not encrypted on this machine by this account.
    /// </summary>
    protected abstract byte[] Open(byte[] file);

    private string? Read(string path)
    {
        if (!File.Exists(path))
            return null;

        try
        {
            return Encoding.UTF8.GetString(Open(File.ReadAllBytes(path)));
        }
        catch (Exception e) when (e is CryptographicException or UnauthorizedAccessException)
        {
            // The file is kept, because it may come from another machine or account and be readable there.
            File.Move(path, $"{path}.unreadable-{Guid.NewGuid():N}");
            Log.Warning($"{path} is damaged or belongs to another machine or account, and was put aside.");
            return null;
        }
    }

    private string PathOf(string key) => Path.Combine(folder, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(key))) + ending);
}
