using System.Globalization;
using System.IO.Compression;
using System.Text;
using System.Text.Json;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.WebUtilities;

namespace Fennoway.Services;

/// <summary>What all services share: JSON in and out, a refusal with status 200, the player found by their session.</summary>
sealed class Wire(WebApplication app, Store store, TimeProvider time)
{
    /// <summary>In one call.</summary>
    public const int MostBytes = 1 << 20;
    const int MostLetters = 1000;
    const string InvalidInput = "invalid input";

    public TimeProvider Time => time;
    public DateTimeOffset Now => time.GetUtcNow();
    /// <summary>As it is stored.</summary>
    public long Moment => Now.ToUnixTimeMilliseconds();

    /// <summary>For whoever asks.</summary>
    public void Open<TAsk>(string path, Func<TAsk, Answer> answer) where TAsk : new() =>
        Map(path, Json<TAsk>, (_, ask) => answer(ask), InvalidInput);

    /// <summary>For players only.</summary>
    /// <param name="invalid">What this path calls a question that cannot be read.</param>
    public void Known<TAsk>(string path, Func<string, TAsk, Answer> answer, string invalid = InvalidInput) where TAsk : new() =>
        Map(path, Json<TAsk>, (session, ask) => answer(PlayerOf(session), ask), invalid);

    /// <summary>For players who send a packed form.</summary>
    public void KnownForm(string path, Func<string, Dictionary<string, string>, Answer> answer, string invalid) =>
        Map(path, Form, (session, ask) => answer(PlayerOf(session), ask), invalid);

    /// <summary>Others will read it: no endless texts for them.</summary>
    public static bool CanBeShown(params ReadOnlySpan<string> texts)
    {
        foreach (var text in texts)
            if (text.Length > MostLetters) return false;
        return true;
    }

    public static string Iso(long moment) =>
        DateTimeOffset.FromUnixTimeMilliseconds(moment).ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'", CultureInfo.InvariantCulture);

    string PlayerOf(string session) => Accounts.PlayerOf(store, session, Moment) ?? throw new Refusal("Invalid authentication credentials");

    // Not bound by the framework, which answers 400 to broken JSON and 415 where no content type is given.
    void Map<TAsk>(string path, Func<Stream, TAsk> read, Func<string, TAsk, Answer> answer, string invalid) =>
        app.MapPost(path, (HttpContext call) => Respond(call, read, answer, invalid));

    async Task Respond<TAsk>(HttpContext call, Func<Stream, TAsk> read, Func<string, TAsk, Answer> answer, string invalid)
    {
        byte[] reply;
        try
        {
            using var body = await Receive(call.Request.Body);
            var ask = read(body);
            reply = await store.Turn(() => Text(answer(call.Request.Headers["apiKey"].ToString(), ask)));
        }
        catch (Refusal refusal)
        {
            reply = Text(new Answer("failure", refusal.Message));
        }
        catch (Exception e) when (e is JsonException or BadHttpRequestException or InvalidDataException)
        {
            reply = Text(new Answer("failure", invalid));
        }
        call.Response.ContentType = "application/json";
        await call.Response.Body.WriteAsync(reply);
    }

    static byte[] Text(Answer reply) => JsonSerializer.SerializeToUtf8Bytes(reply, reply.GetType(), Services.Json.Default);

    /// <summary>What is too long is heard to its end all the same: whoever still speaks would miss the refusal.</summary>
    static async Task<MemoryStream> Receive(Stream sent)
    {
        var (body, piece, length) = (new MemoryStream(), new byte[16 * 1024], 0);
        for (int read; (read = await sent.ReadAsync(piece)) > 0;)
            if ((length += read) <= MostBytes) body.Write(piece, 0, read);
        if (length > MostBytes) throw new InvalidDataException("Too much was sent");
        body.Position = 0;
        return body;
    }

    static TAsk Json<TAsk>(Stream body) where TAsk : new() =>
        body.Length == 0 ? new() : (TAsk?)JsonSerializer.Deserialize(body, typeof(TAsk), Services.Json.Default) ?? new();

    static Dictionary<string, string> Form(Stream body)
    {
        using var unpacked = new MemoryStream();
        using var packed = new GZipStream(body, CompressionMode.Decompress);
        var piece = new byte[16 * 1024];
        for (int read; (read = packed.Read(piece)) > 0;)
        {
            unpacked.Write(piece, 0, read);
            if (unpacked.Length > MostBytes) throw new InvalidDataException("Too much was packed into it");
        }
        // The framework's own form would take "a" and "A" for one key.
        var form = new Dictionary<string, string>();
        foreach (var pair in new QueryStringEnumerable(Encoding.UTF8.GetString(unpacked.ToArray())))
            form[$"{pair.DecodeName()}"] = $"{pair.DecodeValue()}";
        return form;
    }
}
