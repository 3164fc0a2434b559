using System.Globalization;

namespace Fennoway.Tests.Engine;

public class LanguageTests
{
    [Theory]
    [InlineData("", "English", "en-US")]
    [InlineData("ko-KR", "Korean", "ko-KR")]
    [InlineData("ko", "Korean", "ko-KR")]
    [InlineData("pt-BR", "Portuguese", "pt-BR")]
    [InlineData("nb-NO", "Norwegian", "nb-NO")]
    [InlineData("zh-HK", "ChineseTraditional", "zh-HK")]
    [InlineData("sr-Latn-RS", "SerboCroatian", "sr-RS")]
    public void The_device_speaks_the_systems_language(string system, string language, string locale)
    {
        var info = new DeviceInfo().In(new CultureInfo(system));
        Assert.Equal((language, locale), (info.Language, info.Locale));
    }
}
