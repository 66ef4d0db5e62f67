using System.Security.Cryptography;
using System.Text;
using Engine.Storage;

namespace Engine.Desktop.Secrets;

/// <summary>A file for each secret. One that nobody can read here is put aside, so that it stands in no later secret's way.</summary>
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

    /// <summary>Fails with a <see cref="CryptographicException"/> where the file was not sealed here.</summary>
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
            // It may come from another machine or account and be readable there.
            File.Move(path, $"{path}.unreadable-{Guid.NewGuid():N}");
            Log.Warning($"{path} is damaged or belongs to another machine or account, and was put aside.");
            return null;
        }
    }

    private string PathOf(string key) => Path.Combine(folder, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(key))) + ending);
}
