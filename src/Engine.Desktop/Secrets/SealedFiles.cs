using System.Runtime.Versioning;
using System.Security.Cryptography;
using System.Text;

namespace Engine.Desktop.Secrets;

/// <summary>
/// Stores secrets in encrypted files, for machines without a password safe. Only the player's
/// account can enter the folder. The key depends on the machine and the account, so a copied
/// folder is of no use. Other programs of the same account could still read the files.
/// </summary>
[UnsupportedOSPlatform("windows")]
internal sealed class SealedFiles(string folder) : SecretFiles(folder, ".sealed")
{
    private const int SaltLength = 16;
    private const int NonceLength = 12;
    private const int TagLength = 16;
    private const int Header = SaltLength + NonceLength + TagLength;
    private const string MachineIdFile = "/etc/machine-id";

    protected override void CreateFolder(string path) =>
        Directory.CreateDirectory(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);

    protected override byte[] Seal(byte[] secret)
    {
        var file = RandomNumberGenerator.GetBytes(Header + secret.Length);
        using var cipher = CipherFor(file);
        cipher.Encrypt(file.AsSpan(SaltLength, NonceLength), secret, file.AsSpan(Header), file.AsSpan(Header - TagLength, TagLength));
        return file;
    }

    protected override byte[] Open(byte[] file)
    {
        if (file.Length < Header)
            throw new CryptographicException("The file ends too early.");

        var secret = new byte[file.Length - Header];
        using var cipher = CipherFor(file);
        cipher.Decrypt(file.AsSpan(SaltLength, NonceLength), file.AsSpan(Header), file.AsSpan(Header - TagLength, TagLength), secret);
        return secret;
    }

    private static AesGcm CipherFor(byte[] file)
    {
        var owner = $"{(File.Exists(MachineIdFile) ? File.ReadAllText(MachineIdFile) : "")}\n{Environment.UserName}";
        return new AesGcm(HKDF.DeriveKey(HashAlgorithmName.SHA256, Encoding.UTF8.GetBytes(owner), 32, file[..SaltLength]), TagLength);
    }
}
