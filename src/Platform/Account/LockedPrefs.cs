using System.Security.Cryptography;
using System.Text;
using KestromModule.SimpleJsonBase;

namespace KestromPlatform.Thessil;

/// <summary>Records in the settings that hold a password or a token. Their key lies in a file of its own that only the player may read.</summary>
static class LockedPrefs
{
    const string KeyName = "LOCKED_PREFS_KEY", BackupMark = "LOCKED_PREFS_KEY_HAS_BACKUP", Mark = "locked:";
    const int NonceSize = 12, TagSize = 16;

    public static void Set(string key, object record)
    {
        SettingsStore.SetString(key, Mark + Convert.ToBase64String(Lock(SimpleJsonConverter.Serialize(record))));
        SettingsStore.Save();
    }

    /// <summary>None also where its key is lost.</summary>
    public static T? Get<T>(string key) where T : class => SettingsStore.Read(key, stored =>
    {
        if (stored.StartsWith(Mark, StringComparison.Ordinal)) return SimpleJsonConverter.Deserialize<T>(Unlock(Convert.FromBase64String(stored[Mark.Length..])));
        // An older version left it open.
        var record = SimpleJsonConverter.Deserialize<T>(stored);
        if (record != null) Set(key, record);
        return record;
    });

    static byte[] Lock(string text)
    {
        var plain = Encoding.UTF8.GetBytes(text);
        var locked = new byte[NonceSize + TagSize + plain.Length];
        RandomNumberGenerator.Fill(locked.AsSpan(0, NonceSize));
        using var cipher = new AesGcm(SecretKey(), TagSize);
        cipher.Encrypt(locked.AsSpan(0, NonceSize), plain, locked.AsSpan(NonceSize + TagSize), locked.AsSpan(NonceSize, TagSize));
        return locked;
    }

    static string Unlock(byte[] locked)
    {
        if (locked.Length < NonceSize + TagSize) throw new FormatException("It is too short");
        var plain = new byte[locked.Length - NonceSize - TagSize];
        using var cipher = new AesGcm(SecretKey(), TagSize);
        cipher.Decrypt(locked.AsSpan(0, NonceSize), locked.AsSpan(NonceSize + TagSize), locked.AsSpan(NonceSize, TagSize), plain);
        return Encoding.UTF8.GetString(plain);
    }

    static byte[] SecretKey()
    {
        if (!SecretStore.Has(KeyName)) SecretStore.Set(KeyName, Convert.ToBase64String(RandomNumberGenerator.GetBytes(32)));
        // The backup is the file before its last change, which may stay the last one for years: one more takes the key along.
        if (!SecretStore.Has(BackupMark)) SecretStore.Set(BackupMark, "1");
        return Convert.FromBase64String(SecretStore.Get(KeyName)!);
    }
}
