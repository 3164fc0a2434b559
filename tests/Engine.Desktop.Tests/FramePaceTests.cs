using Fennoway.Engine.Desktop;

namespace Fennoway.Tests.Desktop;

public sealed class FramePaceTests
{
    /// <summary>A driver shows each picture with a beat of its screen, and lets whoever draws wait while one is still to be shown.</summary>
    [Theory]
    [InlineData(30, 30)]
    [InlineData(59.94, 59.94)]
    [InlineData(75, 75)]
    [InlineData(90, 90)]
    [InlineData(120, 60)]
    [InlineData(144, 72)]
    public void Each_picture_stands_for_as_many_of_the_screens_beats(double screen, double pictures)
    {
        var (now, dice, last, stood) = (0d, new Random(1), 0d, new List<double>());
        var pace = new FramePace(() => now, seconds => now += seconds);
        var beats = FramePace.Beats(screen);
        for (var i = 0; i < 1000; i++)
        {
            pace.Next(screen / beats);
            now = Math.Max(now + 0.002 + dice.NextDouble() * 0.003, last / screen);
            var shown = Math.Max(Math.Ceiling(now * screen), last + beats);
            stood.Add(shown - last);
            last = shown;
        }
        Assert.All(stood.Skip(1), beats => Assert.Equal(screen / pictures, beats));
    }
}
