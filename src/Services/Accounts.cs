using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Serialization;

namespace Fennoway.Services;

/// <summary>Who somebody is: guests' accounts, their sessions, and the social log-ins linked to them.</summary>
sealed class Accounts(Wire wire, Store store, Roster roster)
{
    public const string Tables = """
        CREATE TABLE IF NOT EXISTS account (id TEXT PRIMARY KEY, isDeleted INTEGER NOT NULL DEFAULT 0);
        CREATE TABLE IF NOT EXISTS password (account TEXT NOT NULL REFERENCES account, hash BLOB NOT NULL, PRIMARY KEY (account, hash));
        CREATE TABLE IF NOT EXISTS session (key BLOB PRIMARY KEY, account TEXT NOT NULL REFERENCES account, until INTEGER NOT NULL);
        CREATE INDEX IF NOT EXISTS sessionByAccount ON session (account);
        CREATE TABLE IF NOT EXISTS social (type TEXT NOT NULL, id TEXT NOT NULL, account TEXT NOT NULL REFERENCES account, PRIMARY KEY (type, id));
        """;

    public record Credentials { public string UserId { get; set; } = ""; public string Password { get; set; } = ""; }
    public record Social
    {
        public string SocialType { get; set; } = "";
        public string SocialId { get; set; } = "";
        /// <summary>From whom it moves.</summary>
        public string PreviousId { get; set; } = "";
    }

    public record Created(string UserId, string Password, string Session) : Answer;
    public record Entered([property: JsonPropertyName("session")] string Key) : Answer;
    public record Linked(string UserId, string Password) : Answer;

    static readonly TimeSpan SessionLasts = TimeSpan.FromDays(30);

    public void Map()
    {
        wire.Open<Nothing>("/thessil/CreateId", Create);
        wire.Open<Credentials>("/thessil/Login", Login);
        wire.Known<Nothing>("/thessil/DeleteId", Delete);
        wire.Known<Social>("/thessil/GetSocialId", GetSocial);
        wire.Known<Social>("/thessil/LinkSocialId", Link);
        wire.Known<Social>("/thessil/UnlinkSocialId", Unlink);
    }

    public static string? PlayerOf(Store store, string session, long now) =>
        store.Read("SELECT account FROM session WHERE key = $key AND until > $now", row => row.GetString(0),
            ("$key", Hash(session)), ("$now", now)).FirstOrDefault();

    Answer Create(Nothing _)
    {
        // Short enough to be read out to whoever helps, without letters that look like digits.
        var (id, password) = (RandomNumberGenerator.GetString("ABCDEFGHJKLMNPQRSTUVWXYZ23456789", 12), Secret());
        TakeIn(id, password);
        return new Created(id, password, Enter(id));
    }

    Answer Login(Credentials login)
    {
        // The game keeps its first account for good: one from another server, or from before this file was lost, is taken in.
        if (login is { UserId.Length: >= 12 and <= 36, Password.Length: >= 32 } && !Rival.IsIdOfOne(login.UserId))
            TakeIn(login.UserId, login.Password);
        return store.Read("SELECT isDeleted FROM account JOIN password ON account = id WHERE id = $id AND hash = $hash",
            row => row.GetBoolean(0), ("$id", login.UserId), ("$hash", Hash(login.Password))) switch
        {
            [false] => new Entered(Enter(login.UserId)),
            [true] => new Answer("deleted"),
            _ => throw new Refusal("wrong id or password"),
        };
    }

    /// <summary>Id and passwords stay, so that their other devices hear of it.</summary>
    Answer Delete(string player, Nothing _)
    {
        foreach (var record in roster.RecordsOf(player)) roster.Leave(player, record.TeamId);
        store.Do("""
            UPDATE account SET isDeleted = 1 WHERE id = $id;
            DELETE FROM session WHERE account = $id;
            DELETE FROM social WHERE account = $id;
            DELETE FROM saved WHERE account = $id;
            DELETE FROM common WHERE account = $id;
            DELETE FROM player WHERE id = $id;
            DELETE FROM firstOfDay WHERE account = $id;
            DELETE FROM chat WHERE account = $id;
            DELETE FROM heart WHERE asker = $id;
            DELETE FROM racer WHERE account = $id;
            """, ("$id", player));
        return new Answer();
    }

    Answer GetSocial(string player, Social social)
    {
        if (HolderOf(social) is not { } holder) return new Answer("not found");
        // The former ones, of which only the hashes are known, stay valid.
        var password = Secret();
        AddPassword(holder, password);
        return new Linked(holder, password);
    }

    Answer Link(string player, Social social)
    {
        Refusal.Unless(social is { SocialType: not "", SocialId: not "" }, "invalid input");
        var holder = HolderOf(social);
        Refusal.Unless(holder == null || holder == player || holder == social.PreviousId, "linked to another account");
        store.Do("INSERT OR REPLACE INTO social VALUES ($type, $id, $player)",
            ("$type", social.SocialType), ("$id", social.SocialId), ("$player", player));
        return new Answer();
    }

    Answer Unlink(string player, Social social)
    {
        var unlinked = store.Do("DELETE FROM social WHERE type = $type AND id = $id AND account = $player",
            ("$type", social.SocialType), ("$id", social.SocialId), ("$player", player));
        Refusal.Unless(unlinked == 1, "not found");
        return new Answer();
    }

    string? HolderOf(Social social) => store.Read("SELECT account FROM social WHERE type = $type AND id = $id",
        row => row.GetString(0), ("$type", social.SocialType), ("$id", social.SocialId)).FirstOrDefault();

    /// <summary>Unless it is known.</summary>
    void TakeIn(string id, string password)
    {
        if (store.Do("INSERT OR IGNORE INTO account (id) VALUES ($id)", ("$id", id)) == 1) AddPassword(id, password);
    }

    void AddPassword(string id, string password) => store.Do("INSERT INTO password VALUES ($id, $hash)", ("$id", id), ("$hash", Hash(password)));

    string Enter(string id)
    {
        var key = Secret();
        store.Do("""
            DELETE FROM session WHERE account = $id AND until <= $now;
            INSERT INTO session VALUES ($key, $id, $until);
            """, ("$id", id), ("$now", wire.Moment), ("$key", Hash(key)), ("$until", wire.Moment + (long)SessionLasts.TotalMilliseconds));
        return key;
    }

    static string Secret() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));

    /// <summary>Quick, since nobody can guess what was drawn from 32 bytes; a slow hash is for what people choose.</summary>
    static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));
}
