using KestromModule.Utility;

namespace Fennoway.Tests.Foundation;

public class VersionTests
{
    [Theory]
    [InlineData("1.2.3", null, "1.10.0", null, -1)]
    [InlineData("1.2.3", null, "release-1.2.3.4", null, 0)]
    [InlineData("1.2.3", 10, "1.2.4", 9, 1)]
    [InlineData("1.2.3", 10, "1.2.4", null, -1)]
    [InlineData(null, 5, null, 5, 0)]
    public void Codes_decide_where_both_have_one(string? a, int? codeA, string? b, int? codeB, int expected)
    {
        KestromVersion first = new(a, codeA), second = new(b, codeB);
        Assert.Equal(expected, Math.Sign(first.CompareTo(second)));
        if (first.Equals(second)) Assert.Equal(first.GetHashCode(), second.GetHashCode());
    }

    [Fact]
    public void A_text_and_a_code_cannot_be_compared()
    {
        Assert.Throws<InvalidOperationException>(() => new KestromVersion("1.2.3") == new KestromVersion(5));
        Assert.Throws<InvalidCastException>(() => new SemanticVersion("1.2"));
        Assert.Equal(0, default(KestromVersion).CompareTo(new KestromVersion(5)));
    }
}
