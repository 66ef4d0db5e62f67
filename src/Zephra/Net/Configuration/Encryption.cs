using System.Security.Cryptography;
using System.Text;

namespace Zephra.Net;

/// <summary>Encrypts and decrypts texts that only this game and its backend are meant to read.</summary>
public static class Encryption
{
    private static readonly StaticState<(byte[] Key, byte[] Vector)> Keys = new(() => ([], []));

    /// <param name="publicKey">The cipher's key, as base64.</param>
    /// <param name="ivKey">The cipher's initialisation vector, as base64.</param>
    public static void SetEncryptionKeys(string publicKey, string ivKey) =>
        Keys.Value = (Convert.FromBase64String(publicKey), Convert.FromBase64String(ivKey));

    public static void ValidateKeys()
    {
        if (Keys.Value.Key.Length == 0)
            throw new InvalidOperationException("Encryption doesn't have any keys set, please call SetEncryptionKeys first.");
    }

    public static string Encrypt(string plainText)
    {
        ArgumentException.ThrowIfNullOrEmpty(plainText);
        using var aes = CreateCipher();
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(plainText), Keys.Value.Vector));
    }

    /// <summary>Accepts blanks in place of "+", because URL decoding turns each "+" of the base64 text into a blank.</summary>
    public static string Decrypt(string encryptedText)
    {
        ArgumentException.ThrowIfNullOrEmpty(encryptedText);
        using var aes = CreateCipher();
        var plain = aes.DecryptCbc(Convert.FromBase64String(encryptedText.Replace(' ', '+')), Keys.Value.Vector);
        using var reader = new StreamReader(new MemoryStream(plain));
        return reader.ReadToEnd();
    }

    private static Aes CreateCipher()
    {
        ValidateKeys();
        var aes = Aes.Create();
        aes.Key = Keys.Value.Key;
        return aes;
    }
}
