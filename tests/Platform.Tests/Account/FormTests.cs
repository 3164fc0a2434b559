using KestromPlatform.Syndril;

namespace Fennoway.Tests.Platform;

public sealed class FormTests
{
    /// <summary>The service reads exactly this.</summary>
    [Fact]
    public void An_object_as_the_fields_of_a_form()
    {
        var saved = new { deviceId = "a b+c", none = (string?)null, maps = new Dictionary<string, string> { ["coins"] = """{"n":5}""", ["a@3"] = "é~_*" }, items = new[] { 1, 2 }, isOn = true };
        Assert.Equal("deviceId=a+b%2bc&maps[coins]=%7b%22n%22%3a5%7d&maps[a@3]=%c3%a9~_*&items[0]=1&items[1]=2&isOn=True", saved.ToUriString());
        Assert.Equal("", new { none = (string?)null, empty = Array.Empty<int>() }.ToUriString());
    }
}
