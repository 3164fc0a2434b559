using KestromModule.Recorder;

namespace Fennoway.Tests.Foundation;

public sealed class RecorderTests : IDisposable
{
    sealed class Trip
    {
        public string town = "";
        public int? days = null;
        public DayOfWeek start;
    }

    sealed class TripRecord(IRecorder recorder) : RecordBase<Trip>(recorder)
    {
        protected override string Key => "trip";
    }

    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly PrefsRecorder recorder = new();
    TestHost host;

    public RecorderTests() => host = new TestHost(folder);

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, true);
    }

    void Restart()
    {
        host.Dispose();
        host = new TestHost(folder);
    }

    [Fact]
    public void Values_of_every_kind_outlive_a_restart()
    {
        var noon = new DateTime(2026, 3, 5, 12, 0, 0);
        recorder.Set("int", 5);
        recorder.Set("flag", true);
        recorder.Set("float", 0.1f);
        recorder.Set("text", "서울 \"1\"");
        recorder.Set("date", noon.AddMilliseconds(600));
        recorder.Set("long", long.MaxValue);
        recorder.Set("day", DayOfWeek.Friday);
        recorder.Set("none", (string?)null);
        new TripRecord(recorder) { Record = { town = "부산", start = DayOfWeek.Monday } }.Save();
        Restart();

        Assert.Equal(5, recorder.Get("int", 0));
        Assert.True(recorder.Get("flag", false));
        Assert.Equal(0.1f, recorder.Get("float", 0f));
        Assert.Equal("서울 \"1\"", recorder.Get("text", ""));
        Assert.Equal(noon, recorder.Get("date", default(DateTime)));
        Assert.Equal(long.MaxValue, recorder.Get("long", 0L));
        Assert.Equal(DayOfWeek.Friday, recorder.Get("day", DayOfWeek.Monday));
        Assert.Null(recorder.Get<string?>("none", null));
        Assert.Equal("부산", new TripRecord(recorder).Record.town);
    }

    [Fact]
    public void The_stored_form_is_the_one_that_others_read()
    {
        recorder.Set("flag", true);
        recorder.Set("date", new DateTime(2026, 3, 5, 7, 4, 9));
        recorder.Set("day", DayOfWeek.Friday);
        recorder.Set("trip", new Trip { town = "Ulm" });

        Assert.Equal(1, SettingsStore.GetInt("flag"));
        Assert.Equal("2026-03-05 07:04:09", SettingsStore.GetString("date"));
        Assert.Equal("5", SettingsStore.GetString("day"));
        Assert.Equal("""{"town":"Ulm","days":null,"start":0}""", SettingsStore.GetString("trip"));
    }

    [Fact]
    public void What_cannot_be_read_gives_the_default()
    {
        SettingsStore.SetString("date", "2026-03-05T07:04:09");
        SettingsStore.SetString("trip", "no json");
        Assert.Equal(DateTime.MinValue, recorder.Get("date", DateTime.MinValue));
        Assert.Null(recorder.Get<Trip?>("trip", null));
        Assert.Equal(7, recorder.Get("missing", 7));
    }

    [Fact]
    public void Memory_converts_numbers_only()
    {
        var memory = new MemoryRecorder();
        memory.Set("a", 2.5f);
        memory.Set("b", 3.5);
        memory.Set("c", "7");
        memory.Set("d", new Trip());
        memory.Set("e", (object?)null);
        Assert.Equal([2, 4, 7, -1, -1], "abcde".Select(key => memory.Get(key.ToString(), -1)));
        Assert.Equal("default", memory.Get("a", "default"));
    }

    [Fact]
    public void The_cache_keeps_what_it_read_first_and_what_the_store_took()
    {
        var cached = new PrefsCacheRecorder();
        Assert.Equal(1, cached.Get("level", 1));
        recorder.Set("level", 2);
        Assert.Equal(2, cached.Get("level", 1));
        recorder.Set("level", 3);
        Assert.Equal(2, cached.Get("level", 1));
        cached.Set("level", 4);
        Assert.Equal(4, recorder.Get("level", 1));
    }
}
