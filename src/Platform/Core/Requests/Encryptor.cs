using System.Security.Cryptography;
using System.Text;
using KestromModule.ConfigurationSystem;

namespace Pexmora;

/// <summary>Makes texts unreadable on their way to the maker's servers and back. Both sides have the key in their settings, 16 letters.</summary>
public static class Encryptor
{
    public const string KeySetting = "ControlCenterKey";

    const int Block = 16;

    /// <summary>The servers take the key as the first block, too.</summary>
    static byte[] Key => Encoding.UTF8.GetBytes(Configuration.Get(KeySetting, ""));

    public static string Encrypt(string s)
    {
        using var aes = Open();
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(Pad(s)), Key, PaddingMode.Zeros));
    }

    /// <summary>Throws where the text was not encrypted with this key.</summary>
    public static string Decrypt(string s)
    {
        using var aes = Open();
        using var reader = new StreamReader(new MemoryStream(aes.DecryptCbc(Convert.FromBase64String(s), Key, PaddingMode.None)));
        return UnPad(reader.ReadToEnd());
    }

    /// <summary>For texts that are only to be no plain ones: it protects nothing.</summary>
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

    /// <summary>The servers count letters, not bytes, so a text that is not ASCII ends in zeros beside.</summary>
    static string Pad(string text)
    {
        var missing = Block - text.Length % Block;
        return text + new string((char)missing, missing);
    }

    static string UnPad(string text) => text[..^text[^1]];
}
