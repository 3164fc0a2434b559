using KestromPlatform.AnalyticsBase;
using KestromPlatform.AnalyticsFirebase;
using PeriodicTimer = KestromPlatform.AnalyticsBase.PeriodicTimer;

namespace Fennoway.Tests.Platform;

/// <summary>The lasting counters of what the player does.</summary>
public sealed class CounterTests : IDisposable
{
    readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    TestHost Start(out EventCollector collector, params ActionEventBase[] counters)
    {
        var app = new PlatformHost(folder.Path);
        collector = EventCollector.Listen();
        foreach (var counter in counters) ActionEventManager.SetActionEvent(counter);
        ActionEventManager.BeforeSceneLoad();
        return app;
    }

    sealed class Karts(bool all, bool highest) : ActionEventBase
    {
        public override string Key => "KARTS";
        public override ActionEventType Type => ActionEventType.LT;
        public override CallResponsibility Responsibility => CallResponsibility.STUDIO;
        public override bool UsePostfix => true;
        public override bool UseInterpolation => all;
        public override bool UseFitToAllowedPostfix => highest;
        public override bool UseSendWithOnChangeValue => false;
        public override IReadOnlyList<int> AllowedPostfixes => [10, 20, 30];
    }

    [Theory]
    [InlineData(true, false, "KARTS_10 KARTS_20 | KARTS_30")]
    [InlineData(false, true, "KARTS_20 | KARTS_30")]
    [InlineData(false, false, " | KARTS_30")]
    public void Thresholds_are_told_once_each(bool all, bool highest, string told)
    {
        using var app = Start(out var collector, new Karts(all, highest));
        string Tell(params int[] values)
        {
            foreach (var value in values) ActionEventManager.SetValue("KARTS", value);
            return string.Join(' ', collector.Take().Select(text => text.Split(' ')[0]));
        }
        Assert.Equal(told, $"{Tell(25, 25, 3)} | {Tell(30, 31)}");
    }

    [Fact]
    public void A_rise_is_stored_then_heard_then_told_and_after_it_the_thresholds_also_over_a_restart()
    {
        using (var app = Start(out var collector, new VideoCV30Event(), new VideoEvent()))
        {
            var counter = ActionEventManager.GetActionEvent("AEO_RVADS")!;
            counter.OnChangeValue += (key, value) => collector.Events.Add($"heard {value} of {SettingsStore.GetInt(key + "_Value")}");
            ActionEventManager.AddValue("AEO_RVADS", 1);
            ActionEventManager.AddValue("AEO_RVADS", 1);
            Assert.Equal(["AEO_RVADS_CV30 1", "heard 1 of 1", "AEO_RVADS 1", "AEO_RVADS_1 1", "heard 2 of 2", "AEO_RVADS 2", "AEO_RVADS_2 1"], collector.Take());
            ActionEventManager.AddValue("NOTHING", 1);
            Assert.Single(app.Failures);
        }
        using (Start(out var collector, new VideoCV30Event(), new VideoEvent()))
        {
            ActionEventManager.SetValue("AEO_RVADS", 2);
            ActionEventManager.AddValue("AEO_RVADS", 10);
            Assert.Equal("12 1 1 1 1 1 1 1 1", string.Join(' ', collector.Take().Select(text => text.Split(' ')[1])));
        }
    }

    [Fact]
    public void Prices_count_in_whole_hundredths()
    {
        using var app = Start(out var collector, new GainCoinPriceEvent());
        var coins = (GainCoinPriceEvent)ActionEventManager.GetActionEvent("AEO_GETC")!;
        coins.AddPrice(2.509f);
        coins.AddPrice(0.0005f);
        coins.AddPrice(2.5f);
        Assert.Equal(["AEO_GETC 250", "AEO_GETC 500", "AEO_GETC_500 1"], collector.Take());
    }

    [Fact]
    public void What_the_maker_sets_from_afar_decides_when_a_counter_counts_as_reached_but_only_on_the_first_day()
    {
        using var app = Start(out var collector, new ClearLevelCV30Event(), new ContinueCV30Event(), new ClearLevelEvent(), new ContinueEvent());
        FirebaseInitializer.BindEvents();
        CloudSettings.Bring("ActionEventConfigDataSet", """[{"key":"AEO_LEVEL_CV30","cv30BoundaryValue":3,"more":1}]""");
        ActionEventManager.SetActionEventConfigHelper(new FirebaseActionEventConfigHelper());
        app.Await(Pexmora.Platform.InitAsync());
        app.Until(() => ActionEventManager.GetActionEvent("AEO_LEVEL_CV30")!.Config != null);
        collector.Take();

        for (var level = 1; level <= 4; level++) ActionEventManager.AddValue("AEO_LEVEL", 1);
        Assert.Equal(["AEO_LEVEL 1", "AEO_LEVEL 2", "AEO_LEVEL_CV30 1", "AEO_LEVEL 3", "AEO_LEVEL 4"], collector.Take());
        app.Step(25 * 3600);
        ActionEventManager.AddValue("AEO_CONT", 1);
        Assert.Equal(["AEO_CONT 1", "AEO_CONT_1 1"], collector.Take());
    }

    [Theory]
    [InlineData(CloudFetch.Failure, 3)]
    [InlineData(CloudFetch.Throttled, 3)]
    [InlineData(CloudFetch.Success, 0)]
    public void What_was_set_from_afar_counts_until_something_else_is_fetched(CloudFetch second, int boundary)
    {
        Assert.Equal(3, Fetch(CloudFetch.Success, """[{"key":"AEO_LEVEL_CV30","cv30BoundaryValue":3}]"""));
        Assert.Equal(boundary, Fetch(second, "[]"));

        int Fetch(CloudFetch answer, string settings)
        {
            using var app = Start(out _, new ClearLevelCV30Event());
            FirebaseInitializer.BindEvents();
            CloudSettings.Bring("ActionEventConfigDataSet", settings);
            CloudSettings.AnswerFetch(() => Task.FromResult(answer));
            var source = new FirebaseActionEventConfigHelper();
            var isKnown = false;
            source.OnFetchComplete += _ => isKnown = true;
            ActionEventManager.SetActionEventConfigHelper(source);
            app.Await(Pexmora.Platform.InitAsync());
            app.Until(() => isKnown);
            return ActionEventManager.GetActionEvent("AEO_LEVEL_CV30")!.Config?.cv30BoundaryValue ?? 0;
        }
    }

    [Theory]
    [InlineData(10, 10)]
    [InlineData(11, 11)]
    [InlineData(15, 14)]
    [InlineData(30, 21)]
    [InlineData(120, 36)]
    [InlineData(1440, 62)]
    [InlineData(1539, 63)]
    public void Minutes_of_the_first_day_become_a_value(int minutes, int value) =>
        Assert.Equal(value, FirstDayPlayTimeEvent.GetPlayConversionValue(minutes * 60));

    [Fact]
    public void Play_time_goes_on_over_pauses_and_restarts()
    {
        using (var app = Start(out var collector, new PlayTimeEvent(), new FirstDayPlayTimeEvent()))
        {
            app.Steps(150, 1);
            Assert.Equal(["AEO_SKAN_1 1", "AEO_SKAN_2 1"], collector.Take());
            app.Host.Pause(true);
            app.Step(3600);
            app.Host.Pause(false);
            app.Steps(20, 1);
            Assert.Empty(collector.Take());
            App.Quit();
            app.Step();
        }
        using (var app = Start(out var collector, new PlayTimeEvent(), new FirstDayPlayTimeEvent()))
        {
            app.Steps(12, 1);
            Assert.Equal(["AEO_SKAN_3 1"], collector.Take());
            app.Steps(430, 1);
            Assert.Equal(["AEO_PTIME 10", "AEO_PTIME_10 1"], collector.Take().Where(text => text.StartsWith("AEO_PTIME")));
        }
    }

    [Fact]
    public void What_happens_daily_happens_once_a_day()
    {
        using var app = new TestHost();
        var days = 0;
        PeriodicTimer.Add(TimeSpan.FromDays(1), () => days++);
        PeriodicTimer.Start();
        for (var hour = 0; hour < 60; hour++) app.Step(3600);
        Assert.Equal(2, days);
    }
}
