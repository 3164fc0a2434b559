using System.Numerics;
using HeartSystem;
using KestromModule.Core;
using KestromModule.Ombrel;

namespace Fennoway.Tests.Game;

public sealed class DailySpinTests
{
    /// <summary>As the wheel shows them, clockwise.</summary>
    static readonly (string Item, int Count)[] Prizes =
    [
        ("infinite_heart", 30), ("coin", 50), ("playshuffle", 1), ("playundo", 1),
        ("readymagnet", 1), ("coin", 100), ("playreturn", 1), ("readyextraslot", 1),
    ];

    static PushButton Button(PopupTable app, string text) => app.Popup.Node.AllBelow<PushButton>().Single(button => button.Text == text);

    [Fact]
    public void Every_day_of_a_year_pays_what_the_pointer_shows_and_no_day_pays_twice()
    {
        using var app = new PopupTable();
        Dice.Seed(7);
        var button = DailySpinButton.Build();
        var paid = new int[Prizes.Length];
        for (var day = 0; day < 365; day++)
        {
            Assert.True(button.CanShow);
            var before = Things();
            app.Open("DailySpinPopup");
            var wheel = app.Popup.Node.AllBelow<Image>().Single(image => image.Node.Name == "wheel").Node;
            app.Tap(Button(app, "SPIN"));
            while (ScreenMultiLock.IsLock) app.Step(0.5);
            var shown = (int)MathF.Round(wheel.LocalAngles.Z / 45) % Prizes.Length;
            paid[shown]++;
            before[Prizes[shown].Item] += Prizes[shown].Count;
            Assert.Equal(before, Things());
            Assert.StartsWith(Prizes[shown].Count > 1 ? $"{Prizes[shown].Count}" : "", WrittenAtTop(wheel));
            Assert.False(button.CanShow);

            app.Click("CLAIM");
            Assert.Null(PopupManager.CurrentPopup);
            app.Step(24 * 60 * 60);
        }
        // 15 of a hundred down to 10.
        Assert.All(paid, times => Assert.InRange(times, 25, 75));

        static string WrittenAtTop(Node wheel) =>
            wheel.AllBelow<Label>().MaxBy(label => Vector3.Normalize(label.Node.Position - wheel.Position).Y)!.Text;
        static Dictionary<string, int> Things() => Prizes.Select(prize => prize.Item).Distinct().ToDictionary(item => item,
            item => item == "infinite_heart" ? (int)Math.Ceiling(Unlimited().TotalMinutes) : Owned.GetItemCount(item));
        static TimeSpan Unlimited() => HeartManager.Instance is { } hearts && hearts.IsInfiniteHeart() ? hearts.GetInfiniteHeartTimer()!.Span : default;
    }

    [Fact]
    public void A_wheel_that_is_still_there_when_the_day_proves_used_pays_nothing()
    {
        using var app = new PopupTable();
        var closed = app.Open("DailySpinPopup");
        // As when the server tells the right day only now.
        DailySpinManager.Instance.SetDidToday(true);
        var before = Owned.ToJson();
        app.Tap(Button(app, "SPIN"));
        app.Await(closed);
        Assert.Equal((before, false), (Owned.ToJson(), HeartManager.Instance.IsInfiniteHeart()));
    }

    [Fact]
    public void The_back_key_cannot_stop_the_wheel_but_claims_the_prize()
    {
        using var app = new PopupTable();
        var closed = app.Open("DailySpinPopup");
        app.Tap(Button(app, "SPIN"));
        app.Key("Escape");
        app.Rest();
        Assert.False(closed.IsCompleted);
        app.Key("Escape");
        app.Await(closed);
    }
}
