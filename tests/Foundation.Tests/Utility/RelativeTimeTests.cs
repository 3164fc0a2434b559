using Pexmora;

namespace Fennoway.Tests.Foundation;

public class RelativeTimeTests
{
    [Theory]
    [InlineData(-0.5, "0 Seconds Ago", "Seconds")]
    [InlineData(-90, "A Minute Ago", "2 Min")]
    [InlineData(-3 * 3600, "3 Hours Ago", "3 Hrs")]
    [InlineData(-70 * 86400, "2 Months Ago", "2 Months")]
    [InlineData(1, "in one second", "Seconds from Now")]
    [InlineData(30 * 60, "In 30 Minutes", "30 Min from Now")]
    [InlineData(10 * 86400, "In 10 Days", "10 Days from Now")]
    [InlineData(800 * 86400, "In 2 Years", "2 Years from Now")]
    public void Times_as_a_player_says_them(double seconds, string expected, string brief)
    {
        using var host = new TestHost();
        Assert.Equal(expected, DateTimeHelper.GetFriendlyRelativeTime(Clock.UtcNow.AddSeconds(seconds)));
        Assert.Equal(brief, DateTimeHelper.ToRelativeDate(Clock.Now.AddSeconds(seconds)));
    }

    [Fact]
    public void A_week_starts_where_one_says()
    {
        var sunday = new DateTime(2026, 3, 8, 15, 0, 0);
        Assert.Equal(new DateTime(2026, 3, 2), DateTimeHelper.StartOfWeek(sunday, DayOfWeek.Monday));
        Assert.Equal(sunday.Date, DateTimeHelper.StartOfWeek(sunday, DayOfWeek.Sunday));
    }
}
