using Utility.Optimization;

namespace Fennoway.Tests.Game;

public sealed class QualityTests
{
    static bool IsRich => QualitySettingHelper.CurrentLevel == QualitySettingHelper.Levels.CustomHigh && !Renderer.IsPlain;

    [Theory]
    [InlineData(4096, 60, false)]
    [InlineData(8192, 20, false)]
    [InlineData(8192, 60, true)]
    public void A_small_or_slow_phone_gets_the_plain_picture_and_keeps_it(int megabytes, int framesPerSecond, bool isRich)
    {
        using var folder = new TestFolder();
        using (var app = new PlayingApp(folder.Path))
        {
            Device.Info = Device.Info with { GraphicsMemoryMegabytes = megabytes };
            QualitySettingHelper.Initialize();
            app.Steps(121 * framesPerSecond, 1d / framesPerSecond);
            QualitySettingHelper.CheckFPSAndResetQuality();
            Assert.Equal(isRich, IsRich);
        }
        using (new PlayingApp(folder.Path))
        {
            QualitySettingHelper.Initialize();
            Assert.Equal(isRich, IsRich);
        }
    }
}
