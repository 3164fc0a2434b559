using KestromModule.Utility;
using Pexmora;

namespace Fennoway.Tests.Foundation;

public class TextTests
{
    [Theory]
    [InlineData("1,3,5-7", "1 3 5 6 7")]
    [InlineData("8-,2,-1", "8 9 10 2 -1")]
    [InlineData("7-5,1-2-3,x,,4", "4")]
    public void Lists_of_numbers_and_ranges(string query, string expected) =>
        Assert.Equal(expected, query.QueryToIndices(max: 10).Join(" "));

    [Theory]
    [InlineData("2024-03-05 07:04:09", true)]
    [InlineData("2024-3-5 07:04:09", false)]
    [InlineData("2024-03-05 07:04:09 ", false)]
    [InlineData("2023-02-30 00:00:00", false)]
    [InlineData(null, false)]
    public void Dates_are_read_in_their_exact_form(string? text, bool isRead) =>
        Assert.Equal(isRead ? new DateTime(2024, 3, 5, 7, 4, 9) : default, text.ToExactDateTimeOrDefault());

    [Theory]
    [InlineData(24, "24:00:00")]
    [InlineData(25, "1 days")]
    [InlineData(-0.025, "00:-01:-30")]
    public void Spans_are_days_or_a_clock(double hours, string expected) => Assert.Equal(expected, TimeSpan.FromHours(hours).ToPrettyString());

    [Theory]
    [InlineData("Hello", "h*o", true)]
    [InlineData("Hello", "h?llo", true)]
    [InlineData("Hello", "hell", false)]
    [InlineData("axb", "a.b", false)]
    public void Wildcards_stand_for_any_characters(string text, string wildcard, bool isLike) => Assert.Equal(isLike, text.Like(wildcard));
}
