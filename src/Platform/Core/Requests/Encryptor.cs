using System.Security.Cryptography;
using System.Text;
using KestromModule.ConfigurationSystem;

namespace Pexmora;

/// Makes texts unreadable on their way to the maker's servers and back. Both sides have the key in their settings, 16 letters.
public static class Encryptor
{
    public const string KeySetting = "ControlCenterKey";

    const int Block = 16;

    /// The servers take the key as the first block, too.
    static byte[] Key => Encoding.UTF8.GetBytes(Configuration.Get(KeySetting, ""));

    public static string Encrypt(string s)
    {
        using var aes = Open();
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(Pad(s)), Key, PaddingMode.Zeros));
    }

    /// Throws where the text was not encrypted with this key.
    public static string Decrypt(string s)
    {
        using var aes = Open();
        using var reader = new StreamReader(new MemoryStream(aes.DecryptCbc(Convert.FromBase64String(s), Key, PaddingMode.None)));
        return UnPad(reader.ReadToEnd());
    }

    /// For texts that are only to be no plain ones: it protects nothing.
    public static string EncodeWithKey(string text, string key)
    {
        Platform.AssertText(text, "Encryptor.EncodeWithKey text instance is null or empty");
        Platform.AssertText(key, "Encryptor.EncodeWithKey key instance is null or empty");
        return Convert.ToBase64String([.. text.Select((letter, i) => (byte)(letter ^ key[i % key.Length]))]);
    }

    static Aes Open()
    {
        var aes = Aes.Create();
        aes.Key = Key;
        return aes;
    }

    /// The servers count letters, not bytes, so a text that is not ASCII ends in zeros beside.
    static string Pad(string text)
    {
        var missing = Block - text.Length % Block;
        return text + new string((char)missing, missing);
    }

    static string UnPad(string text) => text[..^text[^1]];
}
