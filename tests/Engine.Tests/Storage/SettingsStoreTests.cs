using System.Diagnostics;
using System.Runtime.Versioning;

namespace Fennoway.Tests.Engine;

public sealed class SettingsStoreTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("fennoway-test-").FullName;
    string File => Path.Combine(folder, "settings");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Values_come_back_exactly_and_by_their_kind()
    {
        string[] texts = ["", "plain", "two\nlines\tand a \\", "한국어 😀", "cut \uD83D", "\0"];
        float[] numbers = [0.1f, -0f, float.MaxValue, float.Epsilon, float.NaN, float.NegativeInfinity];
        using (new TestHost(folder))
        {
            SettingsStore.SetInt("key\twith\nall", int.MinValue);
            for (var i = 0; i < texts.Length; i++) SettingsStore.SetString("text" + i, texts[i]);
            for (var i = 0; i < numbers.Length; i++) SettingsStore.SetFloat("number" + i, numbers[i]);
        }

        using var _ = new TestHost(folder);
        Assert.Equal(int.MinValue, SettingsStore.GetInt("key\twith\nall"));
        Assert.Equal(texts, texts.Select((_, i) => SettingsStore.GetString("text" + i)));
        Assert.Equal(numbers.Select(BitConverter.SingleToInt32Bits), numbers.Select((_, i) => BitConverter.SingleToInt32Bits(SettingsStore.GetFloat("number" + i))));
        Assert.Equal(7, SettingsStore.GetInt("text1", 7));
        Assert.Null(SettingsStore.GetString("number1", null));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whatever_operation_fails_the_save_is_wholly_old_or_wholly_new(bool forGood)
    {
        for (var failing = 1; ; failing++)
        {
            Directory.Delete(folder, recursive: true);
            SaveRound(1, new Disk());
            SaveRound(2, new Disk());
            var disk = new FailingDisk(failing, forGood);
            var saved = SaveRound(3, disk);

            var round = ReadRound();
            Assert.True(round is 2 or 3, $"Operation {failing} failed, and the player is back at {round}");
            if (saved) Assert.Equal(3, round);
            using (new TestHost(folder)) Assert.True(SettingsStore.Has("first"), $"Operation {failing} failed, and what was older is lost");
            if (!disk.HasFailed) return;
        }
    }

    /// <summary>Many values of one round, so that a mixture would show. Answers whether the store says that they are on the disk.</summary>
    bool SaveRound(int round, Disk disk)
    {
        using var host = new Host(new HostOptions { Stepped = true, DataFolder = folder, Disk = disk });
        // Lost for good where a later run begins with nothing and saves that.
        if (round == 1) SettingsStore.SetInt("first", round);
        for (var i = 0; i < 50; i++) SettingsStore.SetInt("value" + i, round);
        SettingsStore.Save();
        return SettingsStore.IsKept;
    }

    int ReadRound()
    {
        using var host = new TestHost(folder);
        var rounds = Enumerable.Range(0, 50).Select(i => SettingsStore.GetInt("value" + i)).Distinct();
        return Assert.Single(rounds);
    }

    [Fact]
    public void A_second_game_cannot_write_over_the_progress_of_the_first()
    {
        var options = new HostOptions { DataFolder = folder };
        using (new Host(options)) Assert.Throws<IOException>(() => new Host(options));
        new Host(options).Dispose();
    }

    [Fact]
    public void Where_the_folder_cannot_be_held_everything_in_it_stays_as_it_is()
    {
        SaveRound(1, new Disk());
        // As little to be opened as another user's file, also for root.
        Directory.CreateDirectory(Path.Combine(folder, "in-use"));
        using (new Host(new HostOptions { DataFolder = folder }))
        {
            Assert.Equal(1, SettingsStore.GetInt("first"));
            SettingsStore.SetInt("first", 2);
            SettingsStore.Save();
            Assert.False(SettingsStore.IsKept);
        }
        Assert.Equal(1, ReadRound());
        using (new TestHost(folder)) Assert.Equal(1, SettingsStore.GetInt("first"));
    }

    [Fact]
    public void A_kill_takes_back_no_more_than_a_second()
    {
        using var host = new TestHost(folder);
        SettingsStore.SetInt("music", 0);
        host.Steps(80);
        // It is written beside the game.
        Assert.True(SpinWait.SpinUntil(() => System.IO.File.Exists(File), TimeSpan.FromSeconds(30)));
    }

    /// <summary>No frame runs meanwhile that could save it.</summary>
    [Fact]
    public void A_kill_while_the_game_is_minimised_takes_back_nothing()
    {
        using var host = new TestHost(folder);
        SettingsStore.SetInt("music", 0);
        host.Host.Pause(true);
        Assert.True(System.IO.File.Exists(File));
    }

    [Fact]
    public void What_is_changed_together_is_saved_together()
    {
        using var host = new TestHost(folder);
        SettingsStore.Together(() =>
        {
            SettingsStore.SetInt("coins", 0);
            SettingsStore.Save();
            Assert.False(System.IO.File.Exists(File));
            SettingsStore.SetInt("hearts", 5);
        });
        var saved = System.IO.File.ReadAllText(File);
        Assert.Contains("coins", saved);
        Assert.Contains("hearts", saved);
    }

    [Fact]
    public void A_process_killed_while_it_saves_leaves_a_whole_save()
    {
        for (var n = 1; n <= 3; n++)
        {
            using var saver = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [typeof(Saver).Assembly.Location, folder])
            {
                RedirectStandardOutput = true,
            })!;
            var saved = 0;
            while (saved < n * 7) saved = int.Parse(saver.StandardOutput.ReadLine()!);
            saver.Kill();
            saver.WaitForExit();
            Assert.True(ReadRound() >= saved);
        }
    }

    [Fact]
    public void A_damaged_file_is_kept_aside_and_the_backup_counts()
    {
        SaveRound(1, new Disk());
        SaveRound(2, new Disk());
        System.IO.File.WriteAllText(File, "half a fi");

        Assert.Equal(1, ReadRound());
        SaveRound(3, new Disk());
        Assert.Equal(3, ReadRound());
        Assert.Equal("half a fi", System.IO.File.ReadAllText(File + ".broken"));
    }

    [Fact]
    [UnsupportedOSPlatform("windows")]
    public void Secrets_are_for_the_user_alone()
    {
        using (new TestHost(folder))
        {
            SecretStore.Set("key", "one");
            SecretStore.Set("key", "two");
        }
        foreach (var file in Directory.GetFiles(folder, "secrets*"))
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, System.IO.File.GetUnixFileMode(file));
        using var _ = new TestHost(folder);
        Assert.Equal("two", SecretStore.Get("key"));
        Assert.False(SettingsStore.Has("key"));
    }
}
