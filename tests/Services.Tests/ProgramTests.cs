using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.Sockets;
using System.Text.Json;

namespace Fennoway.Tests.Services;

/// <summary>The services by themselves, as a program.</summary>
public sealed class ProgramTests : IDisposable
{
    static readonly HttpClient Client = new(new SocketsHttpHandler { UseProxy = false });
    readonly TestFolder folder = new();
    readonly List<Process> started = [];
    string url = "";

    public void Dispose()
    {
        foreach (var program in started)
        {
            program.Kill();
            program.WaitForExit();
            program.Dispose();
        }
        folder.Dispose();
    }

    Process Run(params string[] options)
    {
        var program = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "fennoway-services"), options)
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        })!;
        started.Add(program);
        return program;
    }

    Process Start()
    {
        var program = Run("--data", folder.Path, "--address", "localhost:0");
        url = (program.StandardOutput.ReadLine() ?? throw new EndOfStreamException()).Split(' ')[^1];
        return program;
    }

    JsonElement Ask(string path, string session = "", string body = "")
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, url + path) { Content = new StringContent(body) };
        request.Headers.Add("apiKey", session);
        using var answer = Client.Send(request);
        return JsonDocument.Parse(answer.Content.ReadAsStream()).RootElement;
    }

    [Fact]
    public void Killed_while_it_writes_it_still_knows_all_that_it_said_yes_to()
    {
        var program = Start();
        var kept = new ConcurrentBag<(string Session, int Value)>();
        var players = Enumerable.Range(0, 4).Select(_ => new Thread(() => Play(kept))).ToList();
        players.ForEach(player => player.Start());
        Assert.True(SpinWait.SpinUntil(() => kept.Count > 200, TimeSpan.FromSeconds(60)));
        program.Kill();
        players.ForEach(player => player.Join());

        Start();
        Assert.All(kept, one => Assert.Equal($$"""{"v":{{one.Value}}}""",
            Ask("/commondb/Read", one.Session).GetProperty("common").GetProperty("intDataMap").GetRawText()));
    }

    /// <summary>Until nobody answers.</summary>
    void Play(ConcurrentBag<(string, int)> kept)
    {
        try
        {
            for (var i = 0; ; i++)
            {
                var session = Ask("/thessil/CreateId").Text("session");
                if (Ask("/commondb/Update", session, $$"""{"intDataMap":{"v":{{i}} } }""").Text("result") == "success") kept.Add((session, i));
            }
        }
        catch (Exception e) when (e is HttpRequestException or IOException or SocketException) { } // killed
    }

    [Theory]
    [InlineData(0, "--address HOST:PORT", "--help")]
    [InlineData(1, "--adress", "--adress", "localhost:0")]
    [InlineData(1, "7700 is no address", "--address", "7700")]
    [InlineData(1, "--data needs a value", "--data")]
    public void It_tells_how_it_is_started_and_what_was_wrong(int status, string told, params string[] options)
    {
        var program = Run(options);
        Assert.Contains(told, (status == 0 ? program.StandardOutput : program.StandardError).ReadToEnd());
        program.WaitForExit();
        Assert.Equal(status, program.ExitCode);
    }

    [Fact]
    public void Where_it_can_keep_nothing_it_says_so_and_ends()
    {
        Directory.CreateDirectory(Path.Combine(folder.Path, "services.db"));
        Assert.Throws<EndOfStreamException>(Start);
        Assert.True(started[0].WaitForExit(10_000));
        Assert.Equal(1, started[0].ExitCode);
    }

    [Fact]
    public void It_ends_when_it_is_told_and_its_file_is_nobody_elses()
    {
        var program = Start();
        var file = Path.Combine(folder.Path, "services.db");
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        // The shell's own: not every system has it as a program.
        Process.Start("sh", ["-c", $"kill {program.Id}"]).WaitForExit();
        Assert.True(program.WaitForExit(10_000));
        Assert.Equal(0, program.ExitCode);
    }
}
