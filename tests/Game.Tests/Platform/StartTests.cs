using System.Globalization;
using KestromPlatform.Core;

namespace Fennoway.Tests.Game;

public class StartTests
{
    sealed class Part(Action start) : IModuleContext
    {
        public void Initialize() => start();
    }

    sealed class Heard : IProgress<float>
    {
        public readonly List<float> Values = [];
        public void Report(float value) => Values.Add(value);
    }

    [Fact]
    public void The_platform_starts_in_six_steps_one_after_another()
    {
        using var app = new TestApp();
        List<string> steps = [];
        Platform.OnChangeConsentAgree += (type, isAgreed) => steps.Add($"{type} {isAgreed}");
        Platform.InitBAAS += () => steps.Add("services");
        Module.AddModuleContext(new Part(() => steps.Add($"module {PlatformContext.Instance != null} {Owned.IsValid}")));
        Profile.OnCompleteSetUserLv += () => steps.Add("profile");
        Platform.OnCompleteInitialize += async _ => { await Frame.Delay(500); steps.Add("first"); };
        Platform.OnCompleteInitialize += _ => { steps.Add($"second {Platform.IsInitialized}"); return Task.CompletedTask; };
        var progress = new Heard();

        app.Await(Platform.InitAsync(progress));
        Assert.Equal(["TOS_Agreed False", "services", "module True True", "profile", "first", "second False"], steps);
        Assert.True(Platform.IsInitialized);
        Assert.Equal(progress.Values.Order(), progress.Values);
        Assert.Equal(Enumerable.Range(1, 5).Select(i => i / 6f), progress.Values.Where(v => v * 6 % 1 < 1e-6f).Distinct().Where(v => v < 1));
    }

    [Fact]
    public void A_module_that_fails_ends_the_start()
    {
        using var app = new TestApp();
        var isLaterOneStarted = false;
        Module.AddModuleContext(new Part(() => throw new InvalidOperationException("no luck")));
        Module.AddModuleContext(new Part(() => isLaterOneStarted = true));

        var start = Platform.InitAsync();
        app.Until(() => start.IsCompleted);
        Assert.Equal("no luck", start.Exception?.InnerException?.Message);
        Assert.False(isLaterOneStarted || Platform.IsInitialized);
        Assert.True(Owned.IsValid);
    }

    [Fact]
    public void A_trip_to_another_screen_is_no_return_to_the_game()
    {
        using var app = new PlayingApp();
        var returns = 0;
        Platform.OnEnterFromApplicationPause += () => returns++;
        Assert.Equal([0, 1], new[] { Leave("videoad"), Leave(null) });

        int Leave(string? to)
        {
            if (to != null) Platform.SetRecoverPoint(to);
            app.Host.Pause(true);
            app.Host.Pause(false);
            return returns;
        }
    }

    [Fact]
    public void The_first_run_is_known_and_old_dates_are_taken_over_once()
    {
        using var folder = new TestFolder();
        using (new PlayingApp(folder.Path))
        {
            Assert.True(PlatformContext.Instance!.isFirstRun);
            Assert.Equal(Clock.UtcNow, PlatformContext.Instance.installed, TimeSpan.FromSeconds(5));
        }
        using (new TestHost(folder.Path))
        {
            SettingsStore.SetString("installed", new DateTime(2024, 2, 3, 16, 5, 6).ToString(CultureInfo.CurrentCulture));
            SettingsStore.SetString("lastPlayed", "long ago");
        }
        using (new PlayingApp(folder.Path))
        {
            var context = PlatformContext.Instance!;
            Assert.Equal((false, new DateTime(2024, 2, 3, 16, 5, 6)), (context.isFirstRun, context.installed));
            Assert.Equal(("2024-02-03 16:05:06", true), (SettingsStore.GetString("installed"), PlatformContext.IsCompletedMigration));
        }
    }

    [Fact]
    public void The_day_of_installation_stays_where_years_are_counted_otherwise()
    {
        var before = CultureInfo.CurrentCulture;
        using var folder = new TestFolder();
        try
        {
            CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("th-TH");
            DateTime installed;
            using (var app = new PlayingApp(folder.Path))
            {
                installed = PlatformContext.Instance!.installed;
                app.Host.Pause(true);
            }
            using (new PlayingApp(folder.Path)) Assert.Equal(installed, PlatformContext.Instance!.installed, TimeSpan.FromSeconds(1));
        }
        finally { CultureInfo.CurrentCulture = before; }
    }

    [Fact]
    public void A_new_publisher_asks_again()
    {
        using var folder = new TestFolder();
        using (new PlayingApp(folder.Path)) Platform.IsTOSAgreed = true;
        using (new PlayingApp(folder.Path))
        {
            Assert.True(Platform.IsTOSAgreed);
            SettingsStore.SetString("publishertransfer_before_publisher_key", "somebody else");
        }
        using (new PlayingApp(folder.Path)) Assert.False(Platform.IsTOSAgreed);
        using (new PlayingApp(folder.Path)) Assert.False(Platform.IsTOSAgreed);
    }

    [Theory]
    [InlineData("Yes", true)]
    [InlineData("No", false)]
    [InlineData(null, false)]
    public void The_devices_own_questions_come_one_after_the_other(string? button, bool answer)
    {
        using var app = new PlayingApp();
        List<bool> answers = [];
        Platform.SystemAlert("Restore", "Bring back what you bought?", "Yes", "No", answers.Add);
        Platform.SystemAlert("Another", "Waits for its turn", "Yes", "No", answers.Add);
        for (var answered = 1; answered <= 2; answered++)
        {
            app.Steps(40);
            if (button == null) app.Key("Escape");
            else
            {
                // A double click.
                var place = Scene.All<PushButton>().Single(b => b.Node.Name == button).Node.Middle();
                app.Tap(place);
                app.Steps(10);
                app.Tap(place);
            }
            app.Steps(2);
            Assert.Equal(Enumerable.Repeat(answer, answered), answers);
        }
        Assert.Equal("alert", PlatformContext.Instance!.recoverPoint);
    }
}
