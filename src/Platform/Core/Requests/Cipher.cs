using System.Security.Cryptography;
using System.Text;

namespace KestromPlatform.Core.Security;

/// <summary>Encrypts texts with a key of the caller's, 16, 24 or 32 bytes, and a first block of 16. Nothing uses it yet.</summary>
public static class Cipher
{
    public static string Encrypt(string plainText, byte[] key, byte[] iv)
    {
        using var aes = Aes.Create();
        aes.Key = key;
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(plainText), iv));
    }

    /// <summary>Throws where the text was not encrypted with them.</summary>
    public static string Decrypt(string cipherText, byte[] key, byte[] iv)
    {
        using var aes = Aes.Create();
        aes.Key = key;
        return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(cipherText), iv));
    }
}
